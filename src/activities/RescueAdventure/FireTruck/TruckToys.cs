using static Toybox.AnimatorState;
using static Toybox.Curves;
using static Toybox.Toys.Vehicles.Bodywork;

namespace Mobbi.RescueAdventure;

/// <summary>The engine and what belongs to it, in the units of toys.</summary>
static class TruckToys
{
    /// <summary>Of the engine: its ends, its deck and its roof, and half its width.</summary>
    public const float Front = 6.3f, Back = -6.6f, Deck = 3.05f, Roof = 5.9f, Flank = 2.1f;

    /// <summary>The top of the box behind the cab, from which one sprays over that.</summary>
    public const float Perch = 4.65f, PerchAt = -.1f;

    public const float WheelRadius = 1.3f, BackWheel = -4.1f, FrontWheel = 4;

    /// <summary>Where the driver sits, ahead of the middle and above the road.</summary>
    public const float DriverAhead = 3.75f, DriverHigh = 2;

    /// <summary>The ladder turns about its foot, far behind on the deck.</summary>
    public const float LadderFoot = -5.9f, LadderLong = 10.2f;

    const float Low = 1.05f, CabBack = 1.7f, Sill = 3.1f;

    static readonly Colour red = new(0xE4352B), trim = Palette.Milk, steel = new(0xC6CEDE), dark = new(0x2F3764);

    static readonly AnimatorController moves = ThingMoves.Doing(RideClips.Parked).With("Fire engine on the road",
        On("brake", Clip.Once("Braking", .9f,
            static (pose, t) => pose.Turn(Joint.Body, x: 3.2f * Keys(t, 0, 0, .14f, 1, .3f, .6f, .55f, -.35f, .9f, 0)))),
        On("slowDown", Clip.Once("RollingOut", .8f, static (pose, t) => pose.Turn(Joint.Body, x: 2 * Keys(t, 0, 0, .25f, 1, .8f, 0)))),
        On("siren", Clip.Once("DartingAhead", 1,
            static (pose, t) => pose.Turn(Joint.Body, x: -3.4f * Keys(t, 0, 0, .16f, 1, .5f, .6f, .75f, -.2f, 1, 0)))),
        On("bounce", Clip.Once("Bouncing", .7f, static (pose, t) =>
        {
            pose.Move(Joint.Body, y: .3f * Arc(t, .05f, .4f) - .12f * Settle(t - .42f, 3, 8));
            pose.Turn(Joint.Body, x: -3 * Arc(t, 0, .3f) + 3 * Arc(t, .25f, .6f));
        })),
        While("currentSpeed > .05", RideClips.Chugging));

    public static readonly Toy Truck = Furnished();

    public static readonly Model Ladder = Model.Of(static b =>
    {
        b.In(((Paint)Palette.Honey).Shine(.5f));
        b.Both(.55f, z => b.Box(LadderLong / 2, 0, z, new(LadderLong, .34f, .22f), .09f));
        for (float x = .7f; x < LadderLong; x += .82f) b.Box(x, 0, 0, new(.18f, .18f, 1.1f), .07f, 1);
        b.In(red).Box(LadderLong, 0, 0, new(.35f, .6f, 1.5f), .12f);
        b.In(dark).Ball(Vector3.Zero, .42f, 6);
    });

    /// <summary>A bar with two blue lights, for the roof.</summary>
    public static readonly Model Siren = Model.Of(static b =>
    {
        b.In(dark).Block(0, 0, 0, new(1, .22f, 2.6f), .08f);
        b.Beacon(0, .18f, -.85f, Palette.Ocean, .42f);
        b.Beacon(0, .18f, .85f, Palette.Ocean, .42f);
    });

    /// <summary>Shines ahead along x.</summary>
    public static readonly Model Beam = Model.Of(static b =>
    {
        using var _ = b.At(Vector3.Zero, roll: -90);
        b.In(new Colour(0xFFF2B8).Unlit()).Revolve(20, .02f, new(0, 0), new(.3f, 0), new(1.5f, 4.6f), new(0, 4.6f));
    });

    /// <summary>A gate of chequered cloth between two poles, so wide and so high.</summary>
    public static Model Gate(float wide, float high) => Model.Of(b =>
    {
        b.In(((Paint)red).Shine(.4f)).Both(wide / 2, x =>
        {
            b.Tube(.2f, 12, new(x, 0, 0), new(x, high + .5f, 0));
            b.Ball(new(x, high + .75f, 0), .42f, 6);
        });
        const float Field = .8f;
        int count = (int)(wide / Field);
        float each = wide / count;
        for (int row = 0; row < 2; row++)
            for (int i = 0; i < count; i++)
                b.In((i + row) % 2 == 0 ? Palette.Milk : dark)
                    .Box((i + .5f) * each - wide / 2, high - .4f - row * Field, 0, new(each, Field, .16f), .02f, 1);
    });

    /// <summary>Lies in the road, so long.</summary>
    public static Model Dashes(float wide) => Model.Of(b =>
    {
        b.In(Palette.Milk.Mix(Palette.Straw, .3f));
        for (float x = -wide / 2; x < wide / 2; x += 4) b.Box(x + 1, .02f, 0, new(2, .04f, .34f), .015f, 1);
    });

    static Toy Furnished()
    {
        var engine = Vehicle(Draw);
        engine.AddAxles(Flank - .2f, WheelRadius, .85f, Palette.Honey, FrontWheel, BackWheel);
        return new() { Name = "Fire engine", Puppet = engine, Controller = moves, CollisionShapes = [] };
    }

    static void Draw(MeshBuilder b)
    {
        const float Wide = 2 * Flank;
        b.In(red.Shine(.7f))
            .Extrude(b.Arched(.3f, Low, WheelRadius + .2f, [BackWheel], new(Back, Deck), new(CabBack + .1f, Deck)), Wide, .25f);
        b.In(steel).Block((Back + CabBack) / 2, Deck - .06f, 0, new(CabBack - Back - .2f, .14f, Wide - .2f), .05f);
        b.In(trim).Sides(Wide + .08f, .12f, .05f,
            b.Closed(.1f, new(Back + .2f, 2.55f), new(CabBack, 2.55f), new(CabBack, 2.78f), new(Back + .2f, 2.78f)));
        for (int i = 0; i < 2; i++)
        {
            // Lockers with roller shutters.
            float from = -2.3f + 2 * i;
            b.In(steel).Sides(Wide + .1f, .12f, .05f,
                b.Closed(.1f, new(from, 1.3f), new(from + 1.75f, 1.3f), new(from + 1.75f, 2.35f), new(from, 2.35f)));
            b.In(steel.Mix(dark, .25f));
            for (int line = 0; line < 3; line++)
                b.Both(Flank + .08f, z => b.Box(from + .88f, 1.58f + line * .26f, z, new(1.5f, .05f, .04f), .02f, 1));
        }
        b.In(((Paint)Palette.Honey).Shine(.5f)).Block(PerchAt, Deck, .35f, new(2.9f, Perch - Deck, 2.5f), .16f);
        b.In(steel).Block(PerchAt, Perch - .08f, .35f, new(3.05f, .14f, 2.65f), .05f);
        // A low rail, over which one sees who stands there.
        b.In(((Paint)trim).Shine(.5f)).Both(Flank - .12f, z =>
        {
            b.Tube(.09f, 8, new(Back + .2f, Deck + .75f, z), new(CabBack - .1f, Deck + .75f, z));
            foreach (float x in stackalloc[] { Back + .2f, -4.4f, -2.3f, -.2f, CabBack - .2f })
                b.Tube(.08f, 7, new(x, Deck, z), new(x, Deck + .75f, z));
        });
        b.TailLamps(Back - .02f, 1.8f, 1.5f);
        DrawCab(b, Wide);
    }

    static void DrawCab(MeshBuilder b, float wide)
    {
        const float Nose = Front - .35f, Top = Roof - .35f;
        var window = b.Closed(.4f, new(CabBack + .5f, Sill), new(Nose - .25f, Sill), new(Nose - .75f, Top - .1f),
            new(CabBack + .5f, Top - .1f));
        b.In(((Paint)red).Shine(.7f)).Sides(wide, .26f, .11f,
            b.Arched(.5f, Low, WheelRadius + .2f, [FrontWheel], new(CabBack, Roof), new(Nose - .45f, Roof), new(Front, Sill - .1f)),
            window);
        b.Slab(wide - .1f, .4f, .22f, new(Front - .6f, Low), new(Front + .04f, Low), new(Front + .04f, Sill - .1f),
            new(Front - .6f, Sill - .1f));
        b.In(red).Block(CabBack + .12f, Low, 0, new(.24f, Roof - Low - .1f, wide - .3f), .1f);
        b.In(((Paint)trim).Shine(.6f)).Slab(wide + .16f, .3f, .2f, new(CabBack - .12f, Roof - .15f), new(Nose - .15f, Roof - .15f),
            new(Nose - .5f, Roof + .28f),
            new(CabBack - .12f, Roof + .28f));
        b.In(dark).Block((CabBack + Front) / 2, Low, 0, new(Front - CabBack - .8f, .3f, wide - .5f), .1f);
        b.Seat(DriverAhead, DriverHigh, Palette.Ocean, 1.6f, 1.1f);
        b.SteeringWheel(DriverAhead + 1.05f, DriverHigh + 1.05f);
        b.In(Palette.Honey).Signs(3.9f, 2.72f, wide + .02f,
            static b => b.Extrude(Outline.Circle(default, .3f, b.Steps(20, 10)), .2f, .06f));
        b.Face(Front + .06f, 2.05f, Flank - .7f, trim, low: 1.2f, size: .46f);
    }
}
