using static Toybox.Toys.Parts.Bricks;

namespace Toybox.Toys.Parts;

/// <summary>3D models of roof bricks: sloped and round bricks for the tops of buildings.</summary>
static class RoofBricks
{
    // Height of the vertical edge below a sloping roof.
    const float EavesHeight = .24f;

    public static void DrawRoof(MeshBuilder mesh, int width)
    {
        const float HalfRidgeWidth = .12f;
        var gable = mesh.RoundedOutline(Grid.EdgeRadius, new(-HalfDepth, 0), new(HalfDepth, 0), new(HalfDepth, EavesHeight),
            new(HalfRidgeWidth, BodyHeight), new(-HalfRidgeWidth, BodyHeight), new(-HalfDepth, EavesHeight));
        using (mesh.PushTransform(Vector3.Zero, yaw: -90)) mesh.AddExtruded(gable, GetLength(width), Grid.EdgeRadius);
    }

    /// <summary>Adds a curved slope brick to the mesh. Its profile is a quarter of an ellipse.</summary>
    public static void DrawBow(MeshBuilder mesh, int width)
    {
        const float RimWidth = .14f;
        float horizontalRadius = 2 * HalfDepth - RimWidth;
        float verticalRadius = BodyHeight - EavesHeight;
        Vector2 archStart = new(HalfDepth - RimWidth, EavesHeight);
        var arch = Angle.DirectionsBetween(0, 90, mesh.GetStepCount(10, min: 5))
            .Select(direction => archStart + new Vector2(-horizontalRadius * (1 - direction.X), verticalRadius * direction.Y));
        Vector2[] side = [new(-HalfDepth, 0), new(HalfDepth, 0), .. arch];
        // Rotate the mesh, so that the brick slopes down towards the camera.
        using (mesh.PushTransform(Vector3.Zero, yaw: 90))
            mesh.AddExtruded(mesh.RoundedOutline(radius: .08f, side), GetLength(width), Grid.EdgeRadius);
    }

    public static void DrawDome(MeshBuilder mesh, int width)
    {
        const float RimHeight = .16f;
        float radius = GetLength(width) / 2;
        var dome = Angle.DirectionsBetween(0, 90, mesh.GetStepCount(9, min: 4))
            .Select(direction => new Vector2(radius * MathF.Max(direction.X, 0), RimHeight + (BodyHeight - RimHeight) * direction.Y));
        mesh.AddRevolved(GetRoundSegments(width), Outline.SmoothOpen([new(0, 0), new(radius - .05f, 0), new(radius, .05f), .. dome]));
    }

    /// <summary>Half the depth of a brick that is two pegs deep, in units.</summary>
    static float HalfDepth => GetLength(2) / 2;
}
