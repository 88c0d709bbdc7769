namespace Quillmark.Linking;

/// <summary>Parsed deep link: its command, its base, which is the path after the command, and its parameters by key.</summary>
public sealed class DeepLinksParameters : Dictionary<string, string>
{
    /// <summary>Full URL of the deep link.</summary>
    public string URL = "";

    public string Command = "";

    /// <summary>Part of the deep link between the command and the parameters, or null.</summary>
    public string? Base;
}
