namespace Mobbi.CreativeBuilding;

/// <summary>Arrow button back to finished brick models. Fades in and out.</summary>
public sealed class PreviousArrow : Component
{
    const float FadeTime = 1;

    /// <summary>Minimum opacity for the arrow to count as visible, so that it does not fade in again, from 0 to 1.</summary>
    const float MinVisibleAlpha = .75f;

    public UiGroup group = null!;

    Coroutine? fading;

    public void Reveal()
    {
        Object.IsActive = true;
        Restart(ref fading, FadeIn());
    }

    IEnumerator<Wait> FadeIn()
    {
        group.BlocksTouches = true;
        if (group.Alpha > MinVisibleAlpha) yield break;
        yield return Over(FadeTime, progress => group.Alpha = progress);
    }

    public void FadeOut()
    {
        if (Object.IsActive) Restart(ref fading, FadeOutAndHide());
    }

    IEnumerator<Wait> FadeOutAndHide()
    {
        group.BlocksTouches = false;
        yield return Over(FadeTime, progress => group.Alpha = 1 - progress);
        Object.IsActive = false;
    }

    /// <summary>Hides the arrow immediately, without fading out.</summary>
    public void Hide()
    {
        group.Alpha = 0;
        Object.IsActive = false;
    }
}
