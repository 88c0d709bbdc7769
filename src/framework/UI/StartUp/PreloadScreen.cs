namespace Mobbi.UI;

/// <summary>Controller of the app's first scene. Loads the splash screen for this edition of the app.</summary>
public class PreloadScreen : Component
{
    public static readonly string SceneName = "SCN_00_Preload";

    /// <summary>Name of the splash scene to load. Overwritten with <see cref="vantaroSplashName"/> on start.</summary>
    public string splashScreenName = "SCN_00_Splash_01_KiroMobbi";

    /// <summary>Name of the splash scene for the Corvel edition. Not used in this edition.</summary>
    public string corvelSplashName = "SCN_SplashCorvel";

    /// <summary>Name of the splash scene for this edition of the app.</summary>
    public string vantaroSplashName = "SCN_SplashVantaro";

    protected override void OnStarted()
    {
        splashScreenName = vantaroSplashName;
        Log.Info($"[PreloadScreen::Start]  Loading first scene ({splashScreenName})");
        Scenes.Load(splashScreenName);
    }
}
