namespace Toybox.Toys.Vehicles;

/// <summary>
/// Creates the shapes of vehicles with a hollow hull and large round windows, through which all passengers are visible. The z axis points
/// forward.
/// </summary>
static class VehicleShells
{
    /// <summary>Returns the hull of a vehicle, which is hollow above its floor and has openings for windows.</summary>
    public static Shape HollowOut(this Shape skin, float thickness, float floor, params Shape[] windows)
    {
        var room = skin.Inflated(-thickness).IntersectedWith(.1f, Sdf.Above(floor));
        return skin.SubtractedBy(.05f, room).SubtractedBy(.16f, Sdf.SmoothUnion(0, windows));
    }

    /// <summary>Creates a cylinder that cuts a round window into both sides of a vehicle's hull.</summary>
    public static Shape CreatePorthole(float radius, float y, float z) =>
        Sdf.Cylinder(radius, halfHeight: 4, cornerRadius: .05f).Rotated(z: 90).At(0, y, z);

    /// <summary>Creates a cylinder that cuts a round window into the front of a vehicle's hull.</summary>
    public static Shape CreateFrontPorthole(float radius, float y, float z) =>
        Sdf.Cylinder(radius, halfHeight: 2, cornerRadius: .05f).Rotated(x: 90).At(0, y, z + 2);

    /// <summary>Creates a rounded box that cuts an opening into both sides of a vehicle's hull.</summary>
    public static Shape CreateSideOpening(float halfWidth, float halfHeight, float cornerRadius, float y, float z) =>
        Sdf.Box(4, halfHeight, halfWidth, cornerRadius).At(0, y, z);

    /// <summary>Creates round window frames on the surface of a vehicle's hull.</summary>
    public static Model CreateWindowRims(Shape skin, Colour colour, float thickness, params WindowRim[] rims) =>
        Model.Create(mesh =>
        {
            mesh.Paint = colour;
            foreach (var (y, z, radius) in rims)
            {
                if (z is { } centreZ)
                {
                    AddSideRim(-1, y, centreZ, radius);
                    AddSideRim(1, y, centreZ, radius);
                }
                else AddFrontRim(y, radius);
            }

            void AddFrontRim(float y, float radius) =>
                AddRim(radius, offset => skin.FindSurfacePoint(new(offset.X, y + offset.Y, 0), Vector3.UnitZ));

            void AddSideRim(float side, float y, float z, float radius) =>
                AddRim(radius, offset => skin.FindSurfacePoint(new(0, y + offset.Y, z + offset.X), new(side, 0, 0)));

            void AddRim(float radius, Func<Vector2, Vector3> findPointOnSkin)
            {
                var directions = Angle.DirectionsBetween(0, 360, mesh.GetStepCount(20, min: 12));
                mesh.AddTube(thickness, segments: 8, [.. directions.Select(direction => findPointOnSkin(direction * radius))]);
            }
        });

    /// <summary>Round window frame on a vehicle's hull.</summary>
    /// <param name="Y">Height of the window's centre.</param>
    /// <param name="Z">Z coordinate of a window that is on both sides of the vehicle, or null for a window at the front.</param>
    public readonly record struct WindowRim(float Y, float? Z, float Radius)
    {
        /// <summary>Creates the frame of a window at the front of the vehicle.</summary>
        public static WindowRim OnBow(float y, float radius) => new(y, Z: null, radius);
    }

    /// <summary>Creates a paint region that paints the frame around a window onto a vehicle's hull.</summary>
    public static PaintRegion CreateWindowFrame(Shape window, float width, Colour colour) =>
        new(window.Inflated(width), colour.WithGloss(1));

    /// <summary>Draws a ship's propeller that turns around the z axis.</summary>
    public static void DrawShipPropeller(MeshBuilder mesh, float radius, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddSphere(default, new Vector3(.2f, .2f, .3f), detail: 5);
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(Vector3.Zero, roll: i * 120))
            using (mesh.PushTransform(new Vector3(0, radius * .55f, 0), yaw: 25))
                mesh.AddSphere(default, new Vector3(radius * .3f, radius * .5f, .07f), detail: 5);
    }
}
