namespace Quillmark.Linking;

/// <summary>Parsed deep link: its command, its base, and its parameters by key.</summary>
public sealed class DeepLinksParameters : Dictionary<string, string>
{
    /// <summary>Complete deep link.</summary>
    public string URL = "";

    public string Command = "";

    /// <summary>Part of the link between the command and the parameters, or null.</summary>
    public string? Base;
}
