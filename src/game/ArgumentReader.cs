using System.Globalization;

namespace Toybox.Game;

/// <summary>Reader for command-line arguments: options that start with "--", each followed by its values.</summary>
sealed class ArgumentReader(IEnumerable<string> arguments)
{
    // Maximum width and height of the window, in pixels.
    const int MaxSize = 8192;

    readonly Queue<string> remaining = new(arguments);

    /// <summary>Name of the current option, such as "--scene".</summary>
    public string Option { get; private set; } = "";

    /// <summary>Advances to the next option. Returns false if there are no more options.</summary>
    public bool MoveToNextOption()
    {
        if (!remaining.TryDequeue(out string? option)) return false;
        Option = option;
        return true;
    }

    /// <summary>Returns the next value of the current option.</summary>
    /// <param name="description">Expected value, for the error message, such as "a number".</param>
    /// <exception cref="FormatException">The option has no more values.</exception>
    public string ReadValue(string description) => ReadOptionalValue() ?? throw new FormatException($"{Option} needs {description}.");

    /// <summary>Returns the next value of the current option, or null if there are no more values.</summary>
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

    /// <summary>Reads the next value of the current option as a duration in seconds.</summary>
    /// <exception cref="FormatException">The value is missing or not a valid duration.</exception>
    public float ReadSeconds()
    {
        string text = ReadValue("a number of seconds");
        bool isNumber = float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float seconds);
        return isNumber && seconds is >= 0 and < 1e6f ? seconds : throw new FormatException($"\"{text}\" is no number of seconds.");
    }

    /// <summary>Reads the next value of the current option as an integer.</summary>
    /// <exception cref="FormatException">The value is missing or not an integer.</exception>
    public int ReadInt()
    {
        string text = ReadValue("a number");
        return int.TryParse(text, out int number) ? number : throw new FormatException($"\"{text}\" is no whole number.");
    }

    /// <summary>Reads the next value of the current option as an image file path.</summary>
    /// <exception cref="FormatException">The value is missing or has an unsupported file extension.</exception>
    public string ReadImagePath()
    {
        string path = ReadValue("a file for the picture");
        bool isImage = Path.GetExtension(path).ToLowerInvariant() is ".png" or ".jpg";
        return isImage ? path : throw new FormatException($"\"{path}\" does not end in .png or .jpg.");
    }

    /// <summary>Reads the next value of the current option as a size in pixels, such as "1280x720".</summary>
    /// <exception cref="FormatException">The value is missing or not a valid size.</exception>
    public (int Width, int Height) ReadSize()
    {
        string text = ReadValue("a size");
        int[] sides = [.. text.Split('x').Select(static side => int.TryParse(side, out int pixels) ? pixels : 0)];
        bool isSize = sides.Length == 2 && Array.TrueForAll(sides, static side => side is > 0 and <= MaxSize);
        return isSize ? (sides[0], sides[1]) : throw new FormatException($"\"{text}\" is no size like 1280x720.");
    }

    /// <summary>Reads the next value of the current option as a graphics quality level.</summary>
    /// <exception cref="FormatException">The value is missing or not a known quality level.</exception>
    public Quality ReadQuality()
    {
        string text = ReadValue("low, middle or high");
        return Quality.All.FirstOrDefault(quality => quality.Name == text)
            ?? throw new FormatException($"\"{text}\" is not low, middle or high.");
    }
}
