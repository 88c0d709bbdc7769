using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals;

/// <summary>Body plans of animals of the savannah, the jungle and other hot regions.</summary>
static class SavannahAnimals
{
    static readonly Colour cream = AnimalColours.Cream;
    static readonly Colour ink = AnimalColours.Ink;
    static readonly Colour snow = AnimalColours.Snow;
    static readonly Colour tan = AnimalColours.Tan;
    static readonly Colour rose = AnimalColours.Rose;
    static readonly Colour monkeySkin = new(0xF0C493);
    static readonly Colour gorillaSkin = new(0x9E94A6);
    static readonly Colour giraffeBrown = new(0x8A5636);
    static readonly Colour ostrichSkin = new(0xEBC4A4);
    static readonly Colour kangarooFur = new(0xC98A54);
    static readonly Colour jaguarSpots = new(0x7A4A2E);
    static readonly Colour ridgeGreen = new(0x3F8A3C);

    static readonly Shape trunk = Sdf.CapsuleChain(radius: .34f, endRadius: .2f, new(0, -.24f, .96f),
        new(0, -.72f, 1.26f), new(0, -1.1f, 1.4f), new(0, -1.24f, 1.66f), new(0, -1.08f, 1.88f));
    static readonly Shape giraffeHorns = Sdf.SmoothUnion(.06f,
        Sdf.Capsule(new(.32f, .8f, -.08f), new(.42f, 1.34f, -.14f), radius: .12f, endRadius: .1f),
        Sdf.Sphere(.19f).At(.42f, 1.38f, -.14f)).Mirrored();

    static readonly Quadruped bigCat = new()
    {
        Body = new(.58f, .56f, .8f),
        LegLength = .48f,
        LegThickness = .24f,
        Tail = TailShape.Tuft,
        TailTipColour = tan,
        BodyColour = new(0xEDB04E),
        BellyColour = cream,
        Head = new()
        {
            Size = .78f,
            SnoutSize = new(.46f, .33f, .32f),
            SnoutDrop = .32f,
            MuzzleColour = cream,
            NoseColour = new(0x5A3428),
            Ear = Ear.Small with { Direction = new(.7f, .92f, .02f) },
            EarSize = 1.3f,
        },
    };

    static readonly Shape lionMane = AnimalParts.CreateLionMane(petals: 13, radius: 1.06f, petalRadius: .38f);

    internal static readonly Quadruped Lion = bigCat with { Extras = [new(Joint.Head, lionMane, tan.WithGloss(.3f))] };

    static readonly Quadruped lioness = bigCat with { Head = bigCat.Head with { Ear = Ear.Round, EarSize = .8f } };

    static readonly Shape tigerFaceStripes = Sdf.SmoothUnion(0,
        Sdf.Box(.07f, .2f, 1, cornerRadius: .05f).At(0, .92f, .3f),
        Sdf.Box(.07f, .16f, 1, cornerRadius: .05f).At(.24f, .9f, .3f).Mirrored(),
        Sdf.Box(.3f, .05f, .34f, cornerRadius: .04f).At(1.02f, -.06f, .3f).Mirrored(),
        Sdf.Box(.3f, .05f, .34f, cornerRadius: .04f).At(1.02f, -.3f, .3f).Mirrored());
    static readonly Shape whiteCheeks = Sdf.Sphere(.4f).At(.56f, -.44f, .66f).Mirrored();

    internal static readonly Quadruped Tiger = bigCat with
    {
        Tail = TailShape.Slim,
        TailTipColour = ink,
        BodyColour = new(0xEE8A30),
        BellyColour = snow,
        FootColour = snow,
        Pattern = [new(Patterns.Stripes(spacing: .36f, fraction: .32f), ink)],
        Head = bigCat.Head with
        {
            MuzzleColour = snow,
            NoseColour = new(0xC8606E),
            Ear = Ear.Round,
            EarSize = .85f,
            Pattern = [new(tigerFaceStripes, ink), new(whiteCheeks, snow)],
        },
    };

    static readonly Shape foreheadSpots = Patterns.Dots(new(.2f, .9f, .34f, .1f), new(.46f, .8f, .3f, .09f), new(.3f, .96f, 0, .1f))
        .Mirrored();

    internal static readonly Quadruped Jaguar = bigCat with
    {
        Body = new(.52f, .5f, .76f),
        LegLength = .44f,
        LegThickness = .21f,
        Tail = TailShape.Slim,
        TailTipColour = ink,
        BodyColour = new(0xF0BC58),
        BellyColour = cream,
        Pattern = [new(AnimalParts.CreateSpeckles(spacing: .27f, radius: .078f), jaguarSpots)],
        Head = bigCat.Head with { Size = .72f, Ear = Ear.Round, EarSize = .78f, Pattern = [new(foreheadSpots, jaguarSpots)] },
    };

    static readonly ExtraPart elephantTusks = AnimalParts.CreateHorns(cream, baseRadius: .13f, tipRadius: .05f,
        new(.42f, -.4f, .78f), new(.54f, -.66f, 1.06f), new(.52f, -.66f, 1.38f));

    internal static readonly Quadruped Elephant = new()
    {
        Proportions = AdultOfSize(1.12f),
        Body = new(.98f, .92f, 1.14f),
        LegLength = .66f,
        LegThickness = .38f,
        NeckLength = .06f,
        NeckAngle = 60,
        Tail = TailShape.Tuft,
        TailTipColour = new(0x55677C),
        BodyColour = AnimalColours.Grey,
        FootColour = new(0xD9DEE4),
        Head = new()
        {
            Size = 1.06f,
            SnoutSize = new(.36f, .32f, .3f),
            HasChin = false,
            ExtraShape = trunk,
            CheekColour = new(0xE8A0B0),
            Nose = Nose.None,
            SmileWidth = 0,
            EyeSize = .16f,
            EyeDirection = new(.6f, .06f, .86f),
            Ear = Ear.Fan,
            InnerEarColour = new(0xE0AAB8),
        },
        Extras = [elephantTusks],
    };

    static readonly ExtraPart mammothTusks = AnimalParts.CreateHorns(cream, baseRadius: .15f, tipRadius: .06f,
        new(.44f, -.4f, .8f), new(.7f, -.86f, 1.1f), new(.7f, -.98f, 1.56f), new(.46f, -.7f, 1.92f), new(.3f, -.36f, 1.98f));
    static readonly Shape headFur = AnimalParts.CreateWool(new(.66f, .52f, .66f), 9, .38f).At(0, .86f, -.06f);
    static readonly Shape backFur = AnimalParts.CreateWool(new(1.08f, .5f, 1.2f), 26, .4f).At(0, .56f, 0);

    internal static readonly Quadruped Mammoth = Elephant with
    {
        TailTipColour = new(0x5A3826),
        BodyColour = new(0x8A5A3C),
        FootColour = new(0xD8B48C),
        Head = Elephant.Head with { EarSize = .62f, InnerEarColour = new(0xD89A80) },
        Extras = [mammothTusks, new(Joint.Head, headFur, new Colour(0x6E4630)), new(Joint.Body, backFur, new Colour(0x6E4630))],
    };

    internal static readonly Quadruped Rhino = new()
    {
        Body = new(.84f, .8f, 1.06f),
        LegLength = .42f,
        LegThickness = .31f,
        NeckLength = .04f,
        NeckAngle = 62,
        Tail = TailShape.Tuft,
        TailTipColour = new(0x6E7680),
        BodyColour = new(0x9AA2AC),
        FootColour = new(0x6E7680),
        Head = new()
        {
            Size = .82f,
            SkullSize = new(1, .9f, 1),
            SnoutSize = new(.58f, .46f, .66f),
            SnoutDrop = .34f,
            Nose = Nose.Holes,
            NoseColour = new(0x6A727C),
            EyeDirection = new(.72f, .14f, .74f),
            Ear = Ear.Pointed,
            EarSize = .62f,
        },
        Extras = [new(Joint.Head, DrawRhinoHorns)],
    };

    static void DrawRhinoHorns(MeshBuilder mesh)
    {
        mesh.Paint = cream;
        mesh.AddTaperedTube(startRadius: .27f, endRadius: .06f, segments: 10, new(0, -.06f, 1.2f), new(0, .3f, 1.42f), new(0, .72f, 1.42f));
        mesh.AddTaperedTube(startRadius: .19f, endRadius: .06f, segments: 9, new(0, .18f, .92f), new(0, .52f, 1.02f));
    }

    static readonly Shape hippoTeeth = Sdf.Box(.11f, .13f, .09f, cornerRadius: .07f).At(.36f, -.66f, 1.14f).Mirrored();

    internal static readonly Quadruped Hippo = new()
    {
        Body = new(.88f, .8f, 1.02f),
        LegLength = .34f,
        LegThickness = .3f,
        NeckLength = .02f,
        NeckAngle = 64,
        BodyColour = new(0xA892B4),
        BellyColour = new(0xE8C0CC),
        FootColour = new(0x846E94),
        Head = new()
        {
            Size = .8f,
            SkullSize = new(1, .88f, .94f),
            SnoutSize = new(.86f, .58f, .56f),
            SnoutDrop = .4f,
            MuzzleColour = new(0xD0A8C0),
            Nose = Nose.Holes,
            NoseColour = new(0x84608A),
            EyeDirection = new(.54f, .42f, .74f),
            Ear = Ear.Small,
            EarSize = 1,
        },
        Extras = [new(Joint.Head, hippoTeeth, snow)],
    };

    internal static readonly Quadruped Giraffe = new()
    {
        Proportions = AdultOfSize(1.15f),
        Body = new(.6f, .62f, .82f),
        LegLength = 1.2f,
        LegThickness = .22f,
        NeckLength = 1.75f,
        NeckAngle = 14,
        Tail = TailShape.Tuft,
        TailTipColour = giraffeBrown,
        BodyColour = new(0xF5C85E),
        FootColour = giraffeBrown,
        Pattern = [new(Patterns.Patches(size: .56f, .2f), new Colour(0xC07432))],
        Head = new()
        {
            Size = .7f,
            SnoutSize = new(.48f, .38f, .52f),
            SnoutDrop = .34f,
            MuzzleColour = cream,
            Nose = Nose.Holes,
            NoseColour = giraffeBrown,
            Ear = Ear.Leaf,
            EarSize = .95f,
        },
        Extras = [new(Joint.Head, giraffeHorns, giraffeBrown)],
    };

    static readonly Shape neckStripes = p => MathF.Abs(MathF.IEEERemainder(p.Y + .2f * p.Z, .26f)) - .055f;
    static readonly Shape zebraFaceStripes = Sdf.SmoothUnion(0,
        Sdf.Box(.34f, .06f, .4f, cornerRadius: .05f).At(.98f, .3f, .2f).Mirrored(),
        Sdf.Box(.3f, .06f, .4f, cornerRadius: .05f).At(1.02f, .02f, .2f).Mirrored(),
        Sdf.Box(.3f, .06f, .4f, cornerRadius: .05f).At(.98f, -.26f, .2f).Mirrored());

    internal static readonly Quadruped Zebra = FarmAnimals.Horse with
    {
        LegLength = .7f,
        NeckLength = .4f,
        TailTipColour = ink,
        BodyColour = snow,
        FootColour = ink,
        Pattern = [new(Patterns.Stripes(.4f), ink)],
        NeckPattern = [new(neckStripes, ink)],
        Head = FarmAnimals.Horse.Head with { MuzzleColour = ink, NoseColour = new(0x8A8490), Pattern = [new(zebraFaceStripes, ink)] },
        Extras = AnimalParts.CreateMane(ink, neck: .4f),
    };

    static readonly Shape humps = Sdf.SmoothUnion(.2f,
        Sdf.Ellipsoid(.34f, .46f, .34f).At(0, .62f, .28f),
        Sdf.Ellipsoid(.34f, .46f, .34f).At(0, .62f, -.4f));

    internal static readonly Quadruped Camel = new()
    {
        Body = new(.62f, .6f, .9f),
        LegLength = .8f,
        LegThickness = .21f,
        NeckLength = .62f,
        NeckAngle = 30,
        NeckThickness = .5f,
        Tail = TailShape.Tuft,
        TailTipColour = new(0x9A6C3E),
        BodyColour = new(0xDDB070),
        FootColour = new(0xB08450),
        Head = new()
        {
            Size = .62f,
            SnoutSize = new(.56f, .46f, .7f),
            SnoutDrop = .4f,
            ExtraShape = Sdf.Ellipsoid(.36f, .24f, .4f).At(0, .86f, -.06f),
            MuzzleColour = cream,
            Nose = Nose.Holes,
            NoseColour = new(0x9A6C3E),
            EyeSize = .2f,
            Ear = Ear.Leaf,
            EarSize = .62f,
        },
        Extras = [new(Joint.Body, humps, new Colour(0xC99858))],
    };

    internal static readonly Biped Monkey = new()
    {
        Body = new(.46f, .52f, .42f),
        LegLength = .34f,
        LegThickness = .16f,
        ArmLength = .8f,
        ArmThickness = .125f,
        Tail = TailShape.Slim,
        BodyColour = new(0x8A5634),
        BellyColour = monkeySkin,
        FootColour = monkeySkin,
        Head = new()
        {
            Size = .66f,
            SnoutSize = new(.52f, .36f, .26f),
            SnoutDrop = .36f,
            MuzzleColour = monkeySkin,
            Ear = Ear.Round with { Direction = new(1, .06f, -.05f), Lean = new(0, 0, -84) },
            EarSize = .95f,
            InnerEarColour = monkeySkin,
            Pattern = [new(Sdf.Sphere(.44f).At(.36f, .14f, .8f).Mirrored(), monkeySkin.WithGloss(.3f))],
        },
    };

    internal static readonly Biped Gorilla = new()
    {
        Body = new(.82f, .8f, .66f),
        ShoulderTaper = .92f,
        LegLength = .26f,
        LegThickness = .27f,
        ArmLength = 1.02f,
        ArmThickness = .27f,
        BodyColour = new(0x4E4A5A),
        BellyColour = new(0x8E8698),
        FootColour = new(0x6E687A),
        Head = new()
        {
            Size = .74f,
            SnoutSize = new(.6f, .4f, .34f),
            SnoutDrop = .36f,
            ExtraShape = Sdf.Ellipsoid(.5f, .44f, .54f).At(0, .72f, -.16f),
            MuzzleColour = gorillaSkin,
            Nose = Nose.Holes,
            NoseColour = new(0x4A4456),
            Ear = Ear.Round with { Direction = new(1, .04f, -.05f), Lean = new(0, 0, -84) },
            EarSize = .62f,
            InnerEarColour = gorillaSkin,
            Pattern = [new(Sdf.Sphere(.44f).At(.36f, .12f, .82f).Mirrored(), gorillaSkin.WithGloss(.3f))],
        },
    };

    static readonly Shape eyeStripes = Sdf.Ellipsoid(.34f, .17f, .5f).Rotated(z: -24).At(.58f, .02f, .74f).Mirrored();

    internal static readonly Biped Sloth = new()
    {
        Body = new(.5f, .58f, .44f),
        LegLength = .18f,
        LegThickness = .17f,
        ArmLength = .92f,
        ArmThickness = .14f,
        BodyColour = new(0xA88E70),
        BellyColour = new(0xCDB898),
        FootColour = new(0x6E5A46),
        Head = new()
        {
            Size = .62f,
            SnoutSize = new(.42f, .28f, .24f),
            SnoutDrop = .3f,
            ExtraShape = Sdf.Ellipsoid(.4f, .24f, .44f).At(0, .86f, .02f),
            MuzzleColour = cream,
            EyeSize = .17f,
            Pattern = [new(Sdf.Sphere(.9f).At(0, 0, .9f), cream.WithGloss(.3f)), new(eyeStripes, new Colour(0x7A5E4A).WithGloss(.3f))],
        },
    };

    internal static readonly Biped Meerkat = new()
    {
        Body = new(.34f, .62f, .32f),
        ShoulderTaper = .8f,
        LegLength = .18f,
        LegThickness = .13f,
        ArmLength = .44f,
        ArmThickness = .085f,
        Tail = TailShape.Slim,
        TailTipColour = ink,
        BodyColour = new(0xD8AC74),
        BellyColour = cream,
        Head = new()
        {
            Size = .48f,
            SnoutSize = new(.34f, .26f, .44f),
            SnoutDrop = .26f,
            MuzzleColour = cream,
            EyeSize = .2f,
            Ear = Ear.Small with { Direction = new(.88f, .4f, 0) },
            InnerEarColour = ink,
            Pattern = [new(Sdf.Sphere(.3f).At(.52f, .1f, .84f).Mirrored(), new Colour(0x6A4632).WithGloss(.3f))],
        },
    };

    static readonly Shape shoulderBand = Sdf.Box(9, .2f, 9, cornerRadius: .05f).At(0, 1.14f, 0);
    static readonly Shape pandaEyePatches = Sdf.Ellipsoid(.27f, .34f, .5f).Rotated(z: 26).At(.5f, .08f, .82f).Mirrored();

    internal static readonly Biped Panda = WoodlandAnimals.Bear with
    {
        BodyColour = snow,
        BellyColour = null,
        FootColour = ink,
        LimbColour = ink,
        Pattern = [new(shoulderBand, ink)],
        Head = WoodlandAnimals.Bear.Head with
        {
            MuzzleColour = null,
            CheekColour = rose,
            InnerEarColour = ink,
            EarColour = ink,
            Pattern = [new(pandaEyePatches, ink)],
        },
    };

    static readonly Shape koalaNose = Sdf.Ellipsoid(.2f, .3f, .16f).At(0, -.1f, 1.02f);

    internal static readonly Biped Koala = new()
    {
        Body = new(.56f, .58f, .52f),
        LegLength = .16f,
        LegThickness = .21f,
        ArmLength = .56f,
        ArmThickness = .16f,
        BodyColour = new(0x9CA4B4),
        BellyColour = snow,
        Head = new()
        {
            Size = .7f,
            SnoutSize = new(.3f, .3f, .18f),
            SnoutDrop = .18f,
            HasChin = false,
            NoseColour = ink,
            Ear = Ear.Round with { Direction = new(.9f, .46f, 0), Lean = new(0, 0, -52) },
            EarSize = 1.25f,
            InnerEarColour = new(0xF0C8D0),
        },
        Extras = [new(Joint.Head, koalaNose, ink.WithGloss(.6f))],
    };

    static readonly Shape pouch = Sdf.Ellipsoid(.42f, .34f, .34f).At(0, .36f, .26f)
        .IntersectedWith(.05f, Sdf.HalfSpace(Vector3.UnitY, height: .56f));

    internal static readonly Biped Kangaroo = new()
    {
        Body = new(.54f, .7f, .5f),
        ShoulderTaper = .56f,
        LegLength = .34f,
        LegThickness = .22f,
        FootLength = 2.3f,
        ArmLength = .44f,
        ArmThickness = .11f,
        Tail = TailShape.Tapered,
        BodyColour = kangarooFur,
        BellyColour = cream,
        Head = new()
        {
            Size = .58f,
            SnoutSize = new(.42f, .34f, .48f),
            SnoutDrop = .32f,
            MuzzleColour = cream,
            EyeSize = .2f,
            Ear = Ear.Long with { TipOffset = default },
            EarSize = .7f,
        },
        Extras = [new(Joint.Body, pouch, kangarooFur), new(Joint.Body, DrawJoey)],
    };

    static readonly Shape beakTip = Sdf.Ellipsoid(.16f, .18f, .18f).At(0, -.12f, 2.00f);

    internal static readonly Bird Toucan = new()
    {
        Body = new(.46f, .52f, .46f),
        LegLength = .14f,
        NeckLength = .02f,
        BeakSize = new(.24f, .3f, .92f),
        TailEnd = new(0, -.3f, -.64f),
        BodyColour = ink,
        BeakColour = Palette.Carrot,
        LegColour = new(0x6E7EA0),
        Head = new()
        {
            Size = .56f,
            EyeSize = .19f,
            EyeDirection = new(.6f, .16f, .8f),
            Pattern =
            [
                new(Sdf.Sphere(.8f).At(0, -.44f, .5f), snow.WithGloss(.3f)),
                new(Sdf.Sphere(.3f).At(.66f, .16f, .78f).Mirrored(), Palette.Sky.WithGloss(.3f)),
            ],
        },
        Extras = [new(Joint.Head, beakTip, ink.WithGloss(.6f))],
    };

    internal static readonly Bird Flamingo = new()
    {
        Body = new(.48f, .46f, .56f),
        LegLength = .86f,
        LegThickness = .075f,
        NeckLength = .78f,
        NeckThickness = .42f,
        BeakSize = new(.26f, .24f, .4f),
        BeakHook = .36f,
        TailEnd = new(0, .16f, -.62f),
        BodyColour = new(0xF58CA0),
        WingColour = new(0xE86A88),
        BeakColour = new(0x46404C),
        LegColour = new(0xE86A88),
        Head = new() { Size = .46f, EyeSize = .2f },
    };

    static readonly Shape bareNeck = Sdf.Capsule(new(0, .26f, .03f), new(0, 1.1f, .06f), radius: .215f, endRadius: .175f);

    internal static readonly Bird Ostrich = new()
    {
        Body = new(.58f, .52f, .62f),
        LegLength = .72f,
        LegThickness = .1f,
        NeckLength = .98f,
        NeckThickness = .42f,
        BeakSize = new(.42f, .16f, .42f),
        TailEnd = new(0, .44f, -.76f),
        TailThickness = .24f,
        BodyColour = new(0x4A4450),
        WingColour = snow,
        BeakColour = new(0xE8A070),
        LegColour = new(0xE0B090),
        Head = new() { Size = .48f, EyeSize = .25f, Pattern = [new(Sdf.HalfSpace(Vector3.UnitZ, height: 9), ostrichSkin.WithGloss(.3f))] },
        Extras = [new(Joint.Neck, bareNeck, ostrichSkin)],
    };

    static readonly Shape eyeBumps = Sdf.Sphere(.36f).At(.5f, .62f, .1f).Mirrored();
    static readonly Shape backRidge =
        AnimalParts.CreateRidge(3, from: new(0, .44f, 0), to: new(0, .4f, -.54f), size: new(.09f, .14f, .13f));
    static readonly Shape tailRidge =
        AnimalParts.CreateRidge(3, from: new(0, .38f, 0), to: new(0, .3f, -.46f), size: new(.08f, .13f, .12f));
    static readonly Shape tailEndRidge = AnimalParts.CreateRidge(2,
        from: new(0, .26f, -.02f), to: new(0, .2f, -.24f), size: new(.07f, .11f, .1f));

    internal static readonly SerpentineBody Crocodile = new()
    {
        SegmentRadii = [.54f, .5f, .36f, .22f],
        LegLength = .2f,
        LegThickness = .18f,
        JawSize = new(.62f, .4f, .92f),
        BodyColour = new(0x5CB04C),
        BellyColour = new(0xDDE48E),
        Head = new()
        {
            Size = .62f,
            SkullSize = new(1, .86f, .92f),
            SnoutSize = new(.66f, .34f, 1.06f),
            SnoutDrop = .16f,
            ExtraShape = eyeBumps,
            Nose = Nose.Holes,
            NoseColour = new(0x2F6A34),
            SmileWidth = 0,
            EyeSize = .21f,
            EyeOrigin = new(.5f, .66f, .14f),
            EyeDirection = new(.3f, .2f, 1),
        },
        Extras =
        [
            new(Joint.Body, backRidge, ridgeGreen),
            new(Joint.Tail, tailRidge, ridgeGreen),
            new(Joint.TailMiddle, tailEndRidge, ridgeGreen),
        ],
    };

    static readonly Shape snakeSpots = Sdf.Ellipsoid(.13f, .2f, .13f).At(0, .22f, -.12f)
        .UnionWith(0, Sdf.Ellipsoid(.11f, .2f, .11f).At(0, .22f, -.42f));

    internal static readonly SerpentineBody Snake = new()
    {
        SegmentRadii = [.22f, .24f, .21f, .15f],
        HeightRatio = 1,
        LengthFactor = 2.1f,
        BendAngles = [38, -80, 84, -76],
        NeckLength = .4f,
        BodyColour = new(0x8CC84B),
        BellyColour = new(0xF2EFA6),
        SecondColour = new(0x8CC84B),
        Pattern = [new(snakeSpots, ridgeGreen)],
        Head = new()
        {
            Size = .44f,
            SkullSize = new(1.08f, .82f, 1),
            SnoutSize = new(.7f, .44f, .4f),
            SnoutDrop = .16f,
            CheekColour = new(0xF0A070),
            Nose = Nose.Holes,
            NoseColour = new(0x4F8A2C),
            EyeSize = .24f,
            EyeDirection = new(.52f, .34f, .8f),
        },
        Extras = [new(Joint.Head, DrawForkedTongue)],
    };

    static void DrawForkedTongue(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        mesh.AddTube(radius: .05f, segments: 5, new(0, -.34f, 1.2f), new(0, -.44f, 1.52f));
        foreach (float side in stackalloc[] { -1f, 1f })
            mesh.AddTube(radius: .04f, segments: 5, new(0, -.44f, 1.5f), new(side * .14f, -.42f, 1.72f));
    }

    static readonly Shape rolledTail = Sdf.CapsuleChain(radius: .17f, endRadius: .06f, default,
        new(0, .02f, -.36f), new(0, .22f, -.6f), new(0, .52f, -.58f), new(0, .6f, -.34f), new(0, .42f, -.26f), new(0, .32f, -.4f));
    static readonly Shape eyeTurretsAndCrest = Sdf.SmoothUnion(.1f,
        Sdf.Sphere(.38f).At(.64f, .16f, .38f).Mirrored(),
        Sdf.Ellipsoid(.2f, .5f, .6f).At(0, .74f, -.34f));

    internal static readonly Quadruped Chameleon = new()
    {
        Body = new(.34f, .42f, .56f),
        LegLength = .28f,
        LegThickness = .12f,
        Tail = new(rolledTail),
        BodyColour = new(0x4FB88A),
        FootColour = new(0x3A9A78),
        Pattern = [new(Patterns.Bands(spacing: .3f, fraction: .34f), Palette.Honey.WithGloss(.3f))],
        Head = new()
        {
            Size = .52f,
            SkullSize = new(.9f, .9f, 1),
            SnoutSize = new(.52f, .38f, .46f),
            SnoutDrop = .28f,
            ExtraShape = eyeTurretsAndCrest,
            Nose = Nose.Holes,
            NoseColour = new(0x2F7A60),
            EyeSize = .19f,
            EyeOrigin = new(.66f, .16f, .4f),
            EyeDirection = new(.64f, .1f, .8f),
        },
    };

    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["lion"] = Lion,
        ["lioness"] = lioness,
        ["lion cub"] = lioness with { Proportions = Young },
        ["tiger"] = Tiger,
        ["jaguar"] = Jaguar,
        ["elephant"] = Elephant,
        ["baby elephant"] = Elephant with { Proportions = Young, Extras = [] },
        ["mammoth"] = Mammoth,
        ["rhino"] = Rhino,
        ["hippo"] = Hippo,
        ["giraffe"] = Giraffe,
        ["zebra"] = Zebra,
        ["camel"] = Camel,
        ["monkey"] = Monkey,
        ["gorilla"] = Gorilla,
        ["sloth"] = Sloth,
        ["meerkat"] = Meerkat,
        ["panda"] = Panda,
        ["koala"] = Koala,
        ["kangaroo"] = Kangaroo,
        ["toucan"] = Toucan,
        ["flamingo"] = Flamingo,
        ["ostrich"] = Ostrich,
        ["crocodile"] = Crocodile,
        ["snake"] = Snake,
        ["chameleon"] = Chameleon,
    };

    /// <summary>Draws a young kangaroo that looks out of its mother's pouch.</summary>
    static void DrawJoey(MeshBuilder mesh)
    {
        Paint fur = new Colour(0xDDA068).WithGloss(.3f);
        Paint eyeColour = new Colour(0x231A1C);
        using var _ = mesh.PushTransform(0, .66f, .46f);
        mesh.Paint = fur;
        mesh.AddSphere(default, new Vector3(.22f, .2f, .19f), detail: 5);
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            mesh.Paint = fur;
            mesh.AddTaperedTube(startRadius: .055f, endRadius: .075f, segments: 7,
                new(side * .1f, .14f, -.03f), new(side * .14f, .34f, -.06f));
            mesh.Paint = eyeColour;
            mesh.AddSphere(new(side * .1f, .03f, .165f), new Vector3(.038f, .045f, .02f), detail: 2);
        }
        mesh.Paint = AnimalColours.Cream;
        mesh.AddSphere(new(0, -.05f, .15f), new Vector3(.1f, .07f, .09f), detail: 3);
        mesh.Paint = AnimalColours.Ink;
        mesh.AddSphere(new(0, -.03f, .235f), new Vector3(.035f, .025f, .02f), detail: 1);
    }
}
