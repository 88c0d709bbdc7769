namespace Quillmark.Vantaro;

/// <summary>Launch screen of the app, which fades out and then raises an event.</summary>
public class VantaroLaunchScreen : Component
{
    static VantaroLaunchScreen() => World.Ended += () => OnVantaroLaunchScreenAnimationComplete = null;

    public UiGroup canvasGroup = null!;

    // Durations in seconds.
    public float delayBeforeFade = 1;
    public float fadeDuration = 1;
    public float delayAfterFade;

    public static event Action? OnVantaroLaunchScreenAnimationComplete;

    protected override void OnStarted() => RunCoroutine(Fade());

    IEnumerator<Wait> Fade()
    {
        yield return Wait.Seconds(delayBeforeFade);
        yield return Over(fadeDuration, progress => canvasGroup.Alpha = 1 - progress);
        yield return Wait.Seconds(delayAfterFade);
        OnVantaroLaunchScreenAnimationComplete?.Invoke();
    }
}
