namespace Mobbi.UI;

/// <summary>Opens a web page on other platforms. Does nothing on the current one.</summary>
public class URLOpenener : Component
{
    public string url = "";

    public bool shouldAlwaysOpen;

    public static void OpenURL(string url) { }

    public void OpenURL() => OpenURL(url);
}
