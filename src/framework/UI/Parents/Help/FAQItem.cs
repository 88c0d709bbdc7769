namespace Mobbi.UI;

/// <summary>Data of a frequently asked question. The questions and answers are translation keys.</summary>
public sealed class FAQItem
{
    public string ID = "";

    public Platform[] Platforms = [];

    /// <summary>URL that is opened when the answer to the question is tapped. Empty for none.</summary>
    public string Link = "";

    public string AndroidQuestion = "";
    public string IOSQuestion = "";
    public string AndroidAnswer = "";
    public string IOSAnswer = "";

    public bool HasLink => Link != "";
}
