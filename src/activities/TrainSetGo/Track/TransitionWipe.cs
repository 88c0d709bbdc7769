namespace Mobbi.TrainSetGo;

/// <summary>A bank of clouds that passes over the whole picture. It waits beyond the right edge.</summary>
public class TransitionWipe : Component
{
    public UiRoot canvas = null!;

    public UiRect clouds = null!;

    /// <summary>In units of the canvas.</summary>
    public int cloudsWidth = 4096;

    /// <summary>So much of each end of the bank is ragged, and lets the land show through.</summary>
    public float fringe;

    public bool IsPassing => clouds.Object.IsActive;

    public bool HidesAll => -clouds.AnchoredPosition.X is var passed && passed >= ScreenCover + fringe && passed <= cloudsWidth - fringe;

    // Windows change their size.
    float ScreenCover => Screen.Width / canvas.ScaleFactor;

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

    public void ResetUI()
    {
        clouds.AnchoredPosition = Vector2.Zero;
        clouds.Object.IsActive = false;
    }

    public void RightToLeft(float duration, Action? onComplete) => Pass(0, 1, duration, onComplete);

    public void LeftToRight(float duration, Action? onComplete) => Pass(1, 0, duration, onComplete);

    protected override void OnCreated() => ResetUI();

    void Pass(float from, float to, float duration, Action? onComplete)
    {
        Glides.Kill(clouds!);
        clouds.Object.IsActive = true;
        Place(from);
        Glides.Value(clouds, from, to, duration, Place).Eased(Ease.OutQuad).WhenDone(() =>
        {
            onComplete?.Invoke();
            ResetUI();
        });
    }

    /// <param name="share">0 is beyond the right edge, 1 beyond the left.</param>
    void Place(float share) => clouds.AnchoredPosition = new(-share * (cloudsWidth + ScreenCover), 0);
}
