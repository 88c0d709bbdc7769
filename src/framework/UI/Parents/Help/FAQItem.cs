namespace Mobbi.UI;

/// <summary>A question that parents often ask. Questions and answers are terms.</summary>
public sealed class FAQItem
{
    public string ID = "";

    public Platform[] Platforms = [];

    /// <summary>A page that the answer opens, or nothing.</summary>
    public string Link = "";

    public string AndroidQuestion = "", IOSQuestion = "", AndroidAnswer = "", IOSAnswer = "";

    public bool HasLink => Link != "";
}
