namespace Mobbi.UI;

/// <summary>Splash screen of the publisher.</summary>
public class QuillmarkSplashScreen : SplashScreen
{
    /// <summary>
    /// Name of the scene that informs parents about a new download of the app's content. Has no effect in this edition of the app.
    /// </summary>
    public string updateNotificationSceneName = "";
}
