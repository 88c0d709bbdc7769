namespace Toybox.Game;

/// <summary>Reads the arguments of the program: options that start with "--", each followed by its values.</summary>
sealed class ArgumentReader(IEnumerable<string> arguments)
{
    readonly Queue<string> remaining = new(arguments);

    /// <summary>Current option, such as "--scene".</summary>
    public string Option { get; private set; } = "";

    /// <summary>Moves to the next option. Returns false if there is none.</summary>
    public bool MoveToNextOption()
    {
        if (!remaining.TryDequeue(out string? option)) return false;
        Option = option;
        return true;
    }

    /// <summary>Reads a value of the current option.</summary>
    /// <param name="description">Description of the value, for the error message.</param>
    /// <exception cref="FormatException">The option has no further value.</exception>
    public string ReadValue(string description) => ReadOptionalValue() ?? throw new FormatException($"{Option} needs {description}.");

    /// <summary>Reads a value of the current option. Returns null if it has no further value.</summary>
    public string? ReadOptionalValue()
    {
        bool isValue = remaining.TryPeek(out string? next) && !next.StartsWith("--", StringComparison.Ordinal);
        return isValue ? remaining.Dequeue() : null;
    }

    /// <summary>Reads all remaining values of the current option.</summary>
    public List<string> ReadAllValues()
    {
        var values = new List<string>();
        while (ReadOptionalValue() is { } value) values.Add(value);
        return values;
    }
}
