namespace Mobbi.UI;

/// <summary>Splash screen of the publisher.</summary>
public class QuillmarkSplashScreen : SplashScreen
{
    /// <summary>
    /// Name of the scene that informs parents that content must be downloaded again. Has no effect on the current platform.
    /// </summary>
    public string updateNotificationSceneName = "";
}
