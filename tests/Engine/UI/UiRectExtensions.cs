namespace Toybox.Engine.Tests;

static class UiRectExtensions
{
    public static Vector2 LowerLeft(this UiRect rect) => GetCorner(rect, 0);

    public static Vector2 UpperRight(this UiRect rect) => GetCorner(rect, 2);

    /// <summary>Returns a corner of a rectangle in world space.</summary>
    /// <param name="index">0 to 3 for the lower left, upper left, upper right and lower right corner.</param>
    static Vector2 GetCorner(UiRect rect, int index)
    {
        var corners = new Vector3[4];
        rect.GetCorners(corners);
        return new(corners[index].X, corners[index].Y);
    }
}
