namespace Toybox.Toys.Vehicles;

/// <summary>
/// Creates hollow vehicle hulls with large, round windows, so that all passengers are visible. The z axis points forward.
/// </summary>
static class VehicleShells
{
    /// <summary>Hollows out a solid vehicle hull above its floor, and cuts openings for the windows.</summary>
    public static Shape HollowOut(this Shape skin, float thickness, float floor, params Shape[] windows)
    {
        var room = skin.Inflated(-thickness).IntersectedWith(blendDistance: .1f, Sdf.Above(floor));
        return skin.SubtractedBy(blendDistance: .05f, room).SubtractedBy(blendDistance: .16f, Sdf.SmoothUnion(blendDistance: 0, windows));
    }

    /// <summary>Creates the cylinder that cuts a porthole into each side of a vehicle's hull.</summary>
    public static Shape CreatePorthole(float radius, float y, float z) =>
        Sdf.Cylinder(radius, halfHeight: 4, cornerRadius: .05f).Rotated(z: 90).At(0, y, z);

    /// <summary>Creates the cylinder that cuts a porthole into the front of a vehicle's hull.</summary>
    public static Shape CreateFrontPorthole(float radius, float y, float z) =>
        Sdf.Cylinder(radius, halfHeight: 2, cornerRadius: .05f).Rotated(x: 90).At(0, y, z + 2);

    /// <summary>Creates the rounded box that cuts an opening into each side of a vehicle's hull.</summary>
    public static Shape CreateSideOpening(float halfWidth, float halfHeight, float cornerRadius, float y, float z) =>
        Sdf.Box(4, halfHeight, halfWidth, cornerRadius).At(0, y, z);

    /// <summary>Creates a paint region for the frame around a window in a vehicle's hull.</summary>
    public static PaintRegion CreateWindowFrame(Shape window, float width, Colour colour) =>
        new(window.Inflated(width), colour.WithGloss(1));
}
