namespace Toybox.TermAccessors;

/// <summary>
/// Entry for a play set in the list of localisation terms. Consists of the name, "counts" or "-", the numbers of the labels, "told" or "-",
/// and the scenes.
/// </summary>
sealed class PlaySetLine(string[] words)
{
    public string MarkedName => words[0];

    /// <summary>Whether the play set has localisation terms for the numbers of its packs and scenes.</summary>
    public bool HasCounts => words[1] == "counts";

    /// <summary>Numbers of the play set's labels, one digit each, for example "123".</summary>
    public string LabelNumbers => words[2].Trim('-');

    /// <summary>Whether the play set has localisation terms for the descriptions of its scenes.</summary>
    public bool HasDescriptions => words[3] == "told";

    public IEnumerable<string> Scenes => words.Skip(4);
}
