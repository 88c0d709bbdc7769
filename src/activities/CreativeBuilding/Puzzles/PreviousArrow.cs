namespace Mobbi.CreativeBuilding;

/// <summary>Arrow button that leads back to finished brick models. It fades in and out.</summary>
public sealed class PreviousArrow : Component
{
    const float FadeTime = 1;

    /// <summary>Minimum opacity at which the arrow counts as visible and does not fade in again, from 0 to 1.</summary>
    const float MinVisibleAlpha = .75f;

    public UiGroup look = null!;

    Coroutine? fading;

    public void Reveal()
    {
        Object.IsActive = true;
        Restart(ref fading, FadeTo(1));
    }

    public void FadeOut()
    {
        if (Object.IsActive) Restart(ref fading, FadeTo(0));
    }

    /// <summary>Hides the arrow immediately, without fading out.</summary>
    public void Hide()
    {
        look.Alpha = 0;
        Object.IsActive = false;
    }

    IEnumerator<Wait> FadeTo(int targetAlpha)
    {
        bool isFadingIn = targetAlpha == 1;
        look.BlocksTouches = isFadingIn;
        if (isFadingIn && look.Alpha > MinVisibleAlpha) yield break;
        yield return Over(FadeTime, progress => look.Alpha = isFadingIn ? progress : 1 - progress);
        look.Alpha = targetAlpha;
        if (!isFadingIn) Object.IsActive = false;
    }
}
