namespace Toybox;

/// <summary>One line of a text as it was laid out.</summary>
/// <param name="First">Its first character, counted in the text with its tags.</param>
/// <param name="Left">Where it begins, from the left edge of the room.</param>
/// <param name="Baseline">What its letters stand on, from the upper edge of the room: negative is lower.</param>
public readonly record struct TextLine(int First, float Left, float Baseline, float Width);
