namespace Toybox.Toys.Playthings;

/// <summary>3D model of a painted egg.</summary>
static class PaintedEggModel
{
    /// <summary>Adds a painted egg to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour first, Colour second)
    {
        DrawBand(-90, -45, first);
        DrawBand(-45, -18, second);
        DrawBand(-18, 12, Palette.Milk);
        DrawBand(12, 38, second);
        DrawBand(38, 90, first);
        if (mesh.Level != DetailLevel.Far) DrawDots();

        // Draws a horizontal band on the surface of the egg, between two latitudes in degrees.
        void DrawBand(float from, float to, Colour colour)
        {
            int steps = mesh.GetStepCount(6, min: 2);
            var profile = Angle.DirectionsBetween(from, to, steps).Select(GetProfilePoint);
            mesh.SetPaint(colour).AddRevolved(segments: 28, Outline.SmoothOpen([.. profile]));
        }

        void DrawDots()
        {
            var belt = GetProfilePoint(Angle.Direction(-3));
            mesh.Paint = Palette.Poppy;
            foreach (var position in GroundPlan.PointsOnCircle(9, radius: belt.X, belt.Y))
                mesh.AddDot(position, outward: position with { Y = 0 }, radius: .06f, detail: 2);
        }

        static Vector2 GetProfilePoint(Vector2 direction)
        {
            float radius = MathF.Max(direction.X, 0) * .4f * (1 - .13f * direction.Y);
            return new(radius, .52f + .52f * direction.Y);
        }
    }
}
