namespace Toybox;

/// <summary>
/// Animation event at a given time in a clip, with an optional argument. Can be written as <c>(.4f, "Step")</c>, <c>(.4f, "Bite", 2)</c> or
/// <c>(.4f, "Say", "Yum")</c>.
/// </summary>
/// <param name="Time">Time in the clip, in seconds.</param>
/// <param name="Number">Numeric argument, or 0.</param>
/// <param name="Text">Text argument, or an empty string.</param>
public readonly record struct ClipEvent(float Time, string Name, float Number = 0, string Text = "")
{
    public static implicit operator ClipEvent((float Time, string Name) value) => new(value.Time, value.Name);

    public static implicit operator ClipEvent((float Time, string Name, float Number) value) => new(value.Time, value.Name, value.Number);

    public static implicit operator ClipEvent((float Time, string Name, string Text) value) =>
        new(value.Time, value.Name, Text: value.Text);
}
