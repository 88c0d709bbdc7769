using System.Globalization;

namespace Toybox;

/// <summary>Base class for input events in an <see cref="InputScript"/>, one per line. Each is sent at a given time, in seconds.</summary>
abstract record InputEvent(double Seconds)
{
    /// <summary>Text of the input event in a script, without the time. For example, <c>key Back</c>.</summary>
    public abstract string Command { get; }

    public abstract void Send();

    /// <summary>Parses a line of an input script. Returns null if the line is invalid.</summary>
    /// <param name="words">The line, split at spaces.</param>
    public static InputEvent? Parse(string[] words)
    {
        if (words is not [var time, var kind, var target, .. var position] || !TryParseNumber(time, out float seconds)) return null;
        return kind == "key" ? KeyInputEvent.Parse(seconds, key: target) : PointerInputEvent.Parse(seconds, kind, id: target, position);
    }

    protected static bool TryParseNumber(string word, out float number) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
