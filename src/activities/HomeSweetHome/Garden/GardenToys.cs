namespace Mobbi.HomeSweetHome;

/// <summary>Models of the vegetable garden, such as its beds, seeds and carrots.</summary>
static class GardenToys
{
    public static readonly Colour Soil = new(0x6E4529);
    public static readonly Colour Terracotta = new(0xD9794B);

    public static readonly BrickShape Seed = new("Seed", "..", 1, DrawSeed);
    public static readonly BrickShape Carrot = new("Carrot", "..", 4, DrawCarrot);
    public static readonly BrickShape Flower = new("Flower", "..", 4, DrawFlower);
    public static readonly BrickShape CountingBrick = BrickShape.Brick(width: 2, layers: 3);

    /// <summary>Particle effect for the soil that flies up when a seed sinks into the ground.</summary>
    public static ParticleEffect Dirt { get; } = new("Dirt", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = Model.Create(static mesh => mesh.SetPaint(Soil).AddSphere(default, radius: .35f, detail: 3));
        system.StartColourChoices = [RgbaColour.White];
        system.Size = (.3f, .7f);
    });

    /// <summary>Model of the coping of the garden wall: the stones on its top.</summary>
    public static readonly Model Coping = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xF0D9C0).WithGloss(.2f));
        mesh.AddStandingBox(0, 0, 0, new(64, .4f, 1), edgeRadius: .12f);
    });

    /// <summary>Creates the model of a terracotta trough that serves as a vegetable bed.</summary>
    public static Model CreateTrough(int pegs, float height) => Model.Create(mesh =>
    {
        float width = pegs * Grid.PegSpacing;
        mesh.SetPaint(Terracotta.WithGloss(.2f));
        mesh.AddStandingBox(0, 0, -1.86f, new(width + .6f, height, .3f), edgeRadius: .1f);
        mesh.ForBothSides(width / 2 + .15f, x => mesh.AddStandingBox(x, 0, -.1f, new(.3f, height, 3.6f), edgeRadius: .1f));
        // Rim.
        mesh.SetPaint(Terracotta.Mix(Palette.Milk, .18f).WithGloss(.25f));
        mesh.AddStandingBox(0, height - .16f, -1.92f, new(width + .8f, .22f, .42f), edgeRadius: .1f);
    });

    static void DrawSeed(MeshBuilder mesh, Vector2 size)
    {
        // Mound of soil.
        mesh.SetPaint(Soil.Mix(Palette.Cocoa, .3f).WithGloss(.1f));
        mesh.AddSphere(new(0, .04f, 0), new Vector3(size.X / 2, .22f, .6f), detail: 6);
        mesh.SetPaint(new Colour(0xF4D79A).WithGloss(.5f));
        using (mesh.PushTransform(new Vector3(0, .46f, -.1f), roll: 24)) mesh.AddSphere(default, new Vector3(.27f, .42f, .24f), detail: 7);
        // Sprout with a leaf.
        mesh.SetPaint(Palette.Lime);
        mesh.AddTube(radius: .055f, segments: 6, new(.1f, .8f, -.1f), new(.2f, 1, -.1f), new(.42f, 1.08f, -.1f));
        mesh.AddSphere(new(.46f, 1.1f, -.1f), new Vector3(.16f, .07f, .1f), detail: 4);
    }

    static void DrawCarrot(MeshBuilder mesh, Vector2 size)
    {
        mesh.SetPaint(Palette.Carrot.WithGloss(.4f));
        mesh.AddRevolved(segments: 22, edgeRadius: .1f, new(0, 0), new(.3f, 0), new(size.X / 2 - .04f, 1.15f),
            new(.55f, 1.5f), new(0, 1.52f));
        DrawGrooves(mesh);
        DrawCarrotLeaves(mesh);
    }

    static void DrawGrooves(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Cocoa, .3f));
        foreach (var (x, y) in new[] { (-.2f, .45f), (.25f, .8f), (-.2f, 1.15f) })
            mesh.AddSphere(new(x, y, -.5f - .12f * y), new Vector3(.16f, .03f, .08f), detail: 3);
    }

    static void DrawCarrotLeaves(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf.WithGloss(.2f));
        foreach (var (x, height) in new[] { (-.3f, 2.05f), (0, 2.35f), (.3f, 2.1f) })
            mesh.AddTube(radius: .12f, segments: 7, new(x * .4f, 1.45f, 0), new(x, 1.8f, 0), new(x * 1.7f, height, -.05f));
    }

    static void DrawFlower(MeshBuilder mesh, Vector2 size)
    {
        mesh.SetPaint(Paint.Tinted);
        mesh.AddStandingBox(0, 0, 0, new(size.X, .46f, 1.5f), edgeRadius: .1f);
        // Stem with two leaves.
        mesh.SetPaint(Palette.Leaf);
        mesh.AddTube(radius: .1f, segments: 8, new(0, .4f, 0), new(.05f, .9f, 0), new(0, 1.3f, 0));
        mesh.ForBothSides(.28f, x => mesh.AddSphere(new(x, .72f, 0), new Vector3(.28f, .08f, .14f), detail: 4));
        DrawBlossom(mesh);
    }

    static void DrawBlossom(MeshBuilder mesh)
    {
        const float CentreY = 1.5f;
        mesh.SetPaint(Paint.Tinted);
        foreach (var direction in Angle.Directions(6))
            mesh.AddSphere(new(.42f * direction.X, CentreY + .42f * direction.Y, 0), new Vector3(.27f, .27f, .16f), detail: 5);
        mesh.SetPaint(Palette.Honey);
        mesh.AddSphere(new(0, CentreY, 0), new Vector3(.24f, .24f, .24f), detail: 5);
    }
}
