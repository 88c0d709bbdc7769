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

    static readonly Shape trunk =
        Sdf.CapsuleChain(.34f, .20f, new(0, -.24f, .96f), new(0, -.72f, 1.26f), new(0, -1.10f, 1.40f), new(0, -1.24f, 1.66f),
            new(0, -1.08f, 1.88f));
    static readonly Shape knobs = Sdf.SmoothUnion(.06f, Sdf.Capsule(new(.32f, .80f, -.08f), new(.42f, 1.34f, -.14f), .12f, .10f),
            Sdf.Sphere(.19f).At(.42f, 1.38f, -.14f)).Mirrored();

    internal static readonly Quadruped Lion = new()
    {
        Body = new(.58f, .56f, .80f), LegLength = .48f, LegThickness = .24f, Fur = new(0xEDB04E), Belly = cream, Tail = TailShape.Tuft,
        TailTipColour = tan,
        Head = new()
        {
            Size = .78f, SnoutSize = new(.46f, .33f, .32f), SnoutDrop = .32f, MuzzleColour = cream, NoseColour = new(0x5A3428),
            Ear = Ear.Small with { Direction = new(.70f, .92f, .02f) }, EarSize = 1.3f,
        },
        Extras = [new(Joint.Head, AnimalParts.Ruff(13, 1.06f, .38f), tan.WithGloss(.3f))],
    };
    internal static readonly Quadruped Tiger = Lion with
    {
        Fur = new(0xEE8A30), FootColour = snow, Belly = snow, Tail = TailShape.Slim, TailTipColour = ink,
        Pattern = [new(Patterns.Stripes(.36f, .32f), ink)], Extras = [],
        Head = Lion.Head with
        {
            MuzzleColour = snow, Ear = Ear.Round, EarSize = .85f, NoseColour = new(0xC8606E),
            Pattern = [new(Sdf.SmoothUnion(0, Sdf.Box(.07f, .20f, 1, .05f).At(0, .92f, .3f),
                Sdf.Box(.07f, .16f, 1, .05f).At(.24f, .90f, .3f).Mirrored(),
                Sdf.Box(.30f, .05f, .34f, .04f).At(1.02f, -.06f, .30f).Mirrored(),
                Sdf.Box(.30f, .05f, .34f, .04f).At(1.02f, -.30f, .30f).Mirrored()), ink),
                new(Sdf.Sphere(.40f).At(.56f, -.44f, .66f).Mirrored(), snow)],
        },
    };
    internal static readonly Quadruped Jaguar = Lion with
    {
        Body = new(.52f, .50f, .76f), LegLength = .44f, LegThickness = .21f, Fur = new(0xF0BC58), Belly = cream, Tail = TailShape.Slim,
        TailTipColour = ink, Extras = [], Pattern = [new(AnimalParts.Speckles(.27f, .078f), new Colour(0x7A4A2E))],
        Head = Lion.Head with
        {
            Size = .72f, Ear = Ear.Round, EarSize = .78f,
            Pattern = [new(Patterns.Dots(new(.20f, .90f, .34f, .10f), new(.46f, .80f, .30f, .09f), new(.30f, .96f, 0, .10f)).Mirrored(),
                new Colour(0x7A4A2E))],
        },
    };
    internal static readonly Quadruped Elephant = new()
    {
        Proportions = AdultOfSize(1.12f),
        Body = new(.98f, .92f, 1.14f), LegLength = .66f, LegThickness = .38f, NeckLength = .06f, NeckAngle = 60,
        Fur = AnimalColours.Grey, FootColour = new(0xD9DEE4), Tail = TailShape.Tuft, TailTipColour = new(0x55677C),
        Head = new()
        {
            Size = 1.06f, SnoutSize = new(.36f, .32f, .30f), Nose = Nose.None, SmileWidth = 0, HasChin = false, EyeSize = .16f,
            EyeDirection = new(.60f, .06f, .86f), Ear = Ear.Fan, InnerEarColour = new(0xE0AAB8), ExtraShape = trunk,
            CheekColour = new(0xE8A0B0),
        },
        Extras = [AnimalParts.CreateHorns(cream, .13f, .05f, new(.42f, -.40f, .78f), new(.54f, -.66f, 1.06f), new(.52f, -.66f, 1.38f))],
    };
    internal static readonly Quadruped Mammoth = Elephant with
    {
        Fur = new(0x8A5A3C), FootColour = new(0xD8B48C), TailTipColour = new(0x5A3826),
        Head = Elephant.Head with { EarSize = .62f, InnerEarColour = new(0xD89A80) },
        Extras =
        [
            AnimalParts.CreateHorns(cream, .15f, .06f, new(.44f, -.40f, .80f), new(.70f, -.86f, 1.10f), new(.70f, -.98f, 1.56f),
                new(.46f, -.70f, 1.92f), new(.30f, -.36f, 1.98f)),
            new(Joint.Head, AnimalParts.Wool(new(.66f, .52f, .66f), 9, .38f).At(0, .86f, -.06f), new Colour(0x6E4630)),
            new(Joint.Body, AnimalParts.Wool(new(1.08f, .50f, 1.20f), 26, .40f).At(0, .56f, 0), new Colour(0x6E4630)),
        ],
    };
    internal static readonly Quadruped Rhino = new()
    {
        Body = new(.84f, .80f, 1.06f), LegLength = .42f, LegThickness = .31f, NeckLength = .04f, NeckAngle = 62, Fur = new(0x9AA2AC),
        FootColour = new(0x6E7680), Tail = TailShape.Tuft, TailTipColour = new(0x6E7680),
        Head = new()
        {
            Size = .82f, SkullSize = new(1, .90f, 1), SnoutSize = new(.58f, .46f, .66f), SnoutDrop = .34f, NoseColour = new(0x6A727C),
            Nose = Nose.Holes, Ear = Ear.Pointed, EarSize = .62f, EyeDirection = new(.72f, .14f, .74f),
        },
        Extras =
        [
            new(Joint.Head, mesh =>
            {
                mesh.Paint = cream;
                mesh.AddTube(10, t => .27f - .21f * t, new(0, -.06f, 1.20f), new(0, .30f, 1.42f), new(0, .72f, 1.42f));
                mesh.AddTube(9, t => .19f - .13f * t, new(0, .18f, .92f), new(0, .52f, 1.02f));
            }),
        ],
    };
    internal static readonly Quadruped Hippo = new()
    {
        Body = new(.88f, .80f, 1.02f), LegLength = .34f, LegThickness = .30f, NeckLength = .02f, NeckAngle = 64, Fur = new(0xA892B4),
        Belly = new(0xE8C0CC), FootColour = new(0x846E94),
        Head = new()
        {
            Size = .80f, SkullSize = new(1, .88f, .94f), SnoutSize = new(.86f, .58f, .56f), SnoutDrop = .40f,
            MuzzleColour = new(0xD0A8C0), NoseColour = new(0x84608A), Nose = Nose.Holes,
            Ear = Ear.Small, EarSize = 1, EyeDirection = new(.54f, .42f, .74f),
        },
        Extras = [new(Joint.Head, Sdf.Box(.11f, .13f, .09f, .07f).At(.36f, -.66f, 1.14f).Mirrored(), snow)],
    };
    internal static readonly Quadruped Giraffe = new()
    {
        Proportions = AdultOfSize(1.15f),
        Body = new(.60f, .62f, .82f), LegLength = 1.20f, LegThickness = .22f, NeckLength = 1.75f, NeckAngle = 14, Fur = new(0xF5C85E),
        FootColour = new(0x8A5636),
        Tail = TailShape.Tuft, TailTipColour = new(0x8A5636), Pattern = [new(Patterns.Patches(.56f, .20f), new Colour(0xC07432))],
        Head = new()
        {
            Size = .70f, SnoutSize = new(.48f, .38f, .52f), SnoutDrop = .34f, MuzzleColour = cream, NoseColour = new(0x8A5636),
            Nose = Nose.Holes, Ear = Ear.Leaf, EarSize = .95f,
        },
        Extras = [new(Joint.Head, knobs, new Colour(0x8A5636))],
    };
    internal static readonly Quadruped Zebra = FarmAnimals.Horse with
    {
        LegLength = .70f, NeckLength = .40f, Fur = snow, FootColour = ink, TailTipColour = ink,
        Pattern = [new(Patterns.Stripes(.40f), ink)],
        NeckPattern = [new(p => MathF.Abs(MathF.IEEERemainder(p.Y + .2f * p.Z, .26f)) - .055f, ink)],
        Head = FarmAnimals.Horse.Head with
        {
            MuzzleColour = ink, NoseColour = new(0x8A8490),
            Pattern = [new(Sdf.SmoothUnion(0, Sdf.Box(.34f, .06f, .4f, .05f).At(.98f, .30f, .2f).Mirrored(),
                Sdf.Box(.30f, .06f, .4f, .05f).At(1.02f, .02f, .2f).Mirrored(),
                Sdf.Box(.30f, .06f, .4f, .05f).At(.98f, -.26f, .2f).Mirrored()), ink)],
        },
        Extras = AnimalParts.CreateMane(ink, .40f),
    };
    internal static readonly Quadruped Camel = new()
    {
        Body = new(.62f, .60f, .90f), LegLength = .80f, LegThickness = .21f, NeckLength = .62f, NeckAngle = 30, NeckThickness = .5f,
        Fur = new(0xDDB070), FootColour = new(0xB08450), Tail = TailShape.Tuft, TailTipColour = new(0x9A6C3E),
        Head = new()
        {
            Size = .62f, SnoutSize = new(.56f, .46f, .70f), SnoutDrop = .40f, MuzzleColour = cream, NoseColour = new(0x9A6C3E),
            Nose = Nose.Holes, EyeSize = .2f,
            Ear = Ear.Leaf, EarSize = .62f, ExtraShape = Sdf.Ellipsoid(.36f, .24f, .40f).At(0, .86f, -.06f),
        },
        Extras = [new(Joint.Body, Sdf.SmoothUnion(.2f, Sdf.Ellipsoid(.34f, .46f, .34f).At(0, .62f, .28f),
            Sdf.Ellipsoid(.34f, .46f, .34f).At(0, .62f, -.40f)), new Colour(0xC99858))],
    };

    internal static readonly Biped Monkey = new()
    {
        Body = new(.46f, .52f, .42f), LegLength = .34f, LegThickness = .16f, ArmLength = .80f, ArmThickness = .125f,
        Fur = new(0x8A5634), Belly = new(0xF0C493), FootColour = new(0xF0C493), Tail = TailShape.Slim,
        Head = new()
        {
            Size = .66f, SnoutSize = new(.52f, .36f, .26f), SnoutDrop = .36f, MuzzleColour = new(0xF0C493),
            Ear = Ear.Round with { Direction = new(1, .06f, -.05f), Lean = new(0, 0, -84) }, EarSize = .95f, InnerEarColour = new(0xF0C493),
            Pattern = [new(Sdf.Sphere(.44f).At(.36f, .14f, .80f).Mirrored(), new Colour(0xF0C493).WithGloss(.3f))],
        },
    };
    internal static readonly Biped Gorilla = new()
    {
        Body = new(.82f, .80f, .66f), ShoulderTaper = .92f, LegLength = .26f, LegThickness = .27f, ArmLength = 1.02f,
        ArmThickness = .27f, Fur = new(0x4E4A5A), Belly = new(0x8E8698), FootColour = new(0x6E687A),
        Head = new()
        {
            Size = .74f, SnoutSize = new(.60f, .40f, .34f), SnoutDrop = .36f, MuzzleColour = new(0x9E94A6), NoseColour = new(0x4A4456),
            Nose = Nose.Holes, Ear = Ear.Round with { Direction = new(1, .04f, -.05f), Lean = new(0, 0, -84) }, EarSize = .62f,
            InnerEarColour = new(0x9E94A6),
            Pattern = [new(Sdf.Sphere(.44f).At(.36f, .12f, .82f).Mirrored(), new Colour(0x9E94A6).WithGloss(.3f))],
            ExtraShape = Sdf.Ellipsoid(.50f, .44f, .54f).At(0, .72f, -.16f),
        },
    };
    internal static readonly Biped Sloth = new()
    {
        Body = new(.50f, .58f, .44f), LegLength = .18f, LegThickness = .17f, ArmLength = .92f, ArmThickness = .14f, Fur = new(0xA88E70),
        Belly = new(0xCDB898), FootColour = new(0x6E5A46),
        Head = new()
        {
            Size = .62f, SnoutSize = new(.42f, .28f, .24f), SnoutDrop = .30f, MuzzleColour = cream, EyeSize = .17f,
            Pattern = [new(Sdf.Sphere(.90f).At(0, 0, .90f), cream.WithGloss(.3f)),
                new(Sdf.Ellipsoid(.34f, .17f, .5f).Rotated(z: -24).At(.58f, .02f, .74f).Mirrored(), new Colour(0x7A5E4A).WithGloss(.3f))],
            ExtraShape = Sdf.Ellipsoid(.40f, .24f, .44f).At(0, .86f, .02f),
        },
    };
    internal static readonly Biped Meerkat = new()
    {
        Body = new(.34f, .62f, .32f), ShoulderTaper = .8f, LegLength = .18f, LegThickness = .13f, ArmLength = .44f,
        ArmThickness = .085f, Fur = new(0xD8AC74), Belly = cream, Tail = TailShape.Slim, TailTipColour = ink,
        Head = new()
        {
            Size = .48f, SnoutSize = new(.34f, .26f, .44f), SnoutDrop = .26f, MuzzleColour = cream,
            Ear = Ear.Small with { Direction = new(.88f, .40f, 0) }, InnerEarColour = ink, EyeSize = .2f,
            Pattern = [new(Sdf.Sphere(.30f).At(.52f, .10f, .84f).Mirrored(), new Colour(0x6A4632).WithGloss(.3f))],
        },
    };
    internal static readonly Biped Panda = WoodlandAnimals.Bear with
    {
        Fur = snow, Belly = null, LimbColour = ink, FootColour = ink, Pattern = [new(Sdf.Box(9, .20f, 9, .05f).At(0, 1.14f, 0), ink)],
        Head = WoodlandAnimals.Bear.Head with
        {
            MuzzleColour = null, EarColour = ink, InnerEarColour = ink, CheekColour = rose,
            Pattern = [new(Sdf.Ellipsoid(.27f, .34f, .5f).Rotated(z: 26).At(.50f, .08f, .82f).Mirrored(), ink)],
        },
    };
    internal static readonly Biped Koala = new()
    {
        Body = new(.56f, .58f, .52f), LegLength = .16f, LegThickness = .21f, ArmLength = .56f, ArmThickness = .16f,
        Fur = new(0x9CA4B4), Belly = snow,
        Head = new()
        {
            Size = .70f, SnoutSize = new(.30f, .30f, .18f), SnoutDrop = .18f,
            Ear = Ear.Round with { Direction = new(.90f, .46f, 0), Lean = new(0, 0, -52) }, EarSize = 1.25f,
            InnerEarColour = new(0xF0C8D0), NoseColour = ink, HasChin = false,
        },
        Extras = [new(Joint.Head, Sdf.Ellipsoid(.20f, .30f, .16f).At(0, -.10f, 1.02f), ink.WithGloss(.6f))],
    };
    internal static readonly Biped Kangaroo = new()
    {
        Body = new(.54f, .70f, .50f), ShoulderTaper = .56f, LegLength = .34f, LegThickness = .22f, FootLength = 2.3f, ArmLength = .44f,
        ArmThickness = .11f, Fur = new(0xC98A54), Belly = cream, Tail = TailShape.Heavy,
        Head = new()
        {
            Size = .58f, SnoutSize = new(.42f, .34f, .48f), SnoutDrop = .32f, MuzzleColour = cream,
            Ear = Ear.Long with { TipOffset = default }, EarSize = .70f, EyeSize = .2f,
        },
        Extras = [new(Joint.Body, Sdf.Ellipsoid(.42f, .34f, .34f).At(0, .36f, .26f).Intersect(.05f, Sdf.HalfSpace(Vector3.UnitY, .56f)),
            new Colour(0xC98A54)), new(Joint.Body, DrawJoey)],
    };

    internal static readonly Bird Toucan = new()
    {
        Body = new(.46f, .52f, .46f), LegLength = .14f, NeckLength = .02f, Fur = ink, BeakColour = Palette.Carrot,
        BeakSize = new(.24f, .30f, .92f), TailEnd = new(0, -.30f, -.64f), LegColour = new(0x6E7EA0),
        Head = new()
        {
            Size = .56f, EyeSize = .19f, EyeDirection = new(.60f, .16f, .80f),
            Pattern = [new(Sdf.Sphere(.80f).At(0, -.44f, .50f), snow.WithGloss(.3f)),
                new(Sdf.Sphere(.30f).At(.66f, .16f, .78f).Mirrored(), Palette.Sky.WithGloss(.3f))],
        },
        Extras = [new(Joint.Head, Sdf.Ellipsoid(.16f, .18f, .18f).At(0, -.12f, 2.00f), ink.WithGloss(.6f))],
    };
    internal static readonly Bird Flamingo = new()
    {
        Body = new(.48f, .46f, .56f), LegLength = .86f, LegThickness = .075f, NeckLength = .78f, NeckThickness = .42f,
        Fur = new(0xF58CA0), WingColour = new(0xE86A88), BeakColour = new(0x46404C),
        LegColour = new(0xE86A88), BeakSize = new(.26f, .24f, .40f), BeakHook = .36f, Head = new() { Size = .46f, EyeSize = .2f },
        TailEnd = new(0, .16f, -.62f),
    };
    internal static readonly Bird Ostrich = new()
    {
        Body = new(.58f, .52f, .62f), LegLength = .72f, LegThickness = .10f, NeckLength = .98f, NeckThickness = .42f,
        Fur = new(0x4A4450), WingColour = snow, BeakColour = new(0xE8A070), LegColour = new(0xE0B090),
        BeakSize = new(.42f, .16f, .42f), TailEnd = new(0, .44f, -.76f), TailThickness = .24f,
        Head = new() { Size = .48f, EyeSize = .25f, Pattern = [new(Sdf.HalfSpace(Vector3.UnitZ, 9), new Colour(0xEBC4A4).WithGloss(.3f))] },
        Extras = [new(Joint.Neck, Sdf.Capsule(new(0, .26f, .03f), new(0, 1.10f, .06f), .215f, .175f), new Colour(0xEBC4A4))],
    };

    internal static readonly SerpentineBody Crocodile = new()
    {
        SegmentRadii = [.54f, .50f, .36f, .22f], LegLength = .20f, LegThickness = .18f, Fur = new(0x5CB04C), Belly = new(0xDDE48E),
        JawSize = new(.62f, .40f, .92f),
        Head = new()
        {
            Size = .62f, SkullSize = new(1, .86f, .92f), SnoutSize = new(.66f, .34f, 1.06f), SnoutDrop = .16f, Nose = Nose.Holes,
            NoseColour = new(0x2F6A34), SmileWidth = 0,
            EyeOrigin = new(.50f, .66f, .14f), EyeDirection = new(.30f, .20f, 1), EyeSize = .21f,
            ExtraShape = Sdf.Sphere(.36f).At(.50f, .62f, .10f).Mirrored(),
        },
        Extras =
        [
            new(Joint.Body, AnimalParts.Ridge(3, new(0, .44f, 0), new(0, .40f, -.54f), new(.09f, .14f, .13f)), new Colour(0x3F8A3C)),
            new(Joint.Tail, AnimalParts.Ridge(3, new(0, .38f, 0), new(0, .30f, -.46f), new(.08f, .13f, .12f)), new Colour(0x3F8A3C)),
            new(Joint.TailMiddle, AnimalParts.Ridge(2, new(0, .26f, -.02f), new(0, .20f, -.24f), new(.07f, .11f, .10f)),
                new Colour(0x3F8A3C)),
        ],
    };
    internal static readonly SerpentineBody Snake = new()
    {
        SegmentRadii = [.22f, .24f, .21f, .15f], HeightRatio = 1, LengthFactor = 2.1f, NeckLength = .40f,
        BendAngles = [38, -80, 84, -76], Fur = new(0x8CC84B), Belly = new(0xF2EFA6), SecondColour = new(0x8CC84B),
        Pattern = [new(Sdf.Ellipsoid(.13f, .2f, .13f).At(0, .22f, -.12f).UnionWith(0, Sdf.Ellipsoid(.11f, .2f, .11f).At(0, .22f, -.42f)),
            new Colour(0x3F8A3C))],
        Head = new()
        {
            Size = .44f, SkullSize = new(1.08f, .82f, 1), SnoutSize = new(.70f, .44f, .40f), SnoutDrop = .16f, Nose = Nose.Holes,
            NoseColour = new(0x4F8A2C), EyeSize = .24f, CheekColour = new(0xF0A070), EyeDirection = new(.52f, .34f, .80f),
        },
        Extras = [new(Joint.Head, mesh =>
        {
            mesh.Paint = Palette.Poppy;
            mesh.AddTube(.05f, 5, new(0, -.34f, 1.2f), new(0, -.44f, 1.52f));
            foreach (float side in stackalloc[] { -1f, 1f }) mesh.AddTube(.04f, 5, new(0, -.44f, 1.5f), new(side * .14f, -.42f, 1.72f));
        })],
    };

    internal static readonly Quadruped Chameleon = new()
    {
        Body = new(.34f, .42f, .56f), LegLength = .28f, LegThickness = .12f, Fur = new(0x4FB88A), FootColour = new(0x3A9A78),
        Tail = new(Sdf.CapsuleChain(.17f, .06f, default, new(0, .02f, -.36f), new(0, .22f, -.60f), new(0, .52f, -.58f), new(0, .60f, -.34f),
            new(0, .42f, -.26f), new(0, .32f, -.40f)), _ => 1),
        Pattern = [new(Patterns.Bands(.30f, .34f), Palette.Honey.WithGloss(.3f))],
        Head = new()
        {
            Size = .52f, SkullSize = new(.90f, .90f, 1), SnoutSize = new(.52f, .38f, .46f), SnoutDrop = .28f, Nose = Nose.Holes,
            NoseColour = new(0x2F7A60), EyeSize = .19f, EyeOrigin = new(.66f, .16f, .40f), EyeDirection = new(.64f, .10f, .80f),
            ExtraShape =
            Sdf.SmoothUnion(.1f, Sdf.Sphere(.38f).At(.64f, .16f, .38f).Mirrored(), Sdf.Ellipsoid(.20f, .50f, .60f).At(0, .74f, -.34f)),
        },
    };

    /// <summary>Draws a young kangaroo that looks out of its mother's pouch.</summary>
    static void DrawJoey(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, .66f, .46f);
        mesh.Paint = new Colour(0xDDA068).WithGloss(.3f);
        mesh.AddSphere(default, new Vector3(.22f, .20f, .19f), 5);
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            mesh.Paint = new Colour(0xDDA068).WithGloss(.3f);
            mesh.AddTube(7, t => .055f + .02f * t, new(side * .10f, .14f, -.03f), new(side * .14f, .34f, -.06f));
            mesh.Paint = new Colour(0x231A1C);
            mesh.AddSphere(new(side * .10f, .03f, .165f), new Vector3(.038f, .045f, .02f), 2);
        }
        mesh.Paint = AnimalColours.Cream;
        mesh.AddSphere(new(0, -.05f, .15f), new Vector3(.10f, .07f, .09f), 3);
        mesh.Paint = AnimalColours.Ink;
        mesh.AddSphere(new(0, -.03f, .235f), new Vector3(.035f, .025f, .02f), 1);
    }

    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["lion"] = Lion, ["lioness"] = Lion with { Extras = [], Head = Lion.Head with { Ear = Ear.Round, EarSize = .8f } },
        ["lion cub"] = Lion with { Proportions = Young, Extras = [], Head = Lion.Head with { Ear = Ear.Round, EarSize = .8f } },
        ["tiger"] = Tiger, ["jaguar"] = Jaguar, ["elephant"] = Elephant,
        ["baby elephant"] = Elephant with { Proportions = Young, Extras = [] },
        ["mammoth"] = Mammoth, ["rhino"] = Rhino, ["hippo"] = Hippo, ["giraffe"] = Giraffe, ["zebra"] = Zebra, ["camel"] = Camel,
        ["monkey"] = Monkey, ["gorilla"] = Gorilla, ["sloth"] = Sloth, ["meerkat"] = Meerkat, ["panda"] = Panda, ["koala"] = Koala,
        ["kangaroo"] = Kangaroo, ["toucan"] = Toucan, ["flamingo"] = Flamingo, ["ostrich"] = Ostrich, ["crocodile"] = Crocodile,
        ["snake"] = Snake, ["chameleon"] = Chameleon,
    };
}
