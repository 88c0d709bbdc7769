using static Toybox.AnimatorState;
using static Toybox.Curves;
using static Toybox.Toys.Vehicles.Bodywork;

namespace Mobbi.RescueAdventure;

/// <summary>Models of the fire engine and its parts, in toy units.</summary>
static class TruckToys
{
    /// <summary>X coordinate of the fire engine's front.</summary>
    public const float FrontX = 6.3f;

    /// <summary>X coordinate of the fire engine's back.</summary>
    public const float BackX = -6.6f;

    /// <summary>Height of the deck on which the fireman Corvane stands.</summary>
    public const float DeckHeight = 3.05f;

    /// <summary>Height of the roof.</summary>
    public const float RoofHeight = 5.9f;

    public const float HalfWidth = 2.1f;

    /// <summary>Height of the box behind the cab, on which the fireman Durrin stands.</summary>
    public const float PerchHeight = 4.65f;

    /// <summary>X coordinate of the box behind the cab.</summary>
    public const float PerchX = -.1f;

    public const float WheelRadius = 1.3f;

    /// <summary>X coordinate of the rear axle.</summary>
    public const float BackWheelX = -4.1f;

    /// <summary>X coordinate of the front axle.</summary>
    public const float FrontWheelX = 4;

    /// <summary>X coordinate of the driver's seat.</summary>
    public const float DriverX = 3.75f;

    /// <summary>Height of the driver's seat.</summary>
    public const float DriverHeight = 2;

    /// <summary>X coordinate of the ladder's pivot.</summary>
    public const float LadderPivotX = -5.9f;

    public const float LadderLength = 10.2f;

    /// <summary>Height of the base of the fire engine's body.</summary>
    const float BodyBaseHeight = 1.05f;
    const float CabBack = 1.7f;
    const float Sill = 3.1f;

    static readonly Colour red = new(0xE4352B);
    static readonly Colour trim = Palette.Milk;
    static readonly Colour steel = new(0xC6CEDE);
    static readonly Colour dark = new(0x2F3764);

    static readonly AnimatorController controller = ObjectControllers.GetLoopController(RideClips.Parked).With("Fire engine on the road",
        WhenTriggered("brake", Clip.Once("Braking", .9f,
            static (pose, t) => pose.Rotate(Joint.Body, x: 3.2f * InterpolateKeys(t, 0, 0, .14f, 1, .3f, .6f, .55f, -.35f, .9f, 0)))),
        WhenTriggered("slowDown",
        Clip.Once("RollingOut", .8f, static (pose, t) => pose.Rotate(Joint.Body, x: 2 * InterpolateKeys(t, 0, 0, .25f, 1, .8f, 0)))),
        WhenTriggered("siren", Clip.Once("DartingAhead", 1,
            static (pose, t) => pose.Rotate(Joint.Body, x: -3.4f * InterpolateKeys(t, 0, 0, .16f, 1, .5f, .6f, .75f, -.2f, 1, 0)))),
        WhenTriggered("bounce", Clip.Once("Bouncing", .7f, static (pose, t) =>
        {
            pose.Move(Joint.Body, y: .3f * Arc(t, .05f, .4f) - .12f * DampedOscillation(t - .42f, beats: 3, calm: 8));
            pose.Rotate(Joint.Body, x: -3 * Arc(t, 0, .3f) + 3 * Arc(t, .25f, .6f));
        })),
        While("currentSpeed > .05", RideClips.Chugging));

    public static readonly Toy Truck = BuildTruck();

    public static readonly Model Ladder = Model.Create(static mesh =>
    {
        mesh.SetPaint(((Paint)Palette.Honey).WithGloss(.5f));
        mesh.ForBothSides(.55f, z => mesh.AddBox(LadderLength / 2, 0, z, new(LadderLength, .34f, .22f), .09f));
        for (float x = .7f; x < LadderLength; x += .82f) mesh.AddBox(x, 0, 0, new(.18f, .18f, 1.1f), .07f, steps: 1);
        mesh.SetPaint(red).AddBox(LadderLength, 0, 0, new(.35f, .6f, 1.5f), .12f);
        mesh.SetPaint(dark).AddSphere(Vector3.Zero, .42f, detail: 6);
    });

    /// <summary>Model of a bar with two blue lights for the roof of the fire engine.</summary>
    public static readonly Model Siren = Model.Create(static mesh =>
    {
        mesh.SetPaint(dark).AddStandingBox(0, 0, 0, new(1, .22f, 2.6f), .08f);
        mesh.AddBeacon(0, .18f, -.85f, Palette.Ocean, size: .42f);
        mesh.AddBeacon(0, .18f, .85f, Palette.Ocean, size: .42f);
    });

    /// <summary>Model of the light beam of a headlight, along the x axis.</summary>
    public static readonly Model Beam = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, roll: -90);
        mesh.SetPaint(new Colour(0xFFF2B8).Unlit()).AddRevolved(20, .02f, new(0, 0), new(.3f, 0), new(1.5f, 4.6f), new(0, 4.6f));
    });

    /// <summary>Creates the model of a finish gate: two poles with a chequered banner between them.</summary>
    public static Model CreateGate(float width, float height) => Model.Create(mesh =>
    {
        mesh.SetPaint(((Paint)red).WithGloss(.4f)).ForBothSides(width / 2, x =>
        {
            mesh.AddTube(.2f, 12, new(x, 0, 0), new(x, height + .5f, 0));
            mesh.AddSphere(new(x, height + .75f, 0), .42f, detail: 6);
        });
        const float FieldSize = .8f;
        int columnCount = (int)(width / FieldSize);
        float fieldWidth = width / columnCount;
        for (int row = 0; row < 2; row++)
        {
            for (int i = 0; i < columnCount; i++)
            {
                mesh.SetPaint((i + row) % 2 == 0 ? Palette.Milk : dark).AddBox((i + .5f) * fieldWidth - width / 2,
                    height - .4f - row * FieldSize, 0, new(fieldWidth, FieldSize, .16f), .02f, steps: 1);
            }
        }
    });

    /// <summary>Creates the model of a road's dashed centre line.</summary>
    public static Model CreateDashes(float width) => Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Straw, .3f));
        for (float x = -width / 2; x < width / 2; x += 4) mesh.AddBox(x + 1, .02f, 0, new(2, .04f, .34f), .015f, steps: 1);
    });

    static Toy BuildTruck()
    {
        var engine = CreateVehicleRig(Draw);
        engine.AddAxles(HalfWidth - .2f, WheelRadius, .85f, Palette.Honey, FrontWheelX, BackWheelX);
        return new() { Name = "Fire engine", RiggedModel = engine, Controller = controller, CollisionShapes = [] };
    }

    static void Draw(MeshBuilder mesh)
    {
        const float Width = 2 * HalfWidth;
        mesh.SetPaint(red.WithGloss(.7f))
            .AddExtruded(mesh.BodyOutline(.3f, BodyBaseHeight, WheelRadius + .2f, [BackWheelX], new(BackX, DeckHeight),
                new(CabBack + .1f, DeckHeight)),
                Width, .25f);
        mesh.SetPaint(steel).AddStandingBox((BackX + CabBack) / 2, DeckHeight - .06f, 0,
            new(CabBack - BackX - .2f, .14f, Width - .2f), .05f);
        mesh.SetPaint(trim).AddSides(Width + .08f, .12f, .05f,
            mesh.RoundedOutline(.1f, new(BackX + .2f, 2.55f), new(CabBack, 2.55f), new(CabBack, 2.78f), new(BackX + .2f, 2.78f)));
        for (int i = 0; i < 2; i++)
        {
            // Equipment lockers with roller shutters.
            float from = -2.3f + 2 * i;
            mesh.SetPaint(steel).AddSides(Width + .1f, .12f, .05f,
                mesh.RoundedOutline(.1f, new(from, 1.3f), new(from + 1.75f, 1.3f), new(from + 1.75f, 2.35f), new(from, 2.35f)));
            mesh.SetPaint(steel.Mix(dark, .25f));
            for (int line = 0; line < 3; line++)
                mesh.ForBothSides(HalfWidth + .08f,
                    z => mesh.AddBox(from + .88f, 1.58f + line * .26f, z, new(1.5f, .05f, .04f), .02f, steps: 1));
        }
        mesh.SetPaint(((Paint)Palette.Honey).WithGloss(.5f)).AddStandingBox(PerchX, DeckHeight, .35f,
            new(2.9f, PerchHeight - DeckHeight, 2.5f), .16f);
        mesh.SetPaint(steel).AddStandingBox(PerchX, PerchHeight - .08f, .35f, new(3.05f, .14f, 2.65f), .05f);
        // Rail that is so low that the firemen behind it are visible.
        mesh.SetPaint(((Paint)trim).WithGloss(.5f)).ForBothSides(HalfWidth - .12f, z =>
        {
            mesh.AddTube(.09f, 8, new(BackX + .2f, DeckHeight + .75f, z), new(CabBack - .1f, DeckHeight + .75f, z));
            foreach (float x in stackalloc[] { BackX + .2f, -4.4f, -2.3f, -.2f, CabBack - .2f })
                mesh.AddTube(.08f, 7, new(x, DeckHeight, z), new(x, DeckHeight + .75f, z));
        });
        mesh.AddTailLamps(BackX - .02f, 1.8f, 1.5f);
        DrawCab(mesh, Width);
    }

    static void DrawCab(MeshBuilder mesh, float width)
    {
        const float Nose = FrontX - .35f;
        const float Top = RoofHeight - .35f;
        var window = mesh.RoundedOutline(.4f, new(CabBack + .5f, Sill), new(Nose - .25f, Sill), new(Nose - .75f, Top - .1f),
            new(CabBack + .5f, Top - .1f));
        mesh.SetPaint(((Paint)red).WithGloss(.7f)).AddSides(width, .26f, .11f,
            mesh.BodyOutline(.5f, BodyBaseHeight, WheelRadius + .2f, [FrontWheelX], new(CabBack, RoofHeight), new(Nose - .45f, RoofHeight),
            new(FrontX, Sill - .1f)),
            window);
        mesh.AddSlab(width - .1f, .4f, .22f, new(FrontX - .6f, BodyBaseHeight), new(FrontX + .04f, BodyBaseHeight),
            new(FrontX + .04f, Sill - .1f), new(FrontX - .6f, Sill - .1f));
        mesh.SetPaint(red).AddStandingBox(CabBack + .12f, BodyBaseHeight, 0,
            new(.24f, RoofHeight - BodyBaseHeight - .1f, width - .3f), .1f);
        mesh.SetPaint(((Paint)trim).WithGloss(.6f)).AddSlab(width + .16f, .3f, .2f, new(CabBack - .12f, RoofHeight - .15f),
            new(Nose - .15f, RoofHeight - .15f), new(Nose - .5f, RoofHeight + .28f), new(CabBack - .12f, RoofHeight + .28f));
        mesh.SetPaint(dark).AddStandingBox((CabBack + FrontX) / 2, BodyBaseHeight, 0, new(FrontX - CabBack - .8f, .3f, width - .5f), .1f);
        mesh.AddSeat(DriverX, DriverHeight, Palette.Ocean, width: 1.6f, back: 1.1f);
        mesh.AddTiltedSteeringWheel(DriverX + 1.05f, DriverHeight + 1.05f);
        mesh.SetPaint(Palette.Honey).AddSigns(3.9f, 2.72f, width + .02f,
            static mesh => mesh.AddExtruded(Outline.Circle(default, .3f, mesh.GetStepCount(20, min: 10)), .2f, .06f));
        mesh.AddFront(FrontX + .06f, 2.05f, HalfWidth - .7f, trim, low: 1.2f, size: .46f);
    }
}
