namespace Toybox.Toys.Scenery;

/// <summary>Window opening in the back wall of a room. Positions are relative to the middle of the wall's lower edge.</summary>
static class RoomWindow
{
    /// <summary>Position of the middle of the window's lower edge, in units.</summary>
    public static readonly Vector2 Foot = new(1.6f, 3.4f);

    public static readonly Vector2 Size = new(3.96f, 3.84f);
    public static readonly Vector2 Centre = Foot + new Vector2(0, Size.Y / 2);

    /// <summary>Returns whether a point on the wall is inside the window opening, or within a margin around it.</summary>
    public static bool Contains(Vector2 point, float margin)
    {
        var distance = Vector2.Abs(point - Centre) - Size / 2;
        return distance.X < margin && distance.Y < margin;
    }

    /// <summary>Returns whether a horizontal line at the given height crosses the window opening.</summary>
    public static bool IsCrossedAt(float y) => Contains(Centre with { Y = y }, margin: 0);
}
