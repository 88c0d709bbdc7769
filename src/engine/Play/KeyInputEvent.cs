namespace Toybox;

/// <summary>Key press in an <see cref="InputScript"/>.</summary>
sealed record KeyInputEvent(double Seconds, Key Key) : InputEvent(Seconds)
{
    public override string Command => $"key {Key}";

    public override void Send()
    {
        Keyboard.Press(Key);
        Keyboard.Release(Key);
    }
}
