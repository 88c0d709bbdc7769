namespace Toybox.Game;

/// <summary>Reader for command-line arguments: options that start with "--", each followed by its values.</summary>
sealed class ArgumentReader(IEnumerable<string> arguments)
{
    readonly Queue<string> remaining = new(arguments);

    /// <summary>Current option, such as "--scene".</summary>
    public string Option { get; private set; } = "";

    /// <summary>Skips to the next option. Returns false if there is none.</summary>
    public bool MoveToNextOption()
    {
        if (!remaining.TryDequeue(out string? option)) return false;
        Option = option;
        return true;
    }

    /// <summary>Returns the next value of the current option.</summary>
    /// <param name="description">Description of the value for the error message, such as "a number".</param>
    /// <exception cref="FormatException">The option has no further value.</exception>
    public string ReadValue(string description) => ReadOptionalValue() ?? throw new FormatException($"{Option} needs {description}.");

    /// <summary>Returns the next value of the current option, or null if there is none.</summary>
    public string? ReadOptionalValue()
    {
        bool isValue = remaining.TryPeek(out string? next) && !next.StartsWith("--", StringComparison.Ordinal);
        return isValue ? remaining.Dequeue() : null;
    }

    /// <summary>Returns all remaining values of the current option.</summary>
    public List<string> ReadAllValues()
    {
        var values = new List<string>();
        while (ReadOptionalValue() is { } value) values.Add(value);
        return values;
    }
}
