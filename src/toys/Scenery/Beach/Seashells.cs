namespace Toybox.Toys.Scenery;

/// <summary>3D models of starfish and seashells.</summary>
public static class Seashells
{
    public static void AddStarfish(this MeshBuilder mesh, Colour colour)
    {
        var points = Angle.Directions(10, startAngle: 90).Select((direction, i) => direction * (i % 2 == 0 ? .62f : .27f));
        mesh.Paint = colour;
        using var _ = mesh.PushTransform(new Vector3(0, .1f, 0), pitch: 90);
        mesh.AddExtruded(mesh.RoundedOutline(radius: .13f, [.. points]), thickness: .2f, edgeRadius: .09f);
    }

    /// <summary>Adds an open, ribbed seashell to the mesh.</summary>
    public static void AddSeashell(this MeshBuilder mesh, Colour colour)
    {
        const int RibCount = 7, MiddleRib = 3;
        const float RibAngle = 22;
        using var _ = mesh.PushTransform(new Vector3(0, .1f, .25f), pitch: 62);
        for (int i = 0; i < RibCount; i++)
        {
            var direction = Angle.Direction(90 + (i - MiddleRib) * RibAngle);
            float length = .95f - MathF.Abs(i - MiddleRib) * .07f;
            mesh.Paint = colour.Mix(Palette.Milk, i % 2 * .4f).WithGloss(.7f);
            mesh.AddTube(segments: 8, t => .07f + .13f * t, new(direction.X * .1f, direction.Y * .1f, 0),
                new(direction.X * length * .6f, direction.Y * length * .6f, -.16f), new(direction * length, -.06f));
        }
        mesh.Paint = colour.WithGloss(.7f);
        mesh.AddSphere(default, radii: new(.24f, .14f, .13f), detail: 4);
    }
}
