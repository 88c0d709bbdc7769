namespace Mobbi.UI;

/// <summary>Opened pages in another edition; this one does not.</summary>
public class URLOpenener : Component
{
    public string url = "";

    public bool shouldAlwaysOpen;

    public static void OpenURL(string url) { }

    public void OpenURL() => OpenURL(url);
}
