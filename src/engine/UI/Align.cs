namespace Toybox;

/// <summary>Alignment of content within a rectangle, row by row from the top.</summary>
public enum Align
{
    UpperLeft, Upper, UpperRight,
    Left, Centre, Right,
    LowerLeft, Lower, LowerRight,
}

static class AlignExtensions
{
    /// <summary>
    /// Returns the horizontal and vertical position as fractions: (0, 0) is the lower left corner, (1, 1) the upper right one.
    /// </summary>
    public static Vector2 ToFraction(this Align align) => new((int)align % 3 / 2f, 1 - (int)align / 3 / 2f);
}
