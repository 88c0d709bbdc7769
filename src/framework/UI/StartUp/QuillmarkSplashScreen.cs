namespace Mobbi.UI;

/// <summary>Splash screen of the publisher.</summary>
public class QuillmarkSplashScreen : SplashScreen
{
    /// <summary>Name of the scene that tells parents to download the app's content again. Not used in this edition of the app.</summary>
    public string updateNotificationSceneName = "";
}
