namespace Toybox.Toys.Playthings;

/// <summary>3D models of balloons without strings. The origin is at the knot.</summary>
static class BalloonShapes
{
    /// <summary>Adds a round balloon to the mesh.</summary>
    public static void DrawRound(MeshBuilder mesh)
    {
        var profile = Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(18, min: 8)).Select(direction =>
        {
            float radius = MathF.Max(direction.X, 0) * .52f * (1 + .14f * direction.Y);
            float height = .62f + .63f * direction.Y;
            return new Vector2(radius, height);
        });
        mesh.AddRevolved(segments: 28, Outline.SmoothOpen([.. profile]));
    }

    /// <summary>Draws a long, wavy balloon.</summary>
    public static void DrawLong(MeshBuilder mesh) =>
        mesh.AddTube(segments: 18, t => .09f + .12f * MathF.Sin(MathF.Min(t * 4, 1) * 1.57f),
            new(0, .08f, 0), new(.1f, .5f, 0), new(-.08f, 1, 0), new(.08f, 1.55f, 0));

    /// <summary>Adds an inflated foil balloon to the mesh.</summary>
    /// <param name="createOutline">Creates the outline of the balloon. The second argument is its radius, in units.</param>
    public static void DrawFoil(MeshBuilder mesh, Func<MeshBuilder, float, Outline> createOutline) =>
        mesh.AddExtruded(new(0, .62f, 0), createOutline(mesh, .68f), thickness: .42f, edgeRadius: .15f);

    /// <summary>Adds a number made of balloons to the mesh, with one balloon for each digit.</summary>
    public static void DrawNumber(MeshBuilder mesh, int number)
    {
        const float DigitSpacing = .78f;
        string digits = $"{number}";
        float firstX = -(digits.Length - 1) / 2f * DigitSpacing;
        foreach (var (i, digit) in digits.Index())
            mesh.DrawAt(new(firstX + i * DigitSpacing, -.02f, 0), mesh => mesh.AddGlyph(digit, height: 1.35f, thickness: .13f));
    }
}
