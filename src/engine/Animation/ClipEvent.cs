namespace Toybox;

/// <summary>
/// A moment of a clip that others want to hear of. Written as <c>(.4f, "Step")</c>, <c>(.4f, "Bite", 2)</c> or <c>(.4f, "Say", "Yum")</c>.
/// </summary>
/// <param name="Time">Seconds into the clip.</param>
/// <param name="Number">Its argument, if that is a number.</param>
/// <param name="Text">Its argument, if that is a text.</param>
public readonly record struct ClipEvent(float Time, string Name, float Number = 0, string Text = "")
{
    public static implicit operator ClipEvent((float Time, string Name) mark) => new(mark.Time, mark.Name);

    public static implicit operator ClipEvent((float Time, string Name, float Number) mark) => new(mark.Time, mark.Name, mark.Number);

    public static implicit operator ClipEvent((float Time, string Name, string Text) mark) => new(mark.Time, mark.Name, Text: mark.Text);
}
