namespace Quillmark.Linking;

/// <summary>Parsed parts of a deep link: the command, its base and the parameters by key.</summary>
public sealed class DeepLinksParameters : Dictionary<string, string>
{
    /// <summary>The whole link.</summary>
    public string URL = "";

    public string Command = "";

    /// <summary>Part of the link between the command and the parameters, or null.</summary>
    public string? Base;
}
