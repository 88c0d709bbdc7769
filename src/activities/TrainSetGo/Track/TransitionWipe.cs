namespace Mobbi.TrainSetGo;

/// <summary>A bank of clouds that passes over the whole picture. It waits beyond the right edge.</summary>
public class TransitionWipe : Component
{
    public UiRoot? canvas;

    public UiRect? clouds;

    /// <summary>In units of the canvas.</summary>
    public int cloudsWidth = 4096;

    float screenCover;

    // Beyond the left edge.
    Vector2 Passed => new(-cloudsWidth - screenCover, 0);

    public void Show()
    {
        Audio_TrainSetGo.PlaySound(Audio_TrainSetGo.SFX.tsg_transition_cloud_ui);
        Object.IsActive = true;
    }

    public void Hide()
    {
        Glides.Kill(clouds!);
        ResetUI();
        Object.IsActive = false;
    }

    public void ResetUI() => clouds!.AnchoredPosition = Vector2.Zero;

    public void RightToLeft(float duration, Action? onComplete) => Pass(Vector2.Zero, Passed, duration, onComplete);

    public void LeftToRight(float duration, Action? onComplete) => Pass(Passed, Vector2.Zero, duration, onComplete);

    protected override void OnCreated()
    {
        screenCover = Screen.Width / canvas!.ScaleFactor;
        ResetUI();
    }

    void Pass(Vector2 from, Vector2 to, float duration, Action? onComplete)
    {
        Glides.Kill(clouds!);
        clouds!.AnchoredPosition = from;
        Glides.Value(clouds, from, to, duration, place => clouds.AnchoredPosition = place).Eased(Ease.OutQuad).WhenDone(() =>
        {
            onComplete?.Invoke();
            ResetUI();
        });
    }
}
