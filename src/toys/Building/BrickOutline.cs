namespace Toybox.Toys.Building;

/// <summary>Creates the 2D collision outlines of bricks, in front view.</summary>
static class BrickOutline
{
    /// <summary>Inset of the collision outline, in units. Keeps neighbouring bricks from colliding.</summary>
    const float Clearance = .03f;

    /// <summary>Returns the corners of a brick's collision outline.</summary>
    /// <param name="opening">Size of the opening below an arch, or null for a brick that is not an arch.</param>
    public static Vector2[] Create(Vector2 size, Vector2? opening)
    {
        var walls = CreateRectangle(size.X / 2 - Clearance, size.Y - Clearance);
        if (opening is not { } gap) return walls;
        var gapWalls = CreateRectangle(gap.X / 2 + Clearance, gap.Y + Clearance);
        return [.. walls, .. gapWalls.Reverse()];
    }

    // Returns the corners of a rectangle whose lower edge is centred on the origin, from the lower right corner anticlockwise.
    static Vector2[] CreateRectangle(float right, float top) =>
        [new(right, Clearance), new(right, top), new(-right, top), new(-right, Clearance)];
}
