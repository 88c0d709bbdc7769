using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals;

/// <summary>Body plans of woodland animals.</summary>
static class WoodlandAnimals
{
    /// <summary>Half extent of a shape that reaches beyond the whole animal.</summary>
    const float Unbounded = 9;

    static readonly Colour quillBrown = new(0x8A5E42);
    static readonly Colour cream = AnimalColours.Cream;
    static readonly Colour ink = AnimalColours.Ink;
    static readonly Colour snow = AnimalColours.Snow;
    static readonly Colour bark = AnimalColours.Bark;
    static readonly Colour pink = new(0xE8808E);
    static readonly Colour bearBellyColour = new(0xE0B27C);
    static readonly Colour frogBellyColour = new(0xE4F0A8);
    static readonly Colour batColour = new(0x6A5480);

    static readonly Shape mooseAntlers = Sdf.SmoothUnion(.06f,
        Sdf.Capsule(new(.4f, .74f, -.06f), new(.92f, .98f, -.1f), radius: .13f, endRadius: .14f),
        Sdf.Ellipsoid(.5f, .3f, .2f).Rotated(z: 24).At(1.2f, 1.2f, -.1f),
        Sdf.Capsule(new(.92f, 1.2f, -.1f), new(.9f, 1.62f, -.06f), radius: .1f, endRadius: .07f),
        Sdf.Capsule(new(1.2f, 1.3f, -.1f), new(1.26f, 1.76f, -.06f), radius: .1f, endRadius: .07f),
        Sdf.Capsule(new(1.46f, 1.3f, -.1f), new(1.62f, 1.7f, -.06f), radius: .1f, endRadius: .07f)).Mirrored();

    static ExtraPart[] CreateAntlers(Colour colour) =>
    [
        AnimalParts.CreateHorns(colour, baseRadius: .12f, tipRadius: .08f, new(.32f, .7f, -.06f), new(.6f, 1.16f, -.2f),
            new(.66f, 1.52f, -.14f), new(.56f, 1.84f, -.02f)),
        AnimalParts.CreateHorns(colour, baseRadius: .1f, tipRadius: .07f, new(.58f, 1.14f, -.2f), new(.86f, 1.34f, -.14f),
            new(.94f, 1.56f, -.06f)),
    ];

    static readonly Shape whiteCheeks = Sdf.Sphere(.46f).At(.6f, -.52f, .52f).Mirrored();

    internal static readonly Quadruped Fox = new()
    {
        Body = new(.44f, .42f, .64f),
        LegLength = .38f,
        LegThickness = .16f,
        Tail = TailShape.Bushy,
        TailTipColour = snow,
        BodyColour = new(0xE07A2E),
        BellyColour = snow,
        FootColour = ink,
        Head = new()
        {
            Size = .68f,
            SnoutSize = new(.4f, .28f, .5f),
            SnoutDrop = .34f,
            MuzzleColour = snow,
            Ear = Ear.Pointed,
            EarSize = 1.1f,
            InnerEarColour = ink,
            Pattern = [new(whiteCheeks, snow)],
        },
    };

    internal static readonly Quadruped Wolf = Fox with
    {
        Body = new(.5f, .48f, .72f),
        LegLength = .5f,
        LegThickness = .19f,
        TailTipColour = null,
        BodyColour = new(0x8A90A0),
        FootColour = null,
        Head = Fox.Head with { Size = .72f, InnerEarColour = AnimalColours.Rose, SnoutSize = new(.44f, .32f, .52f) },
    };

    static readonly Shape fawnSpots = Patterns.Dots(
        new(.32f, .36f, -.02f, .1f), new(.4f, .24f, -.34f, .1f), new(.38f, .26f, .25f, .09f), new(.2f, .44f, -.44f, .09f)).Mirrored();

    internal static readonly Quadruped Deer = new()
    {
        Body = new(.48f, .48f, .7f),
        LegLength = .74f,
        LegThickness = .18f,
        NeckLength = .36f,
        NeckAngle = 26,
        Tail = TailShape.Cotton,
        TailTipColour = cream,
        BodyColour = new(0xB87840),
        BellyColour = cream,
        FootColour = bark,
        Pattern = [new(fawnSpots, cream)],
        Head = new()
        {
            Size = .62f,
            SnoutSize = new(.42f, .34f, .46f),
            SnoutDrop = .34f,
            MuzzleColour = cream,
            EyeSize = .2f,
            Ear = Ear.Leaf,
            EarSize = 1.1f,
        },
        Extras = CreateAntlers(cream),
    };

    internal static readonly Quadruped Moose = Deer with
    {
        Body = new(.62f, .62f, .86f),
        LegLength = .84f,
        LegThickness = .21f,
        NeckLength = .3f,
        NeckAngle = 42,
        BodyColour = new(0x7A5238),
        BellyColour = null,
        Pattern = [],
        Head = Deer.Head with
        {
            Size = .7f,
            SnoutSize = new(.5f, .44f, .64f),
            SnoutDrop = .46f,
            MuzzleColour = new(0xA87C58),
            Nose = Nose.Holes,
            NoseColour = new(0x54382A),
            EarSize = .85f,
        },
        Extras = [new(Joint.Head, mooseAntlers, cream)],
    };

    static readonly Shape darkBack = Sdf.Ellipsoid(.54f, .5f, .6f).At(0, .08f, -.08f);
    static readonly Action<MeshBuilder> backQuills =
        AnimalParts.CreateQuills(new(.52f, .56f, .62f), 110, length: .19f, new Colour(0xA87A58));
    static readonly Shape darkHead = Sdf.Ellipsoid(1.02f, .86f, .8f).At(0, .3f, -.34f);
    static readonly Action<MeshBuilder> headQuills =
        AnimalParts.CreateQuills(new(1.0f, 1.12f, .74f), 64, length: .3f, new Colour(0xA87A58), thickness: .15f);

    internal static readonly Quadruped Hedgehog = new()
    {
        Body = new(.46f, .42f, .52f),
        LegLength = .1f,
        LegThickness = .12f,
        Tail = TailShape.Knob,
        BodyColour = new(0xE8C49A),
        FootColour = new(0xC9986A),
        Head = new()
        {
            Size = .5f,
            SnoutSize = new(.36f, .3f, .52f),
            SnoutDrop = .24f,
            CheekColour = pink,
            EyeSize = .2f,
            Ear = Ear.Small,
            EarSize = 1.1f,
            InnerEarColour = pink,
        },
        Extras =
        [
            new(Joint.Body, darkBack, quillBrown),
            new(Joint.Body, backQuills),
            new(Joint.Head, darkHead, quillBrown),
            new(Joint.Head, headQuills),
        ],
    };

    static readonly Shape badgerStripes = Sdf.Box(.21f, Unbounded, Unbounded, cornerRadius: .1f).At(.54f, 0, 0).Mirrored();

    internal static readonly Quadruped Badger = new()
    {
        Body = new(.5f, .46f, .66f),
        LegLength = .24f,
        LegThickness = .18f,
        Tail = TailShape.Stub,
        BodyColour = new(0x8E8C94),
        BellyColour = ink,
        FootColour = ink,
        Head = new()
        {
            Size = .64f,
            SnoutSize = new(.38f, .3f, .5f),
            SnoutDrop = .3f,
            Ear = Ear.Small,
            EarSize = 1.1f,
            InnerEarColour = snow,
            Pattern = [new(Sdf.HalfSpace(Vector3.UnitZ, height: Unbounded), snow), new(badgerStripes, new Colour(0x57535F))],
        },
    };

    internal static readonly Quadruped Skunk = Fox with
    {
        Tail = TailShape.Bushy with { Tip = Sdf.Box(.14f, Unbounded, Unbounded, cornerRadius: .1f) },
        TailTipColour = snow,
        BodyColour = ink,
        BellyColour = null,
        FootColour = null,
        Pattern = [new(Sdf.Box(.15f, 1, Unbounded, cornerRadius: .1f).At(0, 1, 0), snow)],
        Head = Fox.Head with
        {
            SnoutSize = new(.34f, .26f, .4f),
            MuzzleColour = null,
            NoseColour = pink,
            EyeSize = .2f,
            Ear = Ear.Small,
            Pattern = [new(Sdf.Box(.15f, 1, Unbounded, cornerRadius: .1f).At(0, .95f, 0), snow)],
        },
    };

    static readonly Shape raccoonMask = Sdf.Ellipsoid(.42f, .26f, .7f).Rotated(z: -16).At(.54f, .04f, .7f).Mirrored();

    internal static readonly Quadruped Raccoon = Fox with
    {
        Tail = TailShape.Ringed,
        TailTipColour = ink,
        BodyColour = new(0x9A96A0),
        BellyColour = cream,
        FootColour = ink,
        Head = Fox.Head with
        {
            SnoutSize = new(.38f, .28f, .4f),
            MuzzleColour = snow,
            Ear = Ear.Round,
            EarSize = .85f,
            InnerEarColour = cream,
            Pattern = [new(Sdf.Sphere(.62f).At(.4f, .24f, .66f).Mirrored(), snow), new(raccoonMask, new Colour(0x4E4656))],
        },
    };

    internal static readonly Quadruped Frog = new()
    {
        Body = new(.46f, .34f, .44f),
        LegLength = .16f,
        LegThickness = .12f,
        HaunchRadius = .27f,
        Tail = TailShape.Knob,
        BodyColour = new(0x6DBE45),
        BellyColour = frogBellyColour,
        FootColour = new(0x4F9C36),
        Head = new()
        {
            Size = .54f,
            SkullSize = new(1.16f, .78f, .92f),
            SnoutSize = default,
            SnoutDrop = .0f,
            ExtraShape = Sdf.Sphere(.36f).At(.58f, .62f, .2f).Mirrored(),
            CheekColour = new(0xF0A070),
            Nose = Nose.None,
            SmileWidth = 2.2f,
            EyeSize = .24f,
            EyeOrigin = new(.58f, .64f, .24f),
            EyeDirection = new(.22f, .16f, 1),
            Pattern = [new(Sdf.HalfSpace(Vector3.UnitY, height: -.34f), frogBellyColour.WithGloss(.3f))],
        },
    };

    internal static readonly Biped Bear = new()
    {
        Body = new(.78f, .84f, .7f),
        LegLength = .34f,
        LegThickness = .3f,
        ArmLength = .76f,
        ArmThickness = .23f,
        BodyColour = new(0x9A6238),
        BellyColour = bearBellyColour,
        Head = new()
        {
            Size = .86f,
            SnoutSize = new(.42f, .32f, .34f),
            SnoutDrop = .26f,
            MuzzleColour = bearBellyColour,
            Ear = Ear.Round,
            EarSize = .95f,
            InnerEarColour = bearBellyColour,
        },
    };

    static readonly Shape squirrelCheeks = Sdf.Sphere(.36f).At(.52f, -.3f, .46f).Mirrored();

    internal static readonly Biped Squirrel = new()
    {
        Body = new(.38f, .44f, .36f),
        LegLength = .14f,
        LegThickness = .15f,
        ArmLength = .42f,
        ArmThickness = .1f,
        Tail = TailShape.Plume,
        TailTipColour = new(0xEDB070),
        BodyColour = new(0xC0682E),
        BellyColour = cream,
        Head = new()
        {
            Size = .52f,
            SnoutSize = new(.36f, .26f, .28f),
            SnoutDrop = .3f,
            ExtraShape = squirrelCheeks,
            MuzzleColour = cream,
            HasTeeth = true,
            EyeSize = .2f,
            Ear = Ear.Pointed with { Direction = new(.58f, .8f, 0), Lean = new(0, 0, -26) },
            EarSize = .8f,
        },
    };

    internal static readonly Biped Beaver = new()
    {
        Body = new(.52f, .52f, .48f),
        LegLength = .12f,
        LegThickness = .19f,
        ArmLength = .46f,
        ArmThickness = .13f,
        Tail = TailShape.Paddle,
        TailTipColour = null,
        BodyColour = new(0x8A5A36),
        BellyColour = new(0xC99868),
        FootColour = new(0x5A4038),
        Head = new()
        {
            Size = .6f,
            SnoutSize = new(.5f, .36f, .34f),
            SnoutDrop = .28f,
            MuzzleColour = new(0xC99868),
            HasTeeth = true,
            EyeSize = .19f,
            Ear = Ear.Small,
            EarSize = 1.1f,
        },
    };

    internal static readonly Biped Mole = new()
    {
        Body = new(.48f, .5f, .44f),
        LegLength = .06f,
        LegThickness = .15f,
        ArmLength = .4f,
        ArmThickness = .18f,
        BodyColour = new(0x6E668A),
        FootColour = pink,
        Head = new()
        {
            Size = .54f,
            SnoutSize = new(.36f, .28f, .54f),
            SnoutDrop = .16f,
            MuzzleColour = new(0x8A8298),
            CheekColour = pink,
            NoseColour = pink,
            EyeSize = .15f,
        },
    };

    internal static readonly Bird Owl = new()
    {
        Body = new(.46f, .52f, .42f),
        LegLength = .1f,
        NeckLength = .0f,
        BeakSize = new(.15f, .2f, .2f),
        TailEnd = new(0, -.26f, -.48f),
        BodyColour = new(0x9A6A44),
        BellyColour = cream,
        WingColour = new(0x7A4F32),
        BeakColour = Palette.Honey,
        Head = new()
        {
            Size = .6f,
            EyeSize = .28f,
            EyeDirection = new(.46f, .06f, .88f),
            Ear = Ear.Pointed,
            EarSize = .58f,
            InnerEarColour = new(0x7A4F32),
            Pattern = [new(Sdf.Sphere(.52f).At(.44f, .04f, .82f).Mirrored(), cream.WithGloss(.3f))],
        },
    };

    internal static readonly Bird Crow = new()
    {
        Body = new(.42f, .42f, .5f),
        TailEnd = new(0, .06f, -.78f),
        BodyColour = new(0x3A3A4A),
        BeakColour = new(0xE8A030),
        Head = new()
        {
            Size = .44f,
            EyeSize = .21f,
            Pattern = [new(Sdf.Sphere(.3f).At(.54f, .1f, .84f).Mirrored(), new Colour(0x8A8AA0).WithGloss(.3f))],
        },
    };

    internal static readonly Bird Robin = Pets.Budgie with
    {
        TailEnd = new(0, .2f, -.58f),
        BodyColour = new(0x8A6A50),
        BellyColour = Palette.Poppy,
        WingColour = new(0x6A4E3A),
        BeakColour = new(0x4A3A34),
        Head = new() { Size = .42f, EyeSize = .21f, Pattern = [new(Sdf.Sphere(.74f).At(0, -.36f, .62f), Palette.Poppy.WithGloss(.3f))] },
        Extras = [],
    };

    internal static readonly Bug Bat = new()
    {
        Body = new(.34f, .38f, .32f),
        LegsPerSide = 1,
        HasFeelers = false,
        WingAngles = new(6, 4),
        DrawWing = AnimalParts.CreateMembrane(.86f, new(0x9478B4), batColour),
        BodyColour = batColour,
        LimbColour = new(0x4A3A5C),
        WingColour = new(0x4A3A5C),
        FaceColour = batColour,
        Head = new()
        {
            Size = .46f,
            Ear = Ear.Pointed,
            EarSize = 1.3f,
            InnerEarColour = new(0xB890C8),
            Pattern = [new(Sdf.Sphere(.42f).At(.3f, -.06f, .84f).Mirrored(), new Colour(0xB8A0CC).WithGloss(.3f))],
        },
    };

    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["fox"] = Fox,
        ["wolf"] = Wolf,
        ["deer"] = Deer,
        ["fawn"] = Deer with { Proportions = Young, Extras = [] },
        ["moose"] = Moose,
        ["hedgehog"] = Hedgehog,
        ["badger"] = Badger,
        ["skunk"] = Skunk,
        ["raccoon"] = Raccoon,
        ["frog"] = Frog,
        ["bear"] = Bear,
        ["squirrel"] = Squirrel,
        ["beaver"] = Beaver,
        ["mole"] = Mole,
        ["owl"] = Owl,
        ["crow"] = Crow,
        ["robin"] = Robin,
        ["bat"] = Bat,
    };
}
