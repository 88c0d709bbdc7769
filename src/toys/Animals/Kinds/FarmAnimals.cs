using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals;

/// <summary>Body plans of farm animals.</summary>
static class FarmAnimals
{
    static readonly Colour cream = AnimalColours.Cream;
    static readonly Colour ink = AnimalColours.Ink;
    static readonly Colour snow = AnimalColours.Snow;
    static readonly Colour rose = AnimalColours.Rose;
    static readonly Colour bark = AnimalColours.Bark;

    static readonly Shape patches = Patterns.Dots(
        new(.75f, .35f, .4f, .5f), new(-.8f, .3f, -.05f, .52f), new(.7f, .12f, -.75f, .46f), new(-.62f, -.3f, -.9f, .34f));

    static readonly ExtraPart cowHorns = AnimalParts.CreateHorns(cream, baseRadius: .15f, tipRadius: .07f,
        new(.42f, .72f, -.06f), new(.7f, .92f, -.06f), new(.84f, 1.2f, .02f));

    internal static readonly Quadruped Cow = new()
    {
        Body = new(.72f, .7f, 1.0f),
        LegLength = .56f,
        LegThickness = .27f,
        NeckLength = .06f,
        NeckAngle = 50,
        Tail = TailShape.Tuft,
        TailTipColour = ink,
        BodyColour = snow,
        FootColour = ink,
        Pattern = [new(patches, ink)],
        Head = new()
        {
            Size = .82f,
            SnoutSize = new(.64f, .42f, .42f),
            SnoutDrop = .42f,
            MuzzleColour = rose,
            Nose = Nose.Holes,
            NoseColour = new(0xB8566C),
            Ear = Ear.Leaf,
            Pattern = [new(Sdf.Sphere(.58f).At(.74f, .66f, .12f), ink)],
        },
        Extras = [cowHorns],
    };

    internal static readonly Quadruped Pig = new()
    {
        Body = new(.66f, .62f, .82f),
        LegLength = .34f,
        LegThickness = .23f,
        Tail = TailShape.Curl,
        BodyColour = new(0xF0A2AE),
        FootColour = new(0xC96A7B),
        Head = new()
        {
            Size = .76f,
            SnoutSize = new(.42f, .34f, .4f),
            SnoutDrop = .24f,
            MuzzleColour = new(0xE4808F),
            Nose = Nose.Holes,
            NoseColour = new(0xA34A5C),
            Ear = Ear.Pointed with { Lean = new(52, 0, -24) },
            EarSize = .8f,
            InnerEarColour = new(0xE4808F),
        },
    };

    static readonly Shape fleece = AnimalParts.CreateWool(new(.74f, .7f, .9f), 32, .3f);
    static readonly Shape woollyCap = AnimalParts.CreateWool(new(.78f, .46f, .72f), 8, .36f).At(0, .76f, -.1f);

    internal static readonly Quadruped Sheep = new()
    {
        Body = new(.52f, .5f, .66f),
        LegLength = .42f,
        LegThickness = .16f,
        NeckLength = .05f,
        BodyColour = new(0x4A4450),
        Head = new()
        {
            Size = .6f,
            SnoutSize = new(.52f, .42f, .44f),
            NoseColour = new(0x8A7F90),
            EyeSize = .2f,
            Ear = Ear.Leaf,
            EarSize = .95f,
        },
        Extras = [new(Joint.Body, fleece, snow), new(Joint.Head, woollyCap, snow)],
    };

    static readonly ExtraPart goatHorns = AnimalParts.CreateHorns(new Colour(0x9A8468), baseRadius: .17f, tipRadius: .06f,
        new(.28f, .74f, .02f), new(.36f, 1.12f, -.08f), new(.46f, 1.36f, -.38f), new(.54f, 1.34f, -.66f));
    static readonly Shape goatBeard = Sdf.Capsule(new(0, -.74f, .88f), new(0, -1.14f, .92f), radius: .17f, endRadius: .05f);

    internal static readonly Quadruped Goat = new()
    {
        Body = new(.5f, .5f, .7f),
        LegLength = .46f,
        LegThickness = .17f,
        NeckLength = .08f,
        Tail = TailShape.Stub,
        BodyColour = new(0xD8C3A4),
        BellyColour = cream,
        FootColour = bark,
        Head = new()
        {
            Size = .62f,
            SnoutSize = new(.46f, .38f, .48f),
            SnoutDrop = .36f,
            MuzzleColour = cream,
            NoseColour = new(0x8A5A50),
            Ear = Ear.Leaf,
            EarSize = 1.05f,
        },
        Extras = [goatHorns, new(Joint.Head, goatBeard, cream)],
    };

    internal static readonly Quadruped Horse = new()
    {
        Body = new(.58f, .6f, .94f),
        LegLength = .82f,
        LegThickness = .24f,
        NeckLength = .5f,
        NeckAngle = 34,
        Tail = TailShape.Flowing,
        TailTipColour = bark,
        BodyColour = new(0xB06A3A),
        FootColour = bark,
        Head = new()
        {
            Size = .7f,
            SnoutSize = new(.54f, .46f, .62f),
            SnoutDrop = .44f,
            MuzzleColour = new(0xEBD0AA),
            Nose = Nose.Holes,
            NoseColour = new(0x6E4630),
            Ear = Ear.Horse,
        },
        Extras = AnimalParts.CreateMane(bark),
    };

    internal static readonly Quadruped Pony = Horse with
    {
        Body = new(.58f, .58f, .82f),
        LegLength = .56f,
        NeckLength = .34f,
        TailTipColour = cream,
        BodyColour = new(0xE2B07A),
        FootColour = new(0x8A5A3A),
        Pattern = [new(patches.Scaled(.86f), cream)],
        Head = Horse.Head with { MuzzleColour = cream },
        Extras = AnimalParts.CreateMane(cream, neck: .34f),
    };

    internal static readonly Quadruped Donkey = Horse with
    {
        Body = new(.54f, .56f, .8f),
        LegLength = .6f,
        NeckLength = .3f,
        Tail = TailShape.Tuft,
        TailTipColour = ink,
        BodyColour = new(0x9C9490),
        BellyColour = cream,
        FootColour = new(0x5A504E),
        Head = Horse.Head with { MuzzleColour = snow, Ear = Ear.Long with { TipOffset = default, Lean = new(-4, 0, -16) }, EarSize = .74f },
        Extras = AnimalParts.CreateMane(ink, neck: .3f),
    };

    static readonly Shape llamaFleece = AnimalParts.CreateWool(new(.68f, .64f, .82f), 26, .3f);
    static readonly Shape llamaCap = AnimalParts.CreateWool(new(.62f, .42f, .58f), 7, .34f).At(0, .8f, -.06f);

    static readonly Colour llamaColour = new(0xF0DCC0);

    internal static readonly Quadruped Llama = new()
    {
        Body = new(.52f, .52f, .68f),
        LegLength = .58f,
        LegThickness = .17f,
        NeckLength = .95f,
        NeckAngle = 12,
        NeckThickness = .74f,
        BodyColour = llamaColour,
        FootColour = new(0xC9A27C),
        Head = new()
        {
            Size = .5f,
            SnoutSize = new(.48f, .42f, .52f),
            SnoutDrop = .3f,
            MuzzleColour = snow,
            CheekColour = rose,
            NoseColour = new(0x8A5A50),
            EyeSize = .21f,
            Ear = Ear.Long with { TipOffset = default },
            EarSize = .52f,
        },
        Extras =
        [
            new(Joint.Body, llamaFleece, llamaColour),
            new(Joint.Head, llamaCap, llamaColour),
            new(Joint.Neck, DrawCollarWithBells),
        ],
    };

    static void DrawCollarWithBells(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .34f, .07f), pitch: 12);
        mesh.Paint = Palette.Poppy;
        mesh.AddRevolved(segments: 20, edgeRadius: .04f, new(.36f, -.07f), new(.46f, -.06f), new(.46f, .06f), new(.36f, .07f));
        foreach (var (i, direction) in Angle.Directions(8).Index())
        {
            mesh.Paint = new[] { Palette.Honey, Palette.Lagoon, Palette.Blossom }[i % 3];
            mesh.AddSphere(direction.AtRadius(.46f, -.09f), radius: .085f, detail: 2);
        }
    }

    internal static readonly Bird Hen = new()
    {
        BodyColour = snow,
        BeakColour = Palette.Honey,
        Head = new() { Size = .42f, EyeSize = .2f },
        Extras = AnimalParts.CreateComb(.8f),
    };

    static readonly Shape sickleFeather = Sdf.CapsuleChain(radius: .13f, endRadius: .07f,
        new(0, .3f, -.5f), new(0, .78f, -.78f), new(0, .82f, -1.08f), new(0, .6f, -1.22f));
    static readonly Shape sideFeathers = Sdf.CapsuleChain(radius: .12f, endRadius: .07f,
        new(.08f, .24f, -.5f), new(.16f, .58f, -.82f), new(.17f, .5f, -1.06f)).Mirrored();
    static readonly Shape cocksTail = Sdf.SmoothUnion(.03f, sickleFeather, sideFeathers);

    internal static readonly Bird Rooster = new()
    {
        Body = new(.46f, .48f, .52f),
        NeckLength = .16f,
        BodyColour = new(0xC9602E),
        BellyColour = new(0xE89A3C),
        WingColour = new(0x8A3A26),
        BeakColour = Palette.Honey,
        Head = new() { Size = .42f, EyeSize = .2f },
        Extras = [.. AnimalParts.CreateComb(1.15f), new(Joint.Body, cocksTail, Palette.Pine)],
    };

    internal static readonly Bird Duck = new()
    {
        LegLength = .16f,
        BeakSize = new(.42f, .17f, .5f),
        TailEnd = new(0, .3f, -.64f),
        BodyColour = snow,
        Head = new() { Size = .47f, EyeSize = .18f },
    };

    internal static readonly Bird Goose = Duck with
    {
        Body = new(.48f, .48f, .62f),
        LegLength = .26f,
        NeckLength = .62f,
        NeckThickness = .52f,
        BeakSize = new(.36f, .22f, .52f),
        Head = Duck.Head with { Size = .4f },
    };

    static readonly Shape wattle =
        Sdf.CapsuleChain(radius: .16f, endRadius: .11f, new(.04f, .06f, 1.14f), new(.16f, -.42f, 1.18f), new(.12f, -.8f, 1.06f));
    static readonly Shape fanRim = p => .78f - new Vector2(p.X, p.Y - .2f).Length();

    internal static readonly Bird Turkey = new()
    {
        Body = new(.52f, .54f, .52f),
        LegLength = .26f,
        NeckLength = .26f,
        NeckThickness = .56f,
        BodyColour = new(0x7A4F38),
        BeakColour = Palette.Honey,
        Head = new() { Size = .36f, EyeSize = .21f },
        Extras =
        [
            new(Joint.Head, wattle, Palette.Poppy),
            new(Joint.Body, CreateTailFan(), new Colour(0x9A6238), flattening: new(1, 1, .8f), new PaintRegion(fanRim, cream)),
        ],
    };

    static Shape CreateTailFan()
    {
        var feathers = Angle.DirectionsBetween(0, 180, steps: 8).Select(direction =>
            Sdf.Capsule(new(0, .1f, -.5f), new(direction.X * .86f, .22f + direction.Y * .86f, -.66f), radius: .13f, endRadius: .21f));
        return Sdf.SmoothUnion(.03f, [.. feathers]);
    }

    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["cow"] = Cow,
        ["calf"] = Cow with { Proportions = Young, Extras = [] },
        ["pig"] = Pig,
        ["piglet"] = Pig with { Proportions = Young },
        ["sheep"] = Sheep,
        ["lamb"] = Sheep with { Proportions = Young },
        ["goat"] = Goat,
        ["horse"] = Horse,
        ["foal"] = Horse with { Proportions = Young, BodyColour = new(0xC98A54) },
        ["pony"] = Pony,
        ["donkey"] = Donkey,
        ["llama"] = Llama,
        ["grey pony"] = Pony with { BodyColour = new(0x9AA0B0), Extras = AnimalParts.CreateMane(ink, neck: .34f) },
        ["white pony"] = Pony with { BodyColour = snow, Extras = AnimalParts.CreateMane(Palette.Honey, neck: .34f) },
        ["brown pony"] = Pony with { BodyColour = new(0x9A5A32) },
        ["hen"] = Hen,
        ["rooster"] = Rooster,
        ["chick"] = Hen with { Proportions = Young, BodyColour = Palette.Honey, BeakColour = Palette.Carrot, Extras = [] },
        ["duck"] = Duck,
        ["duckling"] = Duck with { Proportions = Young, BodyColour = Palette.Honey },
        ["drake"] = Duck with
        {
            BodyColour = new(0x2E9A68),
            BellyColour = new(0xA8683E),
            WingColour = new(0xC8BCAA),
            BeakColour = Palette.Honey,
            LegColour = Palette.Carrot,
        },
        ["goose"] = Goose,
        ["turkey"] = Turkey,
    };
}
