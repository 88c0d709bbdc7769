namespace Toybox.TermAccessors;

/// <summary>One text of the app, whatever the language.</summary>
sealed class Term(string key, string name, bool isOnScreen, bool isSpoken)
{
    /// <summary>By which its text is found.</summary>
    public string Key => key;

    /// <summary>What its accessors are called.</summary>
    public string Name => name;

    /// <summary>Parents read it.</summary>
    public bool IsOnScreen => isOnScreen;

    /// <summary>ScriptLocalization has it.</summary>
    public bool IsSpoken => isSpoken;
}
