namespace Mobbi.ConstructionSite;

/// <summary>3D models of the red crane, the wrecking ball and the quay, in world units.</summary>
static class WreckModels
{
    public const float MastHeight = 4.2f;
    public const float JibLength = 3;
    public const float BallRadius = .85f;

    /// <summary>Width of each warehouse bay, which has its own gable, in units.</summary>
    const float BayWidth = 2.6f;

    public static Model House { get; } = MachineBody.Create(Palette.Poppy, hasRoof: false);

    public static Model Mast { get; } = MachineModels.CreateBoom(MastHeight - .3f, Palette.Poppy);

    /// <summary>3D model of the crane's jib, with a counterweight behind its pivot.</summary>
    public static Model Jib { get; } = Model.Create(mesh =>
    {
        const float CounterArmLength = 1;
        mesh.AddModel(MachineModels.CreateBoom(JibLength, Palette.Poppy));
        mesh.SetPaint(Palette.Poppy).AddBox(0, 0, -CounterArmLength / 2, new(.2f, .26f, CounterArmLength), edgeRadius: .07f);
        mesh.SetPaint(Palette.Milk).AddBox(0, -.08f, -CounterArmLength - .1f, new(.6f, .7f, .6f), edgeRadius: .12f);
    });

    /// <summary>3D model of the lid of the crane's cabin, extending from its hinge along -z.</summary>
    public static Model Lid { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Honey).AddBox(0, .05f, -.62f, new(1.3f, .16f, 1.4f), edgeRadius: .07f);
        DrawLidHandle(mesh);
    });

    /// <summary>3D model of the wrecking ball, with a belt and a ring for the rope.</summary>
    public static Model Ball { get; } = Model.Create(mesh =>
    {
        const float RopeRingHeight = BallRadius + .08f;
        mesh.SetPaint(new Colour(0x2E3566)).AddSphere(default, BallRadius, detail: 12);
        mesh.SetPaint(Palette.Honey).AddFlatRing(BallRadius - .02f, thickness: .07f, segments: 32);
        using (mesh.PushTransform(0, RopeRingHeight, 0)) mesh.SetPaint(SiteModels.Steel).AddUprightRing(radius: .14f, thickness: .05f);
    });

    public static Model Bollard { get; } = Model.Create(mesh => mesh.SetPaint(SiteModels.Rubber).AddRevolved(segments: 16, edgeRadius: .05f,
        new(0, 0), new(.2f, 0), new(.16f, .35f), new(.27f, .4f), new(.25f, .55f), new(0, .58f)));

    public static Model Kerb { get; } =
        Model.Create(mesh => mesh.SetPaint(new Colour(0xD8B8C8)).AddStandingBox(new(44, .16f, .5f), edgeRadius: .06f));

    /// <summary>Creates the model of a warehouse with three gables and loading doors.</summary>
    public static Model CreateWarehouse(Colour colour) => Model.Create(mesh =>
    {
        for (int i = -1; i <= 1; i++)
        {
            using var bay = mesh.PushTransform(i * BayWidth, 0, 0);
            bool isMiddle = i == 0;
            var walls = colour.Mix(Palette.Milk, .1f * (i + 1));
            DrawBay(mesh, walls, door: colour.Mix(Palette.Night, .22f), wallHeight: isMiddle ? 2.7f : 3.2f);
        }
    });

    static void DrawLidHandle(MeshBuilder mesh)
    {
        const float Z = -1.15f;
        const float FootHeight = .1f;
        const float GripHeight = .26f;
        mesh.SetPaint(Palette.Milk).AddTube(radius: .045f, segments: 8, new(-.25f, FootHeight, Z), new(-.2f, GripHeight, Z),
            new(.2f, GripHeight, Z), new(.25f, FootHeight, Z));
    }

    /// <summary>Adds one bay of the warehouse, with a loading door and a round window below its gable.</summary>
    static void DrawBay(MeshBuilder mesh, Colour walls, Colour door, float wallHeight)
    {
        const float HalfWidth = BayWidth / 2;
        const float GableHeight = 1.1f;
        const float Depth = 2.4f;
        const float FrontZ = -Depth / 2;
        var front = mesh.RoundedOutline(.1f, new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, wallHeight),
            new(0, wallHeight + GableHeight), new(-HalfWidth, wallHeight));
        mesh.SetPaint(walls).AddExtruded(front, Depth, edgeRadius: .06f);
        mesh.SetPaint(door).AddStandingBox(0, 0, FrontZ, new(1.3f, 1.5f, .1f), edgeRadius: .04f, steps: 1);
        using var window = mesh.PushTransform(0, wallHeight - .3f, FrontZ);
        mesh.SetPaint(new Colour(0xFFD8A0)).AddUprightDisc(radius: .3f, thickness: .05f, edgeRadius: .02f, segments: 16);
    }
}
