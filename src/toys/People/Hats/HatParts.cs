namespace Toybox.Toys.People;

/// <summary>Parts shared by several hat models, such as domes and bands. They are sized for a round head.</summary>
static class HatParts
{
    public static void DrawDome(MeshBuilder mesh, float height)
    {
        var side = Angle.DirectionsBetween(0, 90, mesh.GetStepCount(8, min: 3))
            .Select(direction => new Vector2(1.03f * MathF.Pow(MathF.Max(direction.X, 0), .8f), -.04f + (height + .04f) * direction.Y));
        mesh.AddRevolved(segments: 26, Outline.SmoothOpen([new(.92f, -.05f), .. side]));
    }

    public static void DrawBand(MeshBuilder mesh, float height, float thickness)
    {
        Vector2[] band = [new(1, -.08f), new(1.02f + thickness, -.08f), new(1.01f + thickness, height - .08f), new(.95f, height - .08f)];
        mesh.AddRevolved(26, thickness * .9f, band);
    }

    /// <summary>Adds a ribbon around the base of the crown to the mesh.</summary>
    /// <param name="profile">Cross-section of the ribbon. X is the distance from the hat's axis, and Y is the height.</param>
    public static void DrawRibbon(MeshBuilder mesh, Paint paint, float edgeRadius, params ReadOnlySpan<Vector2> profile)
    {
        mesh.Paint = paint;
        mesh.AddRevolved(segments: 28, edgeRadius, profile);
    }

    /// <summary>Returns a point on a surface around the centre of the head, such as the skull or a helmet.</summary>
    /// <param name="direction">Horizontal direction from the centre of the head, with x to the front and y to the right.</param>
    /// <param name="elevation">Angle above the horizontal, in degrees.</param>
    public static Vector3 FindPointOn(Shape surface, Vector2 direction, float elevation)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(elevation));
        return surface.FindSurfacePoint(default, new(direction.Y * cos, sin, direction.X * cos));
    }
}
