namespace Mobbi.UI;

/// <summary>Question and answer for the FAQ, as translation keys.</summary>
public sealed class FAQItem
{
    public string ID = "";

    public Platform[] Platforms = [];

    /// <summary>URL of the web page that opens when the answer is tapped. Empty for none.</summary>
    public string Link = "";

    public string AndroidQuestion = "";
    public string IOSQuestion = "";
    public string AndroidAnswer = "";
    public string IOSAnswer = "";

    public bool HasLink => Link != "";
}
