namespace Mobbi.UI;

/// <summary>The splash of the maker.</summary>
public class QuillmarkSplashScreen : SplashScreen
{
    /// <summary>Tells of fetched content that has changed; this edition goes on without it.</summary>
    public string updateNotificationSceneName = "";
}
