namespace Mobbi.Cars;

/// <summary>Models of the workshop, its forecourt and the tree, in toy units.</summary>
static class BuildModels
{
    /// <summary>Position of <see cref="SignWheel"/> above the gate of the workshop.</summary>
    public static readonly Vector3 Sign = new(0, 5.85f, -.6f);

    static readonly Colour red = new(0xDD5C4E);
    static readonly Colour cream = new(0xFFF1D6);
    static readonly Colour wood = Palette.Cocoa.Mix(Palette.Straw, .35f);

    /// <summary>Particle effect for the dust behind the wheels of a car.</summary>
    public static readonly ParticleEffect Dust = new("Dust", static system =>
    {
        system.Model = ParticleArt.Puff;
        system.StartColours = [cream, Palette.Milk];
        system.PlaysOnStart = false;
        system.Rate = 18;
        system.Shape = EmissionShape.Cone(40, radius: .2f);
        system.Speed = (.8f, 2);
        system.Size = (.35f, .8f);
        system.Lifetime = (.5f, 1);
        system.Drag = 1.5f;
        system.SizeOverLife = KeyframeCurve.Linear((0, .3f), (.3f, 1), (1, 0));
    });

    /// <summary>Chequered pad with a red border, on which the cars are built.</summary>
    public static readonly Toy Pad = CreateProp("Pad", static mesh =>
    {
        const int Columns = 6, Rows = 4;
        mesh.SetPaint(red).AddStandingBox(0, 0, 0, new(Columns * .95f + .5f, .05f, Rows * .95f + .5f), .02f, steps: 1);
        for (int x = 0; x < Columns; x++)
            for (int z = 0; z < Rows; z++)
            {
                mesh.SetPaint((x + z) % 2 == 0 ? new Colour(0x4A5580) : Palette.Milk);
                using (mesh.PushTransform((x - (Columns - 1) / 2f) * .95f, .06f, (z - (Rows - 1) / 2f) * .95f))
                    mesh.AddBoxTop(.95f, .95f, .01f);
            }
    });

    /// <summary>Workshop in a red shed with an open gate. The round plate above the gate is for the <see cref="SignWheel"/>.</summary>
    public static readonly Toy Workshop = CreateProp("Workshop", static mesh =>
    {
        const float Half = 6.4f;
        const float Eaves = 5.2f;
        const float Ridge = 7.6f;
        const float Gate = 3.3f;
        var wall = mesh.RoundedOutline(.12f, new(-Half, 0), new(Half, 0), new(Half, Eaves), new(0, Ridge), new(-Half, Eaves));
        var gate = mesh.RoundedOutline(.2f, new(-Gate, -.2f), new(Gate, -.2f), new(Gate, 3.6f), new(2.5f, 4.35f), new(-2.5f, 4.35f),
            new(-Gate, 3.6f));
        var window = mesh.RoundedOutline(.2f, new(-.75f, 1.7f), new(.75f, 1.7f), new(.75f, 3.2f), new(-.75f, 3.2f));
        mesh.SetPaint(red).AddExtruded(wall, .4f, .08f, gate, window.At(-4.9f, 0), window.At(4.9f, 0));
        // Boards, and a white trim around the gate and the windows.
        mesh.SetPaint(red.Mix(Palette.Night, .12f));
        for (int i = 0; i < 13; i++)
            if (MathF.Abs(i - 6) > 3.4f) mesh.AddBox(i - 6, Eaves / 2, -.21f, new(.05f, Eaves - .3f, .04f), .01f, steps: 1);
        mesh.SetPaint(cream);
        mesh.ForBothSides(Gate + .12f, x => mesh.AddBox(x, 1.85f, -.25f, new(.3f, 3.7f, .2f), .08f));
        mesh.AddBox(0, 4.5f, -.25f, new(5.4f, .3f, .2f), .08f);
        mesh.ForBothSides(4.9f, x =>
        {
            mesh.AddBox(x, 1.6f, -.28f, new(1.8f, .22f, .3f), .08f);
            mesh.AddBox(x, 3.3f, -.25f, new(1.7f, .2f, .2f), .08f);
            mesh.AddBox(x, 2.45f, -.1f, new(.14f, 1.6f, .12f), .04f, steps: 1);
        });
        // Roof.
        mesh.SetPaint(new Colour(0x5E6C98));
        foreach (int side in stackalloc[] { -1, 1 })
            using (mesh.PushTransform(new Vector3(side * Half / 2, (Eaves + Ridge) / 2 + .12f, 1.2f), roll: -side * 20.6f))
                mesh.AddBox(new(7.2f, .34f, 3.6f), .14f);
        // Warm interior, with a workbench and tools on the wall.
        mesh.SetPaint(new Colour(0xF2B878).WithGlow(.15f)).AddBox(0, 2.2f, 2.6f, new(2 * Half - .4f, 4.6f, .2f), .02f, steps: 1);
        mesh.SetPaint(new Colour(0xC8A488)).AddBox(0, .03f, 1.3f, new(2 * Half - .4f, .06f, 2.6f), .01f, steps: 1);
        mesh.SetPaint(wood).AddBox(1.7f, 1.25f, 2.1f, new(2.6f, .2f, .9f), .06f);
        mesh.ForBothSides(1.1f, x => mesh.AddBox(1.7f + x, .6f, 2.1f, new(.2f, 1.2f, .7f), .05f, steps: 1));
        mesh.SetPaint(Palette.Ocean).AddBox(1.5f, 1.6f, 2.1f, new(.9f, .5f, .5f), .1f);
        mesh.SetPaint(Palette.Honey).AddBox(1.5f, 1.95f, 2.1f, new(.5f, .12f, .12f), .05f, steps: 1);
        using (mesh.PushTransform(-1.9f, 1.5f, 2)) AddTyres(mesh);
        foreach (var (x, colour) in new[] { (.6f, Palette.Poppy), (1.4f, Palette.Honey), (2.2f, Palette.Leaf), (2.9f, Palette.Ocean) })
        {
            mesh.SetPaint(colour).AddBox(x, 3.1f, 2.45f, new(.16f, .9f, .1f), .05f, steps: 1);
            mesh.SetPaint(CarBodyShapes.Steel).AddSphere(new(x, 3.62f, 2.42f), new Vector3(.2f, .16f, .08f), detail: 4);
        }
        using (mesh.PushTransform(Sign.Add(z: .3f))) mesh.SetPaint(cream).AddUprightDisc(1.1f, .16f);
    }, CollisionShape.Box(new(12.8f, 5.2f, 1), new(0, 2.6f, .4f)));

    /// <summary>Wheel above the gate, which rotates around the y axis.</summary>
    public static readonly Toy SignWheel = CreateProp("Sign", static mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, roll: 90)) mesh.AddWheel(.86f, .42f, Palette.Honey);
        // Coloured spokes make the rotation visible.
        mesh.SetPaint(Palette.Poppy);
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(new Vector3(0, .24f, 0), yaw: i * 60)) mesh.AddBox(new(1, .08f, .12f), .03f, steps: 1);
    });

    static void AddTyres(MeshBuilder mesh)
    {
        foreach (var (x, y, rim) in new[] { (-.75f, -.6f, Palette.Milk), (.75f, -.6f, Palette.Honey), (0, .7f, Palette.Poppy) })
            using (mesh.PushTransform(new Vector3(x, y, 0), yaw: 90)) mesh.AddWheel(.72f, .5f, rim);
    }

    /// <summary>Bunting from the roof of the workshop to both sides of the screen.</summary>
    public static readonly Toy Bunting = CreateProp("Bunting", static mesh =>
    {
        const int Flags = 11;
        mesh.ForBothSides(1, side =>
        {
            Vector3 GetPoint(float progress) =>
                new(side * 17 * progress, 7.9f + 4.4f * progress * progress - 2.2f * MathF.Sin(MathF.PI * progress), -.5f);
            mesh.SetPaint(cream).AddTube(.05f, 6, [.. Enumerable.Range(0, 13).Select(i => GetPoint(i / 12f))]);
            for (int i = 0; i < Flags; i++)
            {
                var position = GetPoint((i + .6f) / Flags);
                mesh.SetPaint(new[] { Palette.Poppy, Palette.Honey, Palette.Leaf, Palette.Sky }[i % 4]);
                using (mesh.PushTransform(position))
                    mesh.AddExtruded(mesh.RoundedOutline(.05f, new(-.4f, 0), new(0, -.95f), new(.4f, 0)), .06f, .02f);
            }
        });
    });

    /// <summary>Stack of spare tyres.</summary>
    public static readonly Toy TyreStack = new()
    {
        Name = "Tyres",
        Model = Model.Create(static mesh =>
        {
            for (int i = 0; i < 3; i++)
                using (mesh.PushTransform(new Vector3(.08f * (i % 2 * 2 - 1), .3f + .56f * i, 0), roll: 90))
                    mesh.AddWheel(.85f - .05f * i, .56f, i == 1 ? Palette.Honey : Palette.Milk);
        }),
        CollisionShapes = [CollisionShape.Box(new(1.8f, 1.8f, 1.8f), new(0, .9f, 0))],
    };

    /// <summary>Position of the seat in the <see cref="Tree"/>.</summary>
    public static readonly Vector3 TreeSeat = new(.1f, 3.55f, -1.2f);

    // Model of the tree's crown. There are also leaves behind the seat, because a smooth hollow would look like a shell.
    static readonly Model crown =
        ShapeMesher.Build(Sdf.SphereCluster(1, .5f,
        [.. Sdf.PointsOnSphere(13).Select(static direction => direction * new Vector3(1.75f, 1.5f, 1.3f))])
            .UnionWith(.4f, Sdf.Ellipsoid(1.9f, 1.7f, 1.5f)).Subtract(1.2f, Sdf.Box(1.35f, 1.5f, 1.3f, .9f).At(.1f, -.1f, -1.85f))
            .UnionWith(.15f,
                Sdf.SphereCluster(.55f, .12f,
                [.. Sdf.PointsOnSphere(16).Select(static direction => new Vector3(1.5f * direction.X, 1.5f * direction.Y, -.25f))]))
            .At(0, 5, 0),
        new Colour(0x6DBB5A).WithGloss(.1f),
        [new(Sdf.Box(1.45f, 1.6f, 1.4f, .95f).At(.1f, 4.9f, -1.75f), new Colour(0x5CAA54).WithGloss(.1f))]);

    /// <summary>Tree with a swing in a hollow of its crown.</summary>
    public static readonly Toy Tree = new()
    {
        Name = "Climbing tree",
        Model = Model.Create(static mesh =>
        {
            mesh.AddModel(crown);
            mesh.SetPaint(wood).AddTube(10, static t => .62f - .25f * MathF.Sin(MathF.PI * MathF.Min(t * .8f, 1)),
                new(0, -.1f, .2f), new(.05f, 1.4f, .15f), new(-.05f, 2.8f, .1f), new(0, 4, .1f));
            mesh.SetPaint(Palette.Honey).AddBox(.1f, 3.45f, -1.1f, new(2.3f, .2f, 1.5f), .07f);
            mesh.SetPaint(cream);
            mesh.ForBothSides(.9f, x => mesh.AddTube(.05f, 6, new(x + .1f, 3.5f, -1.6f), new(x * .95f + .1f, 6.5f, 0)));
            mesh.SetPaint(Palette.Poppy);
            Vector3[] cherries =
                [new(-1.9f, 5.7f, -.9f), new(1.85f, 6, -.9f), new(-1.5f, 3.9f, -.9f), new(2.2f, 4.5f, -.8f), new(.2f, 7.1f, -1)];
            foreach (var position in cherries) mesh.AddSphere(position, .24f, detail: 5);
        }),
        CollisionShapes = [CollisionShape.Sphere(2.4f, new(0, 5, .6f)), CollisionShape.Box(new(1, 3, 1), new(0, 1.5f, .2f))],
    };

    static Toy CreateProp(string name, Action<MeshBuilder> draw, params CollisionShape[] solids) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = solids };
}
