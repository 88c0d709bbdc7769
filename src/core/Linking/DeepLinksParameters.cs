namespace Quillmark.Linking;

/// <summary>Parsed deep link: its command, its base (the path after the command) and its query parameters by key.</summary>
public sealed class DeepLinksParameters : Dictionary<string, string>
{
    /// <summary>Full URL of the deep link.</summary>
    public string URL = "";

    public string Command = "";

    /// <summary>Path of the deep link between the command and the query parameters, or null if there is none.</summary>
    public string? Base;
}
