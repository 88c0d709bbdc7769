namespace Mobbi.UnderTheSea;

/// <summary>Brick shapes for the sea creature.</summary>
static class CreatureBricks
{
    public const float Depth = 2 * Grid.PegSpacing - Grid.Gap;

    /// <summary>Height of the box-shaped base of a brick with a differently shaped top, in units.</summary>
    const float LowBaseHeight = .4f;

    public static readonly BrickShape Eye = new("Eye", pegs: "oo", layers: 3, AddBase);

    public static readonly BrickShape Mouth = new("Mouth", pegs: "oooo", layers: 2, static (mesh, size) =>
    {
        AddBase(mesh, size);
        using var front = mesh.PushTransform(0, .44f, -Depth / 2);
        AddGrin(mesh);
        AddTeeth(mesh);
    });

    public static readonly BrickShape Fin = new("Fin", pegs: "..", layers: 3, static (mesh, size) =>
    {
        AddBase(mesh, size with { Y = LowBaseHeight });
        // The fin consists of four overlapping lobes, each shorter and more inclined than the previous one.
        for (int i = 0; i < 4; i++)
            using (mesh.PushTransform(new Vector3(-.5f + .27f * i, .3f, 0), roll: -10 - 5 * i))
                mesh.AddSphere(new(0, .5f - .08f * i, 0), new Vector3(.27f, .68f - .11f * i, .22f), detail: 4);
    });

    public static readonly BrickShape Tail = new("Tail", pegs: "oo.", layers: 2, static (mesh, size) =>
    {
        using (mesh.PushTransform(-Grid.PegSpacing / 2, 0, 0)) AddBase(mesh, size with { X = Depth });
        foreach (float side in (float[])[-1, 1])
            using (mesh.PushTransform(new Vector3(.3f, size.Y / 2, 0), roll: -90 + side * 34))
                mesh.AddSphere(new(0, .55f, 0), new Vector3(.3f, .64f, .2f), detail: 5);
    });

    public static readonly BrickShape Tentacle = new("Tentacle", pegs: "..", layers: 4, static (mesh, size) =>
    {
        AddBase(mesh, size with { Y = LowBaseHeight });
        Vector3[] curl =
        [
            new(-.1f, .3f, 0), new(-.3f, .9f, 0), new(-.15f, 1.5f, 0),
            new(.3f, 1.75f, 0), new(.58f, 1.45f, 0), new(.36f, 1.2f, 0),
        ];
        mesh.AddTube(10, static progress => .42f - .3f * progress, curl);
        AddSuckers(mesh, curl);
    });

    public static readonly BrickShape Claw = new("Claw", pegs: "..", layers: 4, static (mesh, size) =>
    {
        AddBase(mesh, size with { Y = LowBaseHeight });
        mesh.AddSphere(new(0, .8f, 0), new Vector3(.5f, .48f, .4f), detail: 5);
        // The two pincers.
        foreach (float side in (float[])[-1, 1])
            mesh.AddTube(9, static progress => .3f - .2f * progress,
                new(side * .22f, .9f, 0), new(side * .5f, 1.35f, 0), new(side * .2f, 1.82f, 0));
    });

    public static readonly BrickShape Flower = new("Flower", pegs: "oo", layers: 2, static (mesh, size) =>
    {
        AddBlossomCentre(mesh, size.Y);
        AddPetals(mesh);
    });

    public static readonly BrickShape Seaweed = new("Seaweed", pegs: "..", layers: 4, static (mesh, size) =>
    {
        AddBase(mesh, size with { Y = LowBaseHeight });
        for (int i = -1; i <= 1; i++)
            using (mesh.PushTransform(i * .42f, .2f, 0)) AddFrond(mesh, height: 1.65f - .35f * i * i);
    });

    /// <summary>Adds a wavy seaweed frond to the mesh.</summary>
    public static void AddFrond(MeshBuilder mesh, float height)
    {
        Vector3[] points = [default, new(-.14f, height * .38f, 0), new(.16f, height * .7f, 0), new(-.06f, height, 0)];
        mesh.AddTube(8, static progress => .2f - .1f * progress, points);
    }

    static void AddGrin(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0x4A1030);
        mesh.AddTube(8, static progress => .1f + .2f * MathF.Sin(progress * MathF.PI),
            new(-1.15f, .26f, 0), new(-.6f, -.02f, .08f), new(.6f, -.02f, .08f), new(1.15f, .26f, 0));
    }

    static void AddTeeth(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        for (int i = -1; i <= 1; i++) mesh.AddSphere(new(i * .42f, .08f, -.18f), new Vector3(.15f, .15f, .07f), detail: 3);
    }

    static void AddSuckers(MeshBuilder mesh, Vector3[] tentacle)
    {
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        for (int i = 1; i < 4; i++) mesh.AddSphere(tentacle[i].Add(z: -.4f + .06f * i), new Vector3(.13f, .13f, .06f), detail: 3);
    }

    static void AddBlossomCentre(MeshBuilder mesh, float height)
    {
        mesh.Paint = Palette.Milk.Mix(Palette.Honey, .35f).WithGloss(.6f);
        mesh.AddRevolved(segments: 20, edgeRadius: .06f,
            new(0, 0), new(.6f, 0), new(.6f, height - .2f), new(.76f, height - .16f), new(.76f, height), new(0, height));
    }

    static void AddPetals(MeshBuilder mesh)
    {
        mesh.Paint = Paint.Tinted.WithGloss(.6f);
        for (int i = 0; i < 8; i++)
            using (mesh.PushTransform(new Vector3(0, .05f, 0), yaw: i * 45))
            using (mesh.PushTransform(new Vector3(0, 0, .5f), pitch: 38))
                mesh.AddSphere(new(0, .42f, 0), new Vector3(.32f, .48f, .13f), detail: 4);
    }

    static void AddBase(MeshBuilder mesh, Vector2 size)
    {
        mesh.Paint = Paint.Tinted;
        mesh.AddStandingBox(new(size, Depth), Grid.EdgeRadius);
    }
}
