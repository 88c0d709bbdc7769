namespace Mobbi.UI;

/// <summary>As high as what it holds, but no higher than the screen.</summary>
public class UIMaxSize : Component
{
    public UiRoot canvasScaler = null!;

    /// <summary>Left free above and below.</summary>
    public float padding = 40;

    public UiRect contentRect = null!;

    public void AdjustSize()
    {
        Ui.Rebuild();
        float screen = canvasScaler.ReferenceSize?.Y ?? Screen.Height;
        Object.GetOrAdd<UiRect>().Height = MathF.Min(contentRect.Height, screen - 2 * padding);
    }

    protected override void OnStarted() => AdjustSize();
}
