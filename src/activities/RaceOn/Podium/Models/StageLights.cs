namespace Mobbi.RacingCars;

/// <summary>3D models of the stage lighting: a truss with three spotlights, and a spotlight beam.</summary>
static class StageLights
{
    /// <summary>3D model of a light beam from above. The origin is at the bottom.</summary>
    public static readonly Model SpotlightBeam = Model.Create(static mesh =>
        mesh.SetPaint(new Colour(0xFFE7A8).Unlit()).AddRevolved(28, Outline.SmoothOpen(new(2.3f, 0), new(.35f, 13), new(0, 13))));

    /// <summary>3D model of the lighting truss above the stage, with three spotlights.</summary>
    public static readonly Toy Truss = new()
    {
        Name = "Truss",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            AddTrussBars(mesh);
            foreach (float x in stackalloc[] { -4.5f, 0f, 4.5f }) AddSpotlight(mesh, x);
        }),
    };

    /// <summary>Adds the bars of the lighting truss to the mesh: two horizontal bars with zigzag struts between them.</summary>
    static void AddTrussBars(MeshBuilder mesh)
    {
        const float Height = .55f;
        const int HalfLength = 15;
        mesh.SetPaint(new Colour(0xB9B4D8).WithGloss(.8f));
        foreach (float y in stackalloc[] { 0f, Height })
            mesh.AddTube(radius: .07f, segments: 6, new(-HalfLength, y, 0), new(HalfLength, y, 0));
        for (int i = 0; i < 2 * HalfLength; i++)
        {
            Vector3 start = new(i - HalfLength, i % 2 * Height, 0);
            Vector3 end = new(i + 1 - HalfLength, (i + 1) % 2 * Height, 0);
            mesh.AddTube(radius: .045f, segments: 5, start, end);
        }
    }

    static void AddSpotlight(MeshBuilder mesh, float x)
    {
        mesh.SetPaint(Palette.Night)
            .AddRevolved(new(x, -.75f, 0), segments: 18, edgeRadius: .05f, new(0, .05f), new(.4f, 0), new(.28f, .7f), new(0, .7f));
        mesh.SetPaint(new Colour(0xFFF0B8).Unlit()).AddSphere(new(x, -.72f, 0), new Vector3(.34f, .12f, .34f), detail: 5);
    }
}
