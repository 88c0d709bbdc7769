namespace Toybox.Toys.Building;

/// <summary>Creates the outlines of bricks as seen from the front, for collisions.</summary>
static class BrickOutline
{
    /// <summary>Distance between the outline and the surface of the brick, so that neighbouring bricks do not touch.</summary>
    const float Clearance = .03f;

    /// <param name="opening">Width and height of the opening below an arch. Null for no opening.</param>
    public static Vector2[] Create(Vector2 size, Vector2? opening)
    {
        var walls = CreateRectangle(size.X / 2 - Clearance, size.Y - Clearance);
        if (opening is not { } gap) return walls;
        var gapWalls = CreateRectangle(gap.X / 2 + Clearance, gap.Y + Clearance);
        return [.. walls, .. gapWalls.Reverse()];
    }

    // Returns the corners of a rectangle that stands on the underside, from the lower right to the lower left one.
    static Vector2[] CreateRectangle(float right, float top) =>
        [new(right, Clearance), new(right, top), new(-right, top), new(-right, Clearance)];
}
