namespace Mobbi.CreativeBuilding;

/// <summary>Arrow button that leads back to finished brick models. It fades in and out.</summary>
public sealed class PreviousArrow : Component
{
    const float FadeTime = 1;

    /// <summary>Minimum opacity at which the arrow counts as visible and does not fade in again, from 0 to 1.</summary>
    const float MinVisibleAlpha = .75f;

    public UiGroup group = null!;

    Coroutine? fading;

    public void Reveal()
    {
        Object.IsActive = true;
        Restart(ref fading, Fade(isVisible: true));
    }

    IEnumerator<Wait> Fade(bool isVisible)
    {
        group.BlocksTouches = isVisible;
        if (isVisible && group.Alpha > MinVisibleAlpha) yield break;
        yield return Over(FadeTime, progress => group.Alpha = isVisible ? progress : 1 - progress);
        group.Alpha = isVisible ? 1 : 0;
        if (!isVisible) Object.IsActive = false;
    }

    public void FadeOut()
    {
        if (Object.IsActive) Restart(ref fading, Fade(isVisible: false));
    }

    /// <summary>Hides the arrow immediately, without fading out.</summary>
    public void Hide()
    {
        group.Alpha = 0;
        Object.IsActive = false;
    }
}
