namespace Mobbi.UI;

/// <summary>Fits the height of its object to the content, up to the height of the screen.</summary>
public class UIMaxSize : Component
{
    public UiRoot canvasScaler = null!;

    /// <summary>Minimum margin above and below the object, in canvas units.</summary>
    public float padding = 40;

    public UiRect contentRect = null!;

    protected override void OnStarted() => AdjustSize();

    public void AdjustSize()
    {
        Ui.UpdateLayouts();
        float screenHeight = canvasScaler.ReferenceSize?.Y ?? Screen.Height;
        Object.GetOrAdd<UiRect>().Height = MathF.Min(contentRect.Height, screenHeight - 2 * padding);
    }
}
