namespace Mobbi.UI;

/// <summary>A picture that comes, stays for a while or until somebody touches it, and makes room for the next scene.</summary>
public class SplashScreen : Component
{
    public static readonly string SceneName1 = "SCN_00_Splash_01_KiroMobbi", SceneName2 = "SCN_00_Splash_02_Quillmark";

    // Seconds in which it comes and goes.
    const float FadeIn = .5f, FadeOut = 1.5f;

    // Seconds after which it goes by itself.
    const float Stay = 5;

    /// <summary>What follows in other editions, and in this one.</summary>
    public string nextSceneName = "", nextSceneNameForVantaro = "";

    /// <summary>The whole picture.</summary>
    public UiGroup splashGroup = null!;

    bool isLoadingNextScene, isSkippable;

    /// <summary>It begins to go, within so many seconds.</summary>
    public event Action<float>? OnFadeOut;

    protected override void OnStarted()
    {
        Log.Info("SplashScreen Start");
        After(Stay, FadeOutAndLoadNextScene);
        splashGroup.Alpha = 0;
        splashGroup.FadeTo(1, FadeIn).WhenDone(() => isSkippable = true);
    }

    protected override void OnUpdate()
    {
        if (isSkippable && (Keyboard.WasAnyPressed || Pointers.Fingers is [{ IsNew: true }, ..])) FadeOutAndLoadNextScene();
    }

    public virtual void FadeOutAndLoadNextScene()
    {
        if (isLoadingNextScene) return;
        isLoadingNextScene = true;
        OnFadeOut?.Invoke(FadeOut);
        Tweening.Kill(splashGroup);
        splashGroup.FadeTo(0, FadeOut).WhenDone(() =>
        {
            StopCoroutines();
            nextSceneName = nextSceneNameForVantaro;
            Scenes.Load(nextSceneName);
        });
    }
}
