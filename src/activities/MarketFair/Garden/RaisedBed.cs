namespace Mobbi.MarketFair;

/// <summary>3D model of a raised bed: a clay trough full of soil, decorated with white flowers.</summary>
static class RaisedBed
{
    public const float Width = 4.9f;
    public const float Depth = 3.6f;

    /// <summary>Height of the soil above the ground, in toy units.</summary>
    public const float Height = 1.5f;

    /// <summary>Physics layer of the raised beds, for detecting touches, rain and water from the watering can.</summary>
    public const int Layer = 24;

    static readonly Colour clay = new(0xC8694A);
    static readonly Colour soil = new(0x5A3A2C);

    public static readonly Model Model = Model.Create(static mesh =>
    {
        mesh.SetPaint(clay.WithGloss(.25f)).AddStandingBox(new(Width, Height - .1f, Depth), edgeRadius: .3f, steps: 3);
        mesh.SetPaint(clay.Mix(Palette.Milk, .22f).WithGloss(.25f));
        mesh.AddStandingBox(0, Height - .34f, 0, new(Width + .3f, .3f, Depth + .3f), edgeRadius: .14f);
        using (mesh.PushTransform(0, Height, 0)) DrawSoil(mesh);
        using (mesh.PushTransform(0, .42f * Height, -Depth / 2)) DrawFlowers(mesh);
    });

    /// <summary>Adds a mound of soil with clods around the edge to a mesh.</summary>
    static void DrawSoil(MeshBuilder mesh)
    {
        mesh.SetPaint(soil.WithGloss(.05f)).AddSphere(new(0, -.06f, 0), new Vector3(2.3f, .22f, 1.65f), detail: 8);
        foreach (var (i, direction) in Angle.Directions(11, startAngle: 8).Index())
        {
            // The clods are on three rings. The outer rings are lower.
            int ring = i % 3;
            Vector3 position = new(direction.X * (1.5f + .3f * ring), .02f - .03f * ring, direction.Y * 1.15f);
            mesh.AddSphere(position, new Vector3(.2f, .12f, .16f), detail: 3);
        }
    }

    static void DrawFlowers(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.3f));
        foreach (float x in stackalloc[] { -1.5f, 0, 1.5f })
            using (mesh.PushTransform(x, 0, 0))
                mesh.AddExtruded(Toybox.Toys.Scenery.Garden.CreatePetals(mesh, 5, inner: .1f, outer: .26f), thickness: .08f,
                    edgeRadius: .03f);
    }
}
