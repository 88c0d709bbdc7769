namespace Mobbi.UI;

/// <summary>The first scene of the app. It loads the splash screen for the current platform.</summary>
public class PreloadScreen : Component
{
    public static readonly string SceneName = "SCN_00_Preload";

    /// <summary>Names of the splash scenes for each platform. The current platform uses the last one.⧉3</summary>
    public string splashScreenName = "SCN_00_Splash_01_KiroMobbi";
    public string corvelSplashName = "SCN_SplashCorvel";
    public string vantaroSplashName = "SCN_SplashVantaro";

    protected override void OnStarted()
    {
        splashScreenName = vantaroSplashName;
        Log.Info($"[PreloadScreen::Start]  Loading first scene ({splashScreenName})");
        Scenes.Load(splashScreenName);
    }
}
