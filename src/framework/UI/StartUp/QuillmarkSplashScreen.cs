namespace Mobbi.UI;

/// <summary>Splash screen of the publisher.</summary>
public class QuillmarkSplashScreen : SplashScreen
{
    /// <summary>Name of the scene that informs parents about changed downloads. Has no effect on the current platform.</summary>
    public string updateNotificationSceneName = "";
}
