namespace Mobbi.UI;

/// <summary>Opens a web page. Only used on other platforms, and does nothing on the current platform.</summary>
public class URLOpenener : Component
{
    public string url = "";

    public bool shouldAlwaysOpen;

    public static void OpenURL(string url) { }

    public void OpenURL() => OpenURL(url);
}
