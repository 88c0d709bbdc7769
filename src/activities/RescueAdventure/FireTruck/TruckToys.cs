using static Toybox.AnimatorState;
using static Toybox.Curves;
using static Toybox.Toys.Vehicles.Bodywork;

namespace Mobbi.RescueAdventure;

/// <summary>Models of the fire engine and its parts, in toy units.</summary>
static class TruckToys
{
    /// <summary>X coordinate of the fire engine's front.</summary>
    public const float FrontX = 6.3f;

    /// <summary>X coordinate of the fire engine's rear end.</summary>
    public const float BackX = -6.6f;

    /// <summary>Height of the fire engine's deck, on which the fireman Corvane stands, in toy units.</summary>
    public const float DeckHeight = 3.05f;

    /// <summary>Height of the fire engine's cab roof, in toy units.</summary>
    public const float RoofHeight = 5.9f;

    public const float HalfWidth = 2.1f;

    /// <summary>Height of the box behind the fire engine's cab, on which the fireman Durrin stands, in toy units.</summary>
    public const float PerchHeight = 4.65f;

    /// <summary>X coordinate of the box behind the fire engine's cab.</summary>
    public const float PerchX = -.1f;

    public const float WheelRadius = 1.3f;

    /// <summary>X coordinate of the fire engine's rear axle.</summary>
    public const float BackWheelX = -4.1f;

    /// <summary>X coordinate of the fire engine's front axle.</summary>
    public const float FrontWheelX = 4;

    /// <summary>X coordinate of the seat of the fire engine's driver.</summary>
    public const float DriverX = 3.75f;

    /// <summary>Height of the driver's seat in the fire engine, in toy units.</summary>
    public const float DriverHeight = 2;

    /// <summary>X coordinate of the pivot of the fire engine's ladder.</summary>
    public const float LadderPivotX = -5.9f;

    public const float LadderLength = 10.2f;

    /// <summary>Height of the base of the fire engine's body, in toy units.</summary>
    const float BodyBaseHeight = 1.05f;

    /// <summary>X coordinate of the back wall of the fire engine's cab.</summary>
    const float CabBack = 1.7f;

    /// <summary>X coordinate of the front of the fire engine's cab at the height of the roof.</summary>
    const float NoseX = FrontX - .35f;

    /// <summary>Height of the lower edge of the windows of the fire engine's cab, in toy units.</summary>
    const float SillHeight = 3.1f;

    /// <summary>Height of the front of the fire engine's cab below the windscreen, in toy units.</summary>
    const float NoseTop = SillHeight - .1f;

    const float Width = 2 * HalfWidth;
    const float WheelArchRadius = WheelRadius + .2f;

    static readonly Colour red = new(0xE4352B);
    static readonly Colour trim = Palette.Milk;
    static readonly Colour steel = new(0xC6CEDE);
    static readonly Colour dark = new(0x2F3764);

    static readonly Clip braking = Nod("Braking", seconds: .9f, degrees: 3.2f, (0, 0), (.14f, 1), (.3f, .6f), (.55f, -.35f), (.9f, 0));
    static readonly Clip rollingOut = Nod("RollingOut", seconds: .8f, degrees: 2, (0, 0), (.25f, 1), (.8f, 0));
    static readonly Clip dartingAhead =
        Nod("DartingAhead", seconds: 1, degrees: -3.4f, (0, 0), (.16f, 1), (.5f, .6f), (.75f, -.2f), (1, 0));

    static readonly Clip bouncing = Clip.Once("Bouncing", seconds: .7f, static (pose, t) =>
    {
        pose.Move(Joint.Body, y: .3f * Arc(t, .05f, .4f) - .12f * DampedOscillation(t - .42f, frequency: 3, damping: 8));
        pose.Rotate(Joint.Body, x: -3 * Arc(t, 0, .3f) + 3 * Arc(t, .25f, .6f));
    });

    static readonly AnimatorController controller = ObjectControllers.GetLoopController(RideClips.Still).With("Fire engine on the road",
        WhenTriggered("brake", braking),
        WhenTriggered("slowDown", rollingOut),
        WhenTriggered("siren", dartingAhead),
        WhenTriggered("bounce", bouncing),
        While("currentSpeed > .05", RideClips.Chugging));

    public static readonly Toy Truck = BuildTruck();

    public static readonly Model Ladder = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.5f));
        mesh.ForBothSides(.55f, z => mesh.AddBox(LadderLength / 2, 0, z, new(LadderLength, .34f, .22f), edgeRadius: .09f));
        for (float rungX = .7f; rungX < LadderLength; rungX += .82f)
            mesh.AddBox(rungX, 0, 0, new(.18f, .18f, 1.1f), edgeRadius: .07f, steps: 1);
        mesh.SetPaint(red).AddBox(LadderLength, 0, 0, new(.35f, .6f, 1.5f), edgeRadius: .12f);
        mesh.SetPaint(dark).AddSphere(Vector3.Zero, radius: .42f, detail: 6);
    });

    /// <summary>Model of the fire engine's light bar, with two blue lights.</summary>
    public static readonly Model Siren = Model.Create(static mesh =>
    {
        mesh.SetPaint(dark).AddStandingBox(0, 0, 0, new(1, .22f, 2.6f), edgeRadius: .08f);
        mesh.AddBeacon(0, .18f, -.85f, Palette.Ocean, size: .42f);
        mesh.AddBeacon(0, .18f, .85f, Palette.Ocean, size: .42f);
    });

    /// <summary>Model of the light beam of a headlight, along the x axis.</summary>
    public static readonly Model Beam = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, roll: -90);
        mesh.SetPaint(new Colour(0xFFF2B8).Unlit())
            .AddRevolved(segments: 20, edgeRadius: .02f, new(0, 0), new(.3f, 0), new(1.5f, 4.6f), new(0, 4.6f));
    });

    /// <summary>Creates the model of a finish gate: two poles with a chequered banner between them.</summary>
    public static Model CreateGate(float width, float height) => Model.Create(mesh =>
    {
        DrawPoles(mesh, width, height);
        DrawChequeredBanner(mesh, width, height - .4f);
    });

    /// <summary>Creates the model of a road's dashed centre line.</summary>
    public static Model CreateDashes(float width) => Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Straw, .3f));
        for (float x = -width / 2; x < width / 2; x += 4) mesh.AddBox(x + 1, .02f, 0, new(2, .04f, .34f), edgeRadius: .015f, steps: 1);
    });

    /// <summary>Creates an animation clip in which the body of the fire engine rocks forwards and back on its springs.</summary>
    /// <param name="degrees">Maximum rotation forwards. Negative if the front rises instead.</param>
    /// <param name="keys">Times in seconds, each with the rotation at that time as a fraction of the maximum.</param>
    static Clip Nod(string name, float seconds, float degrees, params (float Seconds, float Amount)[] keys) =>
        Clip.Once(name, seconds, (pose, t) => pose.Rotate(Joint.Body, x: degrees * InterpolateKeys(t, keys)));

    static Toy BuildTruck()
    {
        var engine = CreateVehicleRig(DrawTruck);
        engine.AddAxles(HalfWidth - .2f, WheelRadius, thickness: .85f, Palette.Honey, FrontWheelX, BackWheelX);
        return new() { Name = "Fire engine", RiggedModel = engine, Controller = controller, CollisionShapes = [] };
    }

    static void DrawPoles(MeshBuilder mesh, float distance, float height) =>
        mesh.SetPaint(red.WithGloss(.4f)).ForBothSides(distance / 2, x =>
        {
            mesh.AddTube(radius: .2f, segments: 12, new(x, 0, 0), new(x, height + .5f, 0));
            mesh.AddSphere(new(x, height + .75f, 0), radius: .42f, detail: 6);
        });

    /// <summary>Adds the finish gate's banner to the mesh: two rows of alternating light and dark fields.</summary>
    /// <param name="topRowY">Height of the centre of the upper row.</param>
    static void DrawChequeredBanner(MeshBuilder mesh, float width, float topRowY)
    {
        const float FieldSize = .8f;
        int columnCount = (int)(width / FieldSize);
        float fieldWidth = width / columnCount;
        for (int row = 0; row < 2; row++)
        {
            for (int column = 0; column < columnCount; column++)
            {
                float x = (column + .5f) * fieldWidth - width / 2;
                float y = topRowY - row * FieldSize;
                bool isLight = (column + row) % 2 == 0;
                mesh.SetPaint(isLight ? Palette.Milk : dark).AddBox(x, y, 0, new(fieldWidth, FieldSize, .16f), edgeRadius: .02f, steps: 1);
            }
        }
    }

    static void DrawTruck(MeshBuilder mesh)
    {
        DrawRearBody(mesh);
        for (int i = 0; i < 2; i++) DrawLocker(mesh, -2.3f + 2 * i);
        DrawPerch(mesh);
        DrawRails(mesh);
        mesh.AddTailLamps(BackX - .02f, 1.8f, sideOffset: 1.5f);
        DrawCabShell(mesh);
        DrawCabInterior(mesh);
        DrawCabDetails(mesh);
    }

    /// <summary>Adds the fire engine's red body behind the cab, with the deck on top and a stripe on both sides, to the mesh.</summary>
    static void DrawRearBody(MeshBuilder mesh)
    {
        const float StripeBottom = 2.55f;
        const float StripeTop = 2.78f;
        const float StripeBack = BackX + .2f;
        var body = mesh.CreateBodyOutline(.3f, BodyBaseHeight, WheelArchRadius, [BackWheelX], new(BackX, DeckHeight),
            new(CabBack + .1f, DeckHeight));
        mesh.SetPaint(red.WithGloss(.7f)).AddExtruded(body, Width, edgeRadius: .25f);

        Vector3 deckSize = new(CabBack - BackX - .2f, .14f, Width - .2f);
        mesh.SetPaint(steel).AddStandingBox((BackX + CabBack) / 2, DeckHeight - .06f, 0, deckSize, edgeRadius: .05f);

        var stripe = mesh.RoundedOutline(.1f, new(StripeBack, StripeBottom), new(CabBack, StripeBottom), new(CabBack, StripeTop),
            new(StripeBack, StripeTop));
        mesh.SetPaint(trim).AddSidePanels(Width + .08f, thickness: .12f, edgeRadius: .05f, stripe);
    }

    /// <summary>Adds an equipment locker with a roller shutter on both sides of the fire engine to the mesh.</summary>
    static void DrawLocker(MeshBuilder mesh, float back)
    {
        const float Bottom = 1.3f;
        const float Top = 2.35f;
        float front = back + 1.75f;
        var shutter = mesh.RoundedOutline(.1f, new(back, Bottom), new(front, Bottom), new(front, Top), new(back, Top));
        mesh.SetPaint(steel).AddSidePanels(Width + .1f, thickness: .12f, edgeRadius: .05f, shutter);
        mesh.SetPaint(steel.Mix(dark, .25f));
        for (int groove = 0; groove < 3; groove++)
        {
            float y = 1.58f + groove * .26f;
            mesh.ForBothSides(HalfWidth + .08f, z => mesh.AddBox(back + .88f, y, z, new(1.5f, .05f, .04f), edgeRadius: .02f, steps: 1));
        }
    }

    /// <summary>Adds the box behind the fire engine's cab, on which the fireman Durrin stands, to the mesh.</summary>
    static void DrawPerch(MeshBuilder mesh)
    {
        const float Z = .35f;
        Vector3 size = new(2.9f, PerchHeight - DeckHeight, 2.5f);
        mesh.SetPaint(Palette.Honey.WithGloss(.5f)).AddStandingBox(PerchX, DeckHeight, Z, size, edgeRadius: .16f);
        mesh.SetPaint(steel).AddStandingBox(PerchX, PerchHeight - .08f, Z, new(3.05f, .14f, 2.65f), edgeRadius: .05f);
    }

    /// <summary>Adds the rails of the fire engine's deck to the mesh. They are so low that the firemen behind them are visible.</summary>
    static void DrawRails(MeshBuilder mesh) => mesh.SetPaint(trim.WithGloss(.5f)).ForBothSides(HalfWidth - .12f, z =>
    {
        const float RailHeight = DeckHeight + .75f;
        mesh.AddTube(radius: .09f, segments: 8, new(BackX + .2f, RailHeight, z), new(CabBack - .1f, RailHeight, z));
        foreach (float x in stackalloc[] { BackX + .2f, -4.4f, -2.3f, -.2f, CabBack - .2f })
            mesh.AddTube(radius: .08f, segments: 7, new(x, DeckHeight, z), new(x, RailHeight, z));
    });

    /// <summary>Adds the sides of the fire engine's cab with their windows to the mesh, and its front, back and roof.</summary>
    static void DrawCabShell(MeshBuilder mesh)
    {
        DrawCabSides(mesh);
        DrawNose(mesh);
        DrawCabBackWall(mesh);
        DrawCabRoof(mesh);
    }

    static void DrawCabSides(MeshBuilder mesh)
    {
        const float WindowBackX = CabBack + .5f;
        const float WindowTop = RoofHeight - .35f - .1f;
        var window = mesh.RoundedOutline(.4f, new(WindowBackX, SillHeight), new(NoseX - .25f, SillHeight), new(NoseX - .75f, WindowTop),
            new(WindowBackX, WindowTop));
        var side = mesh.CreateBodyOutline(.5f, BodyBaseHeight, WheelArchRadius, [FrontWheelX], new(CabBack, RoofHeight),
            new(NoseX - .45f, RoofHeight), new(FrontX, NoseTop));
        mesh.SetPaint(red.WithGloss(.7f)).AddSidePanels(Width, thickness: .26f, edgeRadius: .11f, side, window);
    }

    /// <summary>Adds the front of the fire engine's cab below the windscreen to the mesh.</summary>
    static void DrawNose(MeshBuilder mesh)
    {
        const float NoseBackX = FrontX - .6f;
        const float NoseFrontX = FrontX + .04f;
        mesh.SetPaint(red.WithGloss(.7f)).AddSideProfile(Width - .1f, cornerRadius: .4f, edgeRadius: .22f,
            new(NoseBackX, BodyBaseHeight), new(NoseFrontX, BodyBaseHeight), new(NoseFrontX, NoseTop), new(NoseBackX, NoseTop));
    }

    static void DrawCabBackWall(MeshBuilder mesh)
    {
        Vector3 size = new(.24f, RoofHeight - BodyBaseHeight - .1f, Width - .3f);
        mesh.SetPaint(red).AddStandingBox(CabBack + .12f, BodyBaseHeight, 0, size, edgeRadius: .1f);
    }

    static void DrawCabRoof(MeshBuilder mesh)
    {
        const float BackX = CabBack - .12f;
        const float Bottom = RoofHeight - .15f;
        const float Top = RoofHeight + .28f;
        mesh.SetPaint(trim.WithGloss(.6f)).AddSideProfile(Width + .16f, cornerRadius: .3f, edgeRadius: .2f, new(BackX, Bottom),
            new(NoseX - .15f, Bottom), new(NoseX - .5f, Top), new(BackX, Top));
    }

    static void DrawCabInterior(MeshBuilder mesh)
    {
        Vector3 floorSize = new(FrontX - CabBack - .8f, .3f, Width - .5f);
        mesh.SetPaint(dark).AddStandingBox((CabBack + FrontX) / 2, BodyBaseHeight, 0, floorSize, edgeRadius: .1f);
        mesh.AddSeat(DriverX, DriverHeight, Palette.Ocean, width: 1.6f, backrestHeight: 1.1f);
        mesh.AddTiltedSteeringWheel(DriverX + 1.05f, DriverHeight + 1.05f);
    }

    /// <summary>Adds the round signs on the doors of the fire engine's cab to the mesh, and the headlights.</summary>
    static void DrawCabDetails(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey).DrawOnBothSides(3.9f, 2.72f, Width + .02f, static mesh =>
            mesh.AddExtruded(Outline.Circle(default, radius: .3f, mesh.GetStepCount(20, min: 10)), thickness: .2f, edgeRadius: .06f));
        mesh.AddFrontEnd(FrontX + .06f, height: 2.05f, HalfWidth - .7f, trim, bumperHeight: 1.2f, lampSize: .46f);
    }
}
