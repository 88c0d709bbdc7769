namespace Toybox;

/// <summary>Key press in an <see cref="InputScript"/>.</summary>
sealed record KeyInputEvent(double Seconds, Key Key) : InputEvent(Seconds)
{
    public override string Command => $"key {Key}";

    /// <summary>Parses a key press from the name of the key. Returns null if there is no such key.</summary>
    public static KeyInputEvent? Parse(float seconds, string key)
    {
        bool isKnown = Enum.TryParse<Key>(key, ignoreCase: true, out var knownKey);
        return isKnown ? new(seconds, knownKey) : null;
    }

    public override void Send()
    {
        Keyboard.Press(Key);
        Keyboard.Release(Key);
    }
}
