namespace Quillmark.Vantaro;

/// <summary>Launch screen of the app. Fades out, and then raises an event.</summary>
public class VantaroLaunchScreen : Component
{
    public UiGroup canvasGroup = null!;

    /// <summary>Delay before the launch screen fades out, in seconds.</summary>
    public float delayBeforeFade = 1;

    /// <summary>Duration of the launch screen's fade-out, in seconds.</summary>
    public float fadeDuration = 1;

    /// <summary>
    /// Delay between the end of the launch screen's fade-out and <see cref="OnVantaroLaunchScreenAnimationComplete"/>, in seconds.
    /// </summary>
    public float delayAfterFade;

    static VantaroLaunchScreen() => World.Ended += () => OnVantaroLaunchScreenAnimationComplete = null;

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
