namespace Toybox;

/// <summary>Line in a text layout. Positions are relative to the upper left corner of the text's rectangle.</summary>
/// <param name="First">Index of the first character in the text, including tags.</param>
/// <param name="Left">Left end of the line.</param>
/// <param name="Baseline">Y coordinate of the baseline. Negative, since the y axis points up.</param>
public readonly record struct TextLine(int First, float Left, float Baseline, float Width);
