namespace Toybox.Toys.Furniture;

/// <summary>3D models of tables at the right height for seated figures.</summary>
static class Tables
{
    /// <summary>Height of all tables, in units.</summary>
    public const float Height = 1.4f;

    const float TopThickness = .22f;

    // Height of the table's legs. Their upper ends are hidden inside the table top.
    const float LegHeight = Height - .2f;

    /// <summary>Adds a rectangular table with four legs to the mesh.</summary>
    public static void DrawTable(MeshBuilder mesh, float width, float depth, Colour top, Colour legs)
    {
        const float LegInset = .32f;
        mesh.Paint = legs;
        mesh.ForFourCorners(width / 2 - LegInset, depth / 2 - LegInset, (x, z) =>
            mesh.AddTaperedCylinder(new(x, 0, z), bottomRadius: .14f, topRadius: .2f, LegHeight, edgeRadius: .06f,
                segments: 14));
        mesh.AddBox(0, Height - .32f, 0, size: new(width - .6f, .22f, depth - .6f), edgeRadius: .08f);
        mesh.SetPaint(top).AddStandingBox(0, Height - TopThickness, 0, size: new(width, TopThickness, depth), edgeRadius: .1f, steps: 3);
    }

    /// <summary>Adds a round pedestal table to the mesh.</summary>
    public static void DrawRoundTable(MeshBuilder mesh, float radius, Colour top, Colour foot)
    {
        Vector2[] disc = [new(0, 0), new(radius * .55f, 0), new(radius * .52f, .16f)];
        Vector2[] column = [new(.2f, .34f), new(.17f, 1.15f), new(.42f, LegHeight), new(0, LegHeight)];
        mesh.SetPaint(foot).AddRevolved(segments: 24, edgeRadius: .09f, [.. disc, .. column]);
        mesh.SetPaint(top).AddCylinder(new(0, Height - TopThickness, 0), radius, height: TopThickness, edgeRadius: .1f, segments: 40);
    }
}
