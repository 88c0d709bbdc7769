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
        if (words is not [var time, var kind, var target, .. var position] || !TryParseNumber(time, out float seconds)) return null;
        return kind == "key" ? KeyInputEvent.Parse(seconds, key: target) : PointerInputEvent.Parse(seconds, kind, id: target, position);
    }

    protected static bool TryParseNumber(string word, out float number) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
