namespace Toybox.Toys.Building;

/// <summary>Creates the collision outlines of bricks, as seen from the front.</summary>
static class BrickOutline
{
    /// <summary>Inset of a brick's collision outline, in units. Prevents collisions between neighbouring bricks.</summary>
    const float Clearance = .03f;

    /// <summary>Returns the collision outline of a brick.</summary>
    /// <param name="opening">Size of the opening below an arch-shaped brick. Null for no opening.</param>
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
