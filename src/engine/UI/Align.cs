namespace Toybox;

/// <summary>Alignment of content within a rectangle.</summary>
public enum Align
{
    UpperLeft, Upper, UpperRight,
    Left, Centre, Right,
    LowerLeft, Lower, LowerRight,
}

static class AlignExtensions
{
    /// <summary>
    /// Converts the alignment to normalised coordinates, from (0, 0) for the lower left to (1, 1) for the upper right corner.
    /// </summary>
    public static Vector2 ToFraction(this Align align) => new((int)align % 3 / 2f, 1 - (int)align / 3 / 2f);
}
