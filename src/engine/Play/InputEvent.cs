using System.Globalization;

namespace Toybox;

/// <summary>
/// Base class for the lines of an <see cref="InputScript"/>. Each is an input event with the time at which it is sent, in seconds.
/// </summary>
abstract record InputEvent(double Seconds)
{
    /// <summary>Text of the input event as it is written in a script, without the time. For example, <c>key Back</c>.</summary>
    public abstract string Command { get; }

    public abstract void Send();

    /// <summary>Parses a line of a script. Returns null if the line is invalid.</summary>
    public static InputEvent? Parse(string[] words)
    {
        if (words.Length < 3 || !TryParseNumber(words[0], out float seconds)) return null;
        if (words[1] == "key")
        {
            bool isKnownKey = Enum.TryParse<Key>(words[2], ignoreCase: true, out var key);
            return isKnownKey ? new KeyInputEvent(seconds, key) : null;
        }
        if (!Enum.TryParse<PointerInput.Kind>(words[1], ignoreCase: true, out var type)) return null;
        if (!int.TryParse(words[2], out int pointerId)) return null;
        Vector2? position = null;
        if (words.Length >= 5 && TryParseNumber(words[3], out float x) && TryParseNumber(words[4], out float y)) position = new(x, y);
        bool needsPosition = type is PointerInput.Kind.Press or PointerInput.Kind.Move;
        return needsPosition && position is null ? null : new PointerInputEvent(seconds, new(type, pointerId, position));
    }

    static bool TryParseNumber(string word, out float number) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
