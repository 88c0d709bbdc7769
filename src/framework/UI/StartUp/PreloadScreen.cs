namespace Mobbi.UI;

/// <summary>The very first: goes straight on to the platform's launch.</summary>
public class PreloadScreen : Component
{
    public static readonly string SceneName = "SCN_00_Preload";

    /// <summary>The launch scenes of the editions; this one begins with the last.</summary>
    public string splashScreenName = "SCN_00_Splash_01_KiroMobbi", corvelSplashName = "SCN_SplashCorvel",
        vantaroSplashName = "SCN_SplashVantaro";

    protected override void OnStarted()
    {
        splashScreenName = vantaroSplashName;
        Log.Info($"[PreloadScreen::Start]  Loading first scene ({splashScreenName})");
        Scenes.Load(splashScreenName);
    }
}
