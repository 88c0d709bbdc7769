namespace Toybox.TermAccessors;

/// <summary>Localisation term: a text that is translated into all languages.</summary>
sealed class Term(string key, string name, bool isOnScreen, bool isSpoken)
{
    /// <summary>Localisation key of the text.</summary>
    public string Key => key;

    /// <summary>Name of the generated accessors.</summary>
    public string Name => name;

    /// <summary>Whether parents can read the text on the screen.</summary>
    public bool IsOnScreen => isOnScreen;

    /// <summary>Whether ScriptLocalization contains the text.</summary>
    public bool IsSpoken => isSpoken;
}
