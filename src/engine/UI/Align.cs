namespace Toybox;

/// <summary>Where something stands in the room that it has: row by row from the top.</summary>
public enum Align
{
    UpperLeft, Upper, UpperRight,
    Left, Centre, Right,
    LowerLeft, Lower, LowerRight,
}

static class AlignExtensions
{
    /// <summary>0 is left or low, 1 right or high.</summary>
    public static Vector2 ToFraction(this Align align) => new((int)align % 3 / 2f, 1 - (int)align / 3 / 2f);
}
