namespace Quillmark.Linking;

/// <summary>What a link says: the parameters by key, and what stands before them.</summary>
public sealed class DeepLinksParameters : Dictionary<string, string>
{
    /// <summary>The whole link.</summary>
    public string URL = "";

    public string Command = "";

    /// <summary>What the command is about; none if the link does not say.</summary>
    public string? Base;
}
