namespace Mobbi.BeeKeeping;

/// <summary>3D models of the grass and the beehive in the meadow, scaled for a bee's-eye view.</summary>
static class MeadowToys
{
    /// <summary>Landing position in front of the door of the <see cref="Hive"/>, in its local space.</summary>
    public static readonly Vector3 LandingPosition = new(0, .66f, -1.28f);

    /// <summary>3D model of a beehive with a porch for the bee to land on.</summary>
    public static readonly Toy Hive = new()
    {
        Name = "Bees' hive",
        Model = Model.Create(static mesh =>
        {
            mesh.AddHive();
            DrawPorch(mesh);
            DrawRoofFlower(mesh);
        }),
        CollisionShapes = [CollisionShape.Box(new(1.9f, 2.3f, 1.9f), new(0, 1.15f, -.1f))],
    };

    /// <summary>Creates a 3D model of a tuft of long grass with dewdrops.</summary>
    public static Toy CreateGrass(Colour colour, int seed) => new()
    {
        Name = "Grass",
        Model = Model.Create(mesh => DrawGrass(mesh, colour, new Random(seed))),
        CollisionShapes = [],
    };

    static void DrawGrass(MeshBuilder mesh, Colour colour, Random random)
    {
        const int BladeCount = 15;
        // The blades are flat.
        using var _ = mesh.PushScale(z: .4f);
        for (int i = 0; i < BladeCount; i++)
        {
            float x = (i - BladeCount / 2) * .44f + random.NextSingle() * .3f;
            float lean = (random.NextSingle() - .5f) * 2.6f;
            float height = 1.5f + 2.4f * random.NextSingle();
            float middleX = x + lean * .25f;
            mesh.SetPaint(colour.Mix(Palette.Lime, .3f * random.NextSingle()).WithGloss(.3f));
            mesh.AddTube(segments: 7, static t => .3f * MathF.Sqrt(1 - .97f * t),
                new(x, -.2f, 0), new(middleX, height * .6f, 0), new(x + lean, height, 0));
            bool hasDew = i % 5 == 2;
            if (hasDew) DrawDewDrop(mesh, new(middleX, height * .62f, -.4f));
        }
    }

    static void DrawDewDrop(MeshBuilder mesh, Vector3 position) =>
        mesh.SetPaint(new Colour(0xE8FBFF).WithGloss(.9f)).AddSphere(position, radius: .17f, detail: 5);

    static void DrawPorch(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.Mix(Palette.Blossom, .3f).WithGloss(.4f));
        mesh.AddStandingBox(0, .52f, -1.12f, new(1.1f, .13f, .72f), edgeRadius: .06f);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f));
        mesh.ForBothSides(.42f, x => mesh.AddTube(radius: .05f, segments: 6, new(x, 0, -1.36f), new(x, .55f, -1.3f)));
    }

    static void DrawRoofFlower(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .05f, segments: 6, new(0, 2.1f, 0), new(.06f, 2.45f, 0));
        using var _ = mesh.PushTransform(new Vector3(.06f, 2.46f, 0), pitch: -20);
        mesh.SetPaint(Palette.Sky).AddExtruded(Garden.CreatePetals(mesh, 5, inner: .16f, outer: .3f), thickness: .1f, edgeRadius: .04f);
    }
}
