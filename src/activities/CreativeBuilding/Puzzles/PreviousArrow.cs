namespace Mobbi.CreativeBuilding;

/// <summary>The arrow back to the models that are built. It fades in and out.</summary>
public sealed class PreviousArrow : Component
{
    const float FadeTime = 1;

    /// <summary>As visible as this, it need not fade in.</summary>
    const float MinVisibleAlpha = .75f;

    public UiGroup look = null!;

    Coroutine? fading;

    public void Reveal()
    {
        Object.IsActive = true;
        Restart(ref fading, Fade(1));
    }

    public void FadeOut()
    {
        if (Object.IsActive) Restart(ref fading, Fade(0));
    }

    /// <summary>At once.</summary>
    public void Hide()
    {
        look.Alpha = 0;
        Object.IsActive = false;
    }

    /// <param name="target">1 is in, 0 is out.</param>
    IEnumerator<Wait> Fade(int target)
    {
        look.BlocksTouches = target == 1;
        if (target == 1 && look.Alpha > MinVisibleAlpha) yield break;
        yield return Over(FadeTime, progress => look.Alpha = target == 1 ? progress : 1 - progress);
        look.Alpha = target;
        if (target == 0) Object.IsActive = false;
    }
}
