namespace Toybox.TermAccessors;

/// <summary>Localisation term: a text that is translated into all languages.</summary>
sealed class Term(string key, string name, bool isOnScreen, bool isSpoken)
{
    /// <summary>Localisation key of the text.</summary>
    public string Key => key;

    /// <summary>Name of the generated accessors.</summary>
    public string Name => name;

    /// <summary>
    /// Whether the text is on a screen that parents read. A language is offered only if all of these texts are translated.
    /// </summary>
    public bool IsOnScreen => isOnScreen;

    /// <summary>Whether the generated class <c>ScriptLocalization</c> has an accessor for the text.</summary>
    public bool IsSpoken => isSpoken;

    /// <summary>Whether the key consists of a category and a name.</summary>
    public bool HasCategory => key.Contains("/");
}
