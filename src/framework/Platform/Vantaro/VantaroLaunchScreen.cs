namespace Quillmark.Vantaro;

/// <summary>The first picture that players see. It fades, and tells when it is gone.</summary>
public class VantaroLaunchScreen : Component
{
    static VantaroLaunchScreen() => World.Ended += () => OnVantaroLaunchScreenAnimationComplete = null;

    public UiGroup canvasGroup = null!;

    /// <summary>In seconds.⧉3</summary>
    public float delayBeforeFade = 1;
    public float fadeDuration = 1;
    public float delayAfterFade;

    public static event Action? OnVantaroLaunchScreenAnimationComplete;

    protected override void OnStarted() => Run(Fade());

    IEnumerator<Wait> Fade()
    {
        yield return Wait.Seconds(delayBeforeFade);
        yield return Over(fadeDuration, progress => canvasGroup.Alpha = 1 - progress);
        yield return Wait.Seconds(delayAfterFade);
        OnVantaroLaunchScreenAnimationComplete?.Invoke();
    }
}
