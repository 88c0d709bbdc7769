namespace Mobbi.UI;

/// <summary>Splash screen that loads the next scene after a few seconds, or on the first touch or key press.</summary>
public class SplashScreen : Component
{
    public const string SceneName1 = "SCN_00_Splash_01_KiroMobbi";
    public const string SceneName2 = "SCN_00_Splash_02_Quillmark";

    const float FadeInSeconds = .5f;
    const float FadeOutSeconds = 1.5f;

    // Maximum time that the splash image is shown, in seconds.
    const float MaxSeconds = 5;

    /// <summary>
    /// Name of the scene to load after the splash screen. Overwritten with <see cref="nextSceneNameForVantaro"/> in this edition of the
    /// app.
    /// </summary>
    public string nextSceneName = "";

    /// <summary>Name of the scene to load after the splash screen in this edition of the app.</summary>
    public string nextSceneNameForVantaro = "";

    /// <summary>Group that contains all elements of the splash screen, for fading them together.</summary>
    public UiGroup splashGroup = null!;

    bool isLoadingNextScene;
    bool isSkippable;

    /// <summary>Raised when the splash screen starts to fade out. The argument is the duration of the fade in seconds.</summary>
    public event Action<float>? OnFadeOut;

    protected override void OnStarted()
    {
        Log.Info("SplashScreen Start");
        After(MaxSeconds, FadeOutAndLoadNextScene);
        splashGroup.Alpha = 0;
        splashGroup.FadeTo(1, FadeInSeconds).WhenDone(() => isSkippable = true);
    }

    protected override void OnUpdate()
    {
        if (isSkippable && (Keyboard.WasAnyPressed || Pointers.Fingers is [{ IsNew: true }, ..])) FadeOutAndLoadNextScene();
    }

    public virtual void FadeOutAndLoadNextScene()
    {
        if (isLoadingNextScene) return;
        isLoadingNextScene = true;
        OnFadeOut?.Invoke(FadeOutSeconds);
        Tweening.Kill(splashGroup);
        splashGroup.FadeTo(0, FadeOutSeconds).WhenDone(() =>
        {
            StopCoroutines();
            nextSceneName = nextSceneNameForVantaro;
            Scenes.Load(nextSceneName);
        });
    }
}
