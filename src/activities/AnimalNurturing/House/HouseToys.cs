namespace Mobbi.AnimalNurturing;

/// <summary>Models of the pet's house and its furniture. Their fronts face the viewer.</summary>
static class HouseToys
{
    /// <summary>Height of the mattress on which the pet sits, in units.</summary>
    public const float MattressHeight = 1.5f;

    /// <summary>Height of the bathroom platform on which the tub and the toilet stand, in units.</summary>
    public const float PlatformHeight = .55f;

    /// <summary>Height of the shower head above the bathroom platform, in units.</summary>
    public const float ShowerHeight = 5.9f;

    const float DoorWidth = 2.8f;

    /// <summary>Size of a picture brick without its pegs, in units.</summary>
    public static readonly Vector3 BrickSize = new(1.9f, 1.7f, 1);

    static readonly Colour wood = new(0xD9A066);
    static readonly Colour enamel = new(0xF4F8FA);
    static readonly Colour snow = new(0xF0F2F5);
    static readonly Colour steel = new(0xB8C8D4);

    /// <summary>Model of a brick with two pegs, and with flat areas for pictures on its front and back.</summary>
    public static readonly Model PictureBrick = Model.Create(DrawPictureBrick);

    public static readonly Toy ShowerHead = new() { Name = "Shower head", Model = Model.Create(DrawShowerHead) };

    /// <summary>Model of the shower: a pole with a shower head.</summary>
    public static readonly Model ShowerPole = Model.Create(DrawShowerPole);

    /// <summary>Model of an oval tub full of foam.</summary>
    public static readonly Model Tub = Model.Create(static mesh =>
    {
        using (mesh.PushScale(1.18f, 1, .86f)) DrawTubWithWater(mesh);
        DrawFoam(mesh);
        DrawTubFeet(mesh);
    });

    /// <summary>Model of a wide bed with a round headboard.</summary>
    public static readonly Model Bed = Model.Create(static mesh =>
    {
        DrawBedstead(mesh);
        mesh.SetPaint(snow).AddStandingBox(0, .75f, 0, new(5.4f, .75f, 3.1f), edgeRadius: .28f);
        DrawBlanket(mesh);
        DrawPillows(mesh);
    });

    /// <summary>Model of the bathroom platform on which the tub and the toilet stand.</summary>
    public static readonly Model Step = Model.Create(DrawStep);

    public static readonly Model DoorLeaf = Model.Create(DrawDoorLeaf);

    public static readonly Model Plinth = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted.WithGloss(.3f))
            .AddRevolved(segments: 48, edgeRadius: .12f, new(0, 0), new(1.95f, 0), new(1.8f, .9f), new(0, .9f));
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(segments: 48, edgeRadius: .05f, new(0, .8f), new(1.62f, .8f), new(1.62f, .98f), new(0, .98f));
    });

    /// <summary>Model of the house's front door with a porch.</summary>
    public static readonly Model Porch = Model.Create(static mesh =>
    {
        DrawArchedDoor(mesh);
        DrawDoorHandles(mesh);
    });

    /// <summary>Model of a slanting sunbeam.</summary>
    public static readonly Model Sunbeam = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xFFF0B0).Unlit());
        using (mesh.PushTransform(Vector3.Zero, roll: 34)) mesh.AddBox(new(1.1f, 12, .02f), edgeRadius: .005f);
    });

    static void DrawPictureBrick(MeshBuilder mesh)
    {
        const float PegOffset = .48f;
        const float PictureOffset = .49f;
        mesh.SetPaint(Paint.Tinted.WithGloss(.5f));
        mesh.AddStandingBox(0, 0, 0, BrickSize, edgeRadius: .14f);
        mesh.ForBothSides(PegOffset, x => DrawPeg(mesh, new(x, BrickSize.Y - .02f, 0)));
        mesh.SetPaint(Palette.Milk);
        mesh.ForBothSides(PictureOffset, z => mesh.AddStandingBox(0, .13f, z, new(1.62f, 1.44f, .06f), edgeRadius: .02f));
    }

    static void DrawPeg(MeshBuilder mesh, Vector3 position) =>
        mesh.AddRevolved(position, segments: 22, edgeRadius: .05f, new(0, 0), new(.3f, 0), new(.3f, .2f), new(0, .2f));

    static void DrawShowerHead(MeshBuilder mesh)
    {
        (float X, float Y)[] drops = [(-.46f, .72f), (0, .62f), (.46f, .72f), (-.25f, .24f), (.25f, .24f)];
        mesh.SetPaint(steel.WithGloss(.8f)).AddTube(radius: .09f, segments: 10, new(.05f, 1.9f, .2f), new(0, 1.75f, 0), new(0, 1.42f, 0));
        mesh.SetPaint(Palette.Honey.WithGloss(.6f)).AddRevolved(new(0, 1.05f, 0), segments: 30, edgeRadius: .06f, new(0, 0), new(.72f, 0),
            new(.66f, .18f), new(.2f, .42f), new(0, .42f));
        mesh.SetPaint(new Colour(0x4FB4EE).WithGloss(.7f));
        foreach (var (x, y) in drops) DrawWaterDrop(mesh, x, y);
    }

    static void DrawWaterDrop(MeshBuilder mesh, float x, float y)
    {
        mesh.AddSphere(new(x, y, 0), radius: .12f, detail: 6);
        mesh.AddTube(7, static t => .11f * (1 - t), new(x, y, 0), new(x, y + .28f, 0));
    }

    static void DrawShowerPole(MeshBuilder mesh)
    {
        const float PoleZ = .9f;
        mesh.SetPaint(steel.WithGloss(.8f));
        mesh.AddTube(radius: .1f, segments: 12,
        [
            new(0, 0, PoleZ),
            new(0, ShowerHeight + .1f, PoleZ),
            new(0, ShowerHeight + .6f, .6f),
            new(0, ShowerHeight + .6f, 0),
            new(0, ShowerHeight + .3f, 0),
        ]);
        mesh.SetPaint(Palette.Honey.WithGloss(.6f));
        mesh.AddRevolved(new(0, ShowerHeight, 0), segments: 30, edgeRadius: .06f, new(0, 0), new(.72f, 0), new(.66f, .14f),
            new(.2f, .34f), new(0, .34f));
    }

    static void DrawTubWithWater(MeshBuilder mesh)
    {
        mesh.SetPaint(enamel.WithGloss(.7f));
        mesh.AddRevolved(segments: 44, edgeRadius: .12f,
        [
            new(0, 0), new(1.35f, 0), new(1.72f, 1.35f), new(1.86f, 1.4f),
            new(1.86f, 1.56f), new(1.52f, 1.56f), new(1.46f, 1.2f), new(0, 1.2f),
        ]);
        mesh.SetPaint(new Colour(0x8FDCF0).WithGloss(.8f));
        mesh.AddRevolved(new(0, 1.18f, 0), segments: 36, edgeRadius: .02f, new(0, 0), new(1.45f, 0), new(1.45f, .1f), new(0, .1f));
    }

    static void DrawFoam(MeshBuilder mesh)
    {
        const float FoamHeight = 1.34f;
        (float X, float Z, float Radius)[] bubbles =
        [
            (-1.4f, -.3f, .34f), (-1, -.8f, .3f), (-.4f, -1, .36f), (.3f, -1, .3f),
            (.9f, -.85f, .37f), (1.4f, -.3f, .32f), (-1.3f, .4f, .36f), (1.3f, .4f, .35f),
        ];
        mesh.SetPaint(snow);
        foreach (var (x, z, radius) in bubbles) mesh.AddSphere(new(x, FoamHeight, z), radius, detail: 6);
    }

    static void DrawTubFeet(MeshBuilder mesh)
    {
        Vector3 footRadii = new(.26f, .2f, .26f);
        mesh.SetPaint(Palette.Honey.WithGloss(.5f));
        mesh.ForBothSides(1.1f, x => mesh.AddSphere(new(x, .08f, -.7f), footRadii, detail: 6));
    }

    static void DrawBedstead(MeshBuilder mesh)
    {
        mesh.SetPaint(wood.WithGloss(.3f));
        using (mesh.PushTransform(0, 0, 1.5f)) mesh.AddExtruded(CreateHeadboard(mesh), thickness: .34f, edgeRadius: .1f);
        mesh.ForBothSides(2.75f, x => mesh.AddStandingBox(x, 0, -1.5f, new(.5f, 1.25f, .5f), edgeRadius: .14f));
        mesh.AddStandingBox(0, .25f, 0, new(5.7f, .6f, 3.2f), edgeRadius: .12f);
    }

    static Outline CreateHeadboard(MeshBuilder mesh)
    {
        const float HalfWidth = 3;
        var arch = Angle.DirectionsBetween(180, 0, steps: 18)
            .Select(static direction => new Vector2(direction.X * HalfWidth, 2.6f + direction.Y * 2));
        return mesh.RoundedOutline(.05f, [new(-HalfWidth, 0), .. arch, new(HalfWidth, 0)]);
    }

    static void DrawBlanket(MeshBuilder mesh)
    {
        const int ButtonCount = 5;
        Vector3 buttonRadii = new(.2f, .2f, .05f);
        mesh.SetPaint(new Colour(0x7FC6EC).WithGloss(.1f)).AddStandingBox(0, .7f, -.85f, new(5.66f, .88f, 1.7f), edgeRadius: .3f);
        mesh.SetPaint(Palette.Honey);
        for (int i = 0; i < ButtonCount; i++) mesh.AddSphere(new(-2.1f + 1.05f * i, 1.1f, -1.68f), buttonRadii, detail: 5);
    }

    static void DrawPillows(MeshBuilder mesh)
    {
        Vector3 pillowRadii = new(1, .62f, .36f);
        mesh.SetPaint(new Colour(0xF7C6D8).WithGloss(.1f));
        mesh.ForBothSides(1.5f, x => mesh.AddSphere(new(x, 1.85f, 1.02f), pillowRadii, detail: 9));
    }

    static void DrawStep(MeshBuilder mesh)
    {
        const float Width = 15;
        const float EdgeHeight = .16f;
        mesh.SetPaint(new Colour(0xDDF3F2).WithGloss(.4f));
        mesh.AddStandingBox(0, 0, 0, new(Width, PlatformHeight, 4.4f), edgeRadius: .1f);
        mesh.SetPaint(new Colour(0x7FD0D0).WithGloss(.4f));
        mesh.AddStandingBox(0, PlatformHeight - EdgeHeight, -2.2f, new(Width, EdgeHeight, .14f), edgeRadius: .04f);
    }

    /// <summary>Adds one leaf of the kitchen door, with its hinge at the origin.</summary>
    static void DrawDoorLeaf(MeshBuilder mesh)
    {
        const float CentreX = DoorWidth / 2;
        mesh.SetPaint(new Colour(0xE2574A).WithGloss(.35f)).AddStandingBox(CentreX, 0, 0, new(DoorWidth, 5.4f, .26f), edgeRadius: .08f);
        mesh.SetPaint(new Colour(0xF08A6E).WithGloss(.35f));
        mesh.AddStandingBox(CentreX, .5f, -.1f, new(2, 1.7f, .16f), edgeRadius: .06f);
        mesh.AddStandingBox(CentreX, 2.7f, -.1f, new(2, 2.1f, .16f), edgeRadius: .06f);
        mesh.SetPaint(Palette.Honey.WithGloss(.8f)).AddSphere(new(2.45f, 2.45f, -.28f), radius: .17f, detail: 8);
    }

    static void DrawArchedDoor(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xFFF8E6).WithGloss(.3f));
        mesh.AddExtruded(CreateArch(mesh, halfWidth: 2.9f), thickness: .5f, edgeRadius: .1f);
        mesh.SetPaint(new Colour(0xF3E0B4).WithGloss(.3f));
        using (mesh.PushTransform(0, 0, -.2f)) mesh.AddExtruded(CreateArch(mesh, halfWidth: 2.3f), thickness: .4f, edgeRadius: .1f);
        // Gap between the two leaves of the door.
        mesh.SetPaint(new Colour(0xE0C484).WithGloss(.3f)).AddStandingBox(0, 0, -.45f, new(.1f, 7.8f, .08f), edgeRadius: .02f);
    }

    static void DrawDoorHandles(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.8f));
        mesh.ForBothSides(.42f, x => mesh.AddSphere(new(x, 3.1f, -.6f), radius: .2f, detail: 8));
    }

    static Outline CreateArch(MeshBuilder mesh, float halfWidth)
    {
        var arch = Angle.DirectionsBetween(180, 0, steps: 20).Select(direction => direction * halfWidth + new Vector2(0, 5.6f));
        return mesh.RoundedOutline(.05f, [new(-halfWidth, 0), .. arch, new(halfWidth, 0)]);
    }
}
