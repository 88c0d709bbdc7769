using static Toybox.AnimatorState;
using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Mobbi.FireRescue;

/// <summary>
/// 3D model of the fire truck. The open cab keeps the driver visible, and the side facing the camera has a hose reel and a map.
/// </summary>
static class FireTruckModel
{
    /// <summary>X position of the front of the fire truck, in toy units.</summary>
    public const float FrontX = 4.9f;

    /// <summary>X position of the rear of the fire truck, in toy units.</summary>
    public const float BackX = -4.6f;

    /// <summary>Width of the fire truck, in toy units.</summary>
    public const float Width = 4.1f;

    const float UndersideY = 1;
    const float BedTopY = 3.9f;
    const float RoofY = 4.85f;
    const float CabBackX = 1.35f;
    const float CabFrontX = FrontX - .5f;
    const float BonnetY = 2.75f;
    const float WindowSillY = 2.45f;
    const float WheelRadius = 1.12f;
    const float HalfWidth = Width / 2;

    static readonly float[] axles = [-2.7f, 3.05f];
    static readonly Colour red = new(0xE23A2E);
    static readonly Colour trim = Palette.Milk;
    static readonly Colour steel = new(0xC4CCDC);
    static readonly Colour dark = new(0x333A60);

    static readonly AnimatorController controller = new("Fire engine",
        new AnimatorLayer("All", While("isRunning", RideClips.Chugging), Else(RideClips.Still))) { Bools = ["isRunning"] };

    /// <summary>Position of the map display on the side of the fire truck.</summary>
    public static readonly Vector3 MapPosition = new(.05f, 2.75f, HalfWidth + .12f);

    public static readonly Vector2 MapSize = new(2.05f, 1.65f);

    /// <summary>Positions of the two blue lights on the roof of the fire truck's cab.</summary>
    public static readonly Vector3[] BlueLightPositions = [new(2.1f, RoofY + .3f, -.95f), new(2.1f, RoofY + .3f, .95f)];

    public static readonly Toy Toy = CreateEngine();

    static Toy CreateEngine()
    {
        var engine = CreateVehicleRig(Draw);
        engine.AddAxles(HalfWidth - .25f, WheelRadius, thickness: .8f, Palette.Honey, axles[1], axles[0]);
        return new()
        {
            Name = "Fire engine", RiggedModel = engine, Controller = controller,
            Sockets = [CreateSeatSocket(2.75f, height: 1.6f, name: "Driver's seat")],
        };
    }

    static void Draw(MeshBuilder mesh)
    {
        DrawBed(mesh);
        DrawCab(mesh);
        DrawLadder(mesh);
        DrawReel(mesh);
        foreach (var position in BlueLightPositions) mesh.AddBeacon(position.X, position.Y - .08f, position.Z, Palette.Ocean, size: .31f);
    }

    static void DrawBed(MeshBuilder mesh)
    {
        var body = mesh.CreateBodyOutline(cornerRadius: .45f, UndersideY, archRadius: 1.35f, [axles[0]],
            new(BackX, BedTopY), new(CabBackX + .1f, BedTopY));
        mesh.SetPaint(red).AddExtruded(body, Width, edgeRadius: .3f);
        var stripe = mesh.RoundedOutline(.12f, new(BackX + .3f, 3.55f), new(CabBackX, 3.55f),
            new(CabBackX, 3.78f), new(BackX + .3f, 3.78f));
        mesh.SetPaint(trim).AddSidePanels(Width + .08f, thickness: .12f, edgeRadius: .05f, stripe);
        mesh.SetPaint(steel)
            .AddStandingBox((BackX + CabBackX) / 2, BedTopY - .05f, 0, new(CabBackX - BackX - .5f, .2f, Width - .3f), edgeRadius: .09f);
        mesh.SetPaint(dark).AddStandingBox(.2f, UndersideY - .25f, 0, new(8.4f, .4f, Width - 1.2f), edgeRadius: .12f);
        mesh.AddTailLamps(BackX - .02f, 1.7f, sideOffset: 1.5f);
    }

    static void DrawCab(MeshBuilder mesh)
    {
        DrawCabSides(mesh);
        DrawBonnet(mesh);
        DrawCabBack(mesh);
        DrawRoof(mesh);
        DrawCabFloor(mesh);
        mesh.AddSeat(2.7f, 1.6f, Palette.Ocean, width: 1.6f, backrestHeight: 1.1f);
        mesh.AddTiltedSteeringWheel(3.75f, 2.65f);
        mesh.AddFrontEnd(FrontX + .08f, height: 1.95f, HalfWidth - .72f, trim, bumperHeight: 1.15f, lampSize: .46f);
        DrawBell(mesh);
    }

    static void DrawCabSides(MeshBuilder mesh)
    {
        const float WindowTop = RoofY - .4f - .05f;
        const float WindowBack = CabBackX + .42f;
        var window = mesh.RoundedOutline(.4f,
            new(WindowBack, WindowSillY), new(CabFrontX - .08f, WindowSillY), new(CabFrontX - .5f, WindowTop), new(WindowBack, WindowTop));
        var side = mesh.CreateBodyOutline(cornerRadius: .5f, UndersideY, archRadius: 1.4f, [axles[1]],
            new(CabBackX, RoofY), new(CabFrontX - .15f, RoofY), new(FrontX, BonnetY));
        mesh.SetPaint(red).AddSidePanels(Width, thickness: .26f, edgeRadius: .11f, side, window);
    }

    static void DrawBonnet(MeshBuilder mesh)
    {
        const float BonnetBack = FrontX - .55f;
        const float BonnetFront = FrontX + .04f;
        mesh.SetPaint(red).AddSideProfile(Width - .1f, cornerRadius: .4f, edgeRadius: .22f,
            new(BonnetBack, UndersideY), new(BonnetFront, UndersideY), new(BonnetFront, BonnetY), new(BonnetBack, BonnetY));
    }

    static void DrawCabBack(MeshBuilder mesh) => mesh.SetPaint(red)
        .AddStandingBox(CabBackX + .12f, UndersideY, 0, new(.24f, RoofY - UndersideY - .1f, Width - .3f), edgeRadius: .1f);

    static void DrawCabFloor(MeshBuilder mesh) => mesh.SetPaint(dark)
        .AddStandingBox(2.9f, UndersideY, 0, new(3, .3f, Width - .5f), edgeRadius: .1f);

    static void DrawRoof(MeshBuilder mesh)
    {
        const float Bottom = RoofY - .22f;
        const float Top = RoofY + .24f;
        mesh.SetPaint(trim).AddSideProfile(Width + .16f, cornerRadius: .3f, edgeRadius: .2f,
            new(CabBackX - .12f, Bottom), new(CabFrontX - .02f, Bottom), new(CabFrontX - .25f, Top), new(CabBackX - .12f, Top));
    }

    static void DrawBell(MeshBuilder mesh)
    {
        var profile = mesh.CreateSmoothProfile(new(0, .62f), new(.2f, .55f), new(.27f, .2f), new(.42f, 0), new(.3f, .02f));
        mesh.SetPaint(Palette.Honey).AddRevolved(new(FrontX - .05f, 2.85f, 0), segments: 18, profile);
    }

    static void DrawLadder(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(-1.4f, BedTopY + .55f, 0), roll: 2);
        mesh.SetPaint(Palette.Honey);
        mesh.ForBothSides(.75f, z => mesh.AddBox(0, 0, z, new(6.8f, .34f, .2f), edgeRadius: .09f));
        for (int i = 0; i < 9; i++) mesh.AddBox(-3 + .75f * i, 0, 0, new(.16f, .16f, 1.5f), edgeRadius: .06f, steps: 1);
        mesh.SetPaint(dark);
        foreach (float x in stackalloc[] { -2.2f, 1.4f }) mesh.AddBox(x, -.3f, 0, new(.3f, .5f, 1.7f), edgeRadius: .08f, steps: 1);
    }

    static void DrawReel(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(-2.55f, 2.85f, HalfWidth + .02f), pitch: 90);
        mesh.SetPaint(steel).AddRevolved(segments: 26, edgeRadius: .05f, new(0, 0), new(.72f, 0), new(.72f, .08f), new(0, .08f));
        mesh.SetPaint(Palette.Honey);
        foreach (float radius in stackalloc[] { .3f, .46f, .62f })
        {
            var ring = Angle.Directions(18).Select(direction => new Vector3(direction.X * radius, .12f, direction.Y * radius));
            mesh.AddTube(radius: .1f, segments: 6, [.. ring, new(radius, .12f, 0)]);
        }
        mesh.SetPaint(red)
            .AddRevolved(new(0, .08f, 0), segments: 14, edgeRadius: .04f, new(0, 0), new(.17f, 0), new(.17f, .16f), new(0, .16f));
    }
}
