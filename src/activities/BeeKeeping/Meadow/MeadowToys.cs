namespace Mobbi.BeeKeeping;

/// <summary>Models of the meadow: flowers, grass and the beehive, scaled for the view of a bee.</summary>
static class MeadowToys
{
    /// <summary>Landing position in front of the door of the <see cref="Hive"/>, in local space.</summary>
    public static readonly Vector3 LandingPosition = new(0, .66f, -1.28f);

    static readonly Colour stalk = new(0x5FA65A);

    /// <summary>Model of a flower with five broad petals and a dark centre. The colour of the petals is set by the renderer.</summary>
    public static readonly Model Poppy = Model.Create(static mesh =>
    {
        const int PetalCount = 5;
        mesh.SetPaint(Paint.Tinted);
        for (int i = 0; i < PetalCount; i++)
        {
            float height = -.1f + i % 2 * .05f;
            using var direction = mesh.PushTransform(new Vector3(0, height, 0), yaw: i * 72);
            using var tilt = mesh.PushTransform(new Vector3(0, .2f, 1.05f), pitch: -24);
            mesh.AddSphere(default, new Vector3(1.02f, .13f, .98f), detail: 8);
        }
        DrawFlowerCentre(mesh, new(0x3A2740), Palette.Honey, radius: .5f);
    });

    /// <summary>Model of a flower with two rings of narrow petals. The colour of the petals is set by the renderer.</summary>
    public static readonly Model Cornflower = Model.Create(static mesh =>
    {
        const int PetalCount = 22;
        mesh.SetPaint(Paint.Tinted);
        for (int i = 0; i < PetalCount; i++)
        {
            bool isOuter = i % 2 == 0;
            Vector3 position = isOuter ? new(0, .2f, 1.25f) : new(0, .36f, .95f);
            using var direction = mesh.PushTransform(Vector3.Zero, yaw: i * 360f / PetalCount);
            using var tilt = mesh.PushTransform(position, pitch: isOuter ? -14 : -32);
            mesh.AddSphere(default, new Vector3(.25f, .09f, .82f), detail: 6);
        }
        DrawFlowerCentre(mesh, new(0x54398C), Palette.Honey, radius: .62f);
    });

    /// <summary>Model of a beehive with a porch on which the bee lands.</summary>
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

    /// <summary>Creates the model of a tuft of long grass with drops of dew.</summary>
    public static Toy CreateGrass(Colour colour, int seed) => new()
    {
        Name = "Grass",
        Model = Model.Create(mesh => DrawGrass(mesh, colour, new Random(seed))),
        CollisionShapes = [],
    };

    /// <summary>Creates the model of a flower's stalk with two leaves.</summary>
    /// <param name="height">Height of the stalk, in toy units.</param>
    public static Toy CreateStalk(float height) => new()
    {
        Name = "Flower",
        Model = Model.Create(mesh =>
        {
            mesh.SetPaint(stalk.WithGloss(.4f));
            mesh.AddTube(segments: 8, static t => .19f - .05f * t, new(0, -.2f, 0), new(.16f, height * .5f, .05f), new(0, height, 0));
            DrawLeaf(mesh, side: 1, height * .24f + .3f);
            DrawLeaf(mesh, side: -1, height * .42f + .3f);
        }),
        CollisionShapes = [],
    };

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

    static void DrawLeaf(MeshBuilder mesh, int side, float height)
    {
        using var _ = mesh.PushTransform(new Vector3(side * .78f, height, -.05f), roll: side * 24);
        mesh.AddSphere(default, new Vector3(.8f, .09f, .3f), detail: 6);
    }

    static void DrawFlowerCentre(MeshBuilder mesh, Colour dark, Colour pollen, float radius)
    {
        const int GrainCount = 12;
        mesh.SetPaint(dark.WithGloss(.3f)).AddSphere(new(0, .14f, 0), new Vector3(radius, .26f, radius), detail: 7);
        mesh.SetPaint(pollen.WithGloss(.4f));
        foreach (var direction in Angle.Directions(GrainCount))
            mesh.AddSphere(new(direction.X * radius * .86f, .33f, direction.Y * radius * .86f), radius: .11f, detail: 4);
    }
}
