namespace Mobbi.UI;

/// <summary>Opens a web page in other editions of the app. Does nothing in this edition.</summary>
public class URLOpenener : Component
{
    public string url = "";

    public bool shouldAlwaysOpen;

    public static void OpenURL(string url) { }

    public void OpenURL() => OpenURL(url);
}
