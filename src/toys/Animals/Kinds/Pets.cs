using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals;

/// <summary>Body plans of pets.</summary>
static class Pets
{
    static readonly Colour cream = AnimalColours.Cream;
    static readonly Colour ink = AnimalColours.Ink;
    static readonly Colour snow = AnimalColours.Snow;
    static readonly Colour pink = new(0xE8808E);
    static readonly Colour pugMaskColour = new(0x4A3C3C);

    internal static readonly Quadruped Dog = new()
    {
        Tail = TailShape.RoundTipped,
        TailTipColour = cream,
        BodyColour = new(0xDE9A48),
        BellyColour = cream,
        FootColour = cream,
        Head = new() { MuzzleColour = cream, Ear = Ear.Floppy },
    };

    static readonly Shape darkEyePatches = Sdf.Sphere(.31f).At(.52f, .1f, .8f).Mirrored();

    internal static readonly Quadruped Pug = new()
    {
        Body = new(.5f, .48f, .58f),
        LegLength = .3f,
        LegThickness = .19f,
        Tail = TailShape.Curl,
        BodyColour = new(0xE6C79C),
        Head = new()
        {
            Size = .72f,
            SnoutSize = new(.5f, .34f, .22f),
            SnoutDrop = .28f,
            MuzzleColour = pugMaskColour,
            NoseColour = new(0x231A1C),
            EyeSize = .21f,
            EyeDirection = new(.58f, .12f, .82f),
            Ear = Ear.Floppy with { Direction = new(.72f, .66f, .2f), Lean = new(-34, 0, 30), TipOffset = default },
            EarSize = .54f,
            EarColour = pugMaskColour,
            Pattern = [new(darkEyePatches, pugMaskColour.WithGloss(.3f))],
        },
    };

    internal static readonly Quadruped AssistanceDog = Dog with
    {
        TailTipColour = null,
        BodyColour = new(0xE8C888),
        BellyColour = null,
        FootColour = null,
        Pattern =
            [new(Sdf.Box(9, 9, .24f, cornerRadius: .02f), Palette.Poppy), new(Sdf.Box(9, 9, .05f, cornerRadius: .02f), Palette.Honey)],
        Head = Dog.Head with { MuzzleColour = null },
        Extras = [new(Joint.Body, DrawHarnessHandle)],
    };

    internal static readonly Quadruped Cat = new()
    {
        Body = new(.44f, .44f, .64f),
        LegLength = .36f,
        LegThickness = .17f,
        Tail = TailShape.Slim,
        TailTipColour = snow,
        BodyColour = new(0x929BB0),
        BellyColour = snow,
        FootColour = snow,
        Head = new()
        {
            Size = .68f,
            SnoutSize = new(.42f, .26f, .22f),
            SnoutDrop = .34f,
            MuzzleColour = snow,
            NoseColour = pink,
            Ear = Ear.Pointed,
        },
    };

    static readonly Shape foreheadStripes = Sdf.Box(.06f, .3f, 1, cornerRadius: .05f).At(0, .96f, .3f)
        .UnionWith(0, Sdf.Box(.06f, .24f, 1, cornerRadius: .05f).At(.22f, .92f, .3f).Mirrored());

    static readonly Paint tabbyStripe = new Colour(0xB8602A).WithGloss(.3f);

    internal static readonly Quadruped Tabby = Cat with
    {
        BodyColour = new(0xE08A3C),
        Pattern = [new(Patterns.Stripes(spacing: .34f, fraction: .34f), tabbyStripe)],
        Head = Cat.Head with { Pattern = [new(foreheadStripes, tabbyStripe)] },
    };

    internal static readonly Quadruped Rabbit = new()
    {
        Body = new(.42f, .44f, .48f),
        LegLength = .2f,
        LegThickness = .15f,
        HaunchRadius = .26f,
        Tail = TailShape.Cotton,
        TailTipColour = snow,
        BodyColour = new(0xC9A27C),
        BellyColour = cream,
        FootColour = cream,
        Head = new()
        {
            Size = .6f,
            SnoutSize = new(.42f, .28f, .22f),
            SnoutDrop = .34f,
            MuzzleColour = cream,
            CheekColour = pink,
            NoseColour = pink,
            Ear = Ear.Long,
            EarSize = .95f,
        },
    };

    internal static readonly Quadruped GuineaPig = new()
    {
        Body = new(.44f, .4f, .54f),
        LegLength = .1f,
        LegThickness = .13f,
        Tail = TailShape.Knob,
        BodyColour = new(0xC9763A),
        FootColour = pink,
        Pattern = [new(Sdf.Sphere(.62f).At(0, .1f, -.62f), snow), new(Sdf.Sphere(.42f).At(.4f, .2f, .05f), ink)],
        Head = new()
        {
            Size = .52f,
            SkullSize = new(1, .92f, 1.04f),
            SnoutSize = new(.44f, .34f, .3f),
            SnoutDrop = .26f,
            MuzzleColour = snow,
            NoseColour = pink,
            Ear = Ear.Leaf,
            EarSize = .72f,
            Pattern = [new(Sdf.Box(.2f, 1, 2, cornerRadius: .1f).At(0, .8f, .6f), snow)],
        },
    };

    internal static readonly Quadruped Mouse = new()
    {
        Body = new(.34f, .34f, .42f),
        LegLength = .12f,
        LegThickness = .1f,
        Tail = TailShape.Slim with { Tip = TailShape.Everywhere },
        TailTipColour = pink,
        BodyColour = new(0xB4B0BC),
        BellyColour = snow,
        FootColour = pink,
        Head = new()
        {
            Size = .48f,
            SnoutSize = new(.34f, .28f, .42f),
            SnoutDrop = .26f,
            NoseColour = pink,
            EyeSize = .2f,
            Ear = Ear.Round,
            EarSize = 1.5f,
        },
    };

    static readonly Shape tortoiseShell = Sdf.Ellipsoid(.74f, .62f, .78f).At(0, .04f, -.04f)
        .IntersectedWith(.06f, Sdf.HalfSpace(-Vector3.UnitY, height: .04f))
        .UnionWith(.05f, Sdf.Cylinder(radius: .72f, halfHeight: .1f, cornerRadius: .09f).Scaled(1, 1, 1.05f).At(0, -.02f, -.04f));

    internal static readonly Quadruped Tortoise = new()
    {
        Body = new(.52f, .36f, .56f),
        LegLength = .2f,
        LegThickness = .17f,
        NeckLength = .22f,
        NeckAngle = 62,
        NeckThickness = .5f,
        BodyColour = new(0xA9B65A),
        Head = new()
        {
            Size = .46f,
            SnoutSize = new(.42f, .34f, .3f),
            SnoutDrop = .26f,
            CheekColour = new(0xE8A070),
            Nose = Nose.Holes,
            NoseColour = new(0x6A7A3A),
            EyeSize = .21f,
        },
        Extras =
        [
            new(Joint.Body, tortoiseShell,
                new Colour(0x9A6A3C).WithGloss(.4f), flattening: null,
                new PaintRegion(AnimalParts.CreateShellPlates(.44f), new Colour(0xD8A85C).WithGloss(.4f))),
        ],
    };

    static readonly Shape hamsterCheeks = Sdf.Sphere(.44f).At(.54f, -.32f, .4f).Mirrored();

    internal static readonly Biped Hamster = new()
    {
        Body = new(.42f, .4f, .38f),
        LegLength = .06f,
        LegThickness = .13f,
        ArmLength = .34f,
        ArmThickness = .085f,
        Tail = new(Sdf.Sphere(.06f).At(0, 0, -.02f), TailShape.Everywhere),
        TailTipColour = pink,
        BodyColour = new(0xE0A25A),
        BellyColour = snow,
        FootColour = pink,
        Head = new()
        {
            Size = .5f,
            SkullSize = new(1.08f, .92f, .92f),
            SnoutSize = new(.36f, .24f, .22f),
            SnoutDrop = .24f,
            ExtraShape = hamsterCheeks,
            MuzzleColour = snow,
            NoseColour = pink,
            EyeSize = .2f,
            Ear = Ear.Small,
            EarSize = 1.2f,
            Pattern = [new(Sdf.Sphere(.5f).At(.6f, -.44f, .56f).Mirrored(), snow)],
        },
    };

    internal static readonly Bird Parrot = new()
    {
        Body = new(.38f, .5f, .36f),
        LegLength = .1f,
        NeckLength = .02f,
        WingLength = 1.25f,
        BeakSize = new(.3f, .3f, .34f),
        BeakHook = .3f,
        TailEnd = new(0, -.38f, -.66f),
        TailThickness = .12f,
        BodyColour = Palette.Poppy,
        WingColour = Palette.Ocean,
        BeakColour = new(0x46405A),
        LegColour = new(0x5A5468),
        Pattern = [new(Sdf.HalfSpace(Vector3.UnitY, height: -.42f), Palette.Honey)],
        Head = new()
        {
            Size = .46f,
            EyeSize = .19f,
            EyeDirection = new(.62f, .12f, .8f),
            Pattern = [new(Sdf.Sphere(.4f).At(.6f, .02f, .74f).Mirrored(), snow)],
        },
    };

    static readonly Shape headFeathers =
        Sdf.CapsuleChain(radius: .12f, endRadius: .05f, new(0, .86f, .1f), new(0, 1.12f, -.02f), new(0, 1.22f, -.24f));

    internal static readonly Bird Budgie = new()
    {
        Body = new(.34f, .38f, .36f),
        LegLength = .12f,
        NeckLength = .02f,
        BeakSize = new(.24f, .22f, .3f),
        TailEnd = new(0, .02f, -.62f),
        BodyColour = Palette.Honey,
        BellyColour = new(0xFFE88A),
        WingColour = Palette.Carrot,
        BeakColour = Palette.Carrot,
        Head = new() { Size = .42f, EyeSize = .21f },
        Extras = [new(Joint.Head, headFeathers, Palette.Honey)],
    };

    internal static readonly Quadruped Dalmatian = Dog with
    {
        TailTipColour = ink,
        BodyColour = snow,
        BellyColour = null,
        FootColour = null,
        Pattern = [new(AnimalParts.CreateSpeckles(spacing: .36f, radius: .1f), ink)],
        Head = Dog.Head with
        {
            MuzzleColour = null,
            Pattern = [new(Sdf.Sphere(.2f).At(.5f, .78f, .3f), ink), new(Sdf.Sphere(.14f).At(-.34f, .9f, .2f), ink)],
        },
    };

    static void DrawHarnessHandle(MeshBuilder mesh)
    {
        mesh.Paint = AnimalColours.Ink;
        mesh.AddTube(radius: .05f, segments: 6, new(.34f, .4f, .02f), new(.3f, .92f, -.34f), new(-.3f, .92f, -.34f), new(-.34f, .4f, .02f));
    }

    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["dog"] = Dog,
        ["puppy"] = Dog with { Proportions = Young },
        ["pug"] = Pug,
        ["white pug"] = Pug with { BodyColour = snow },
        ["dalmatian"] = Dalmatian,
        ["assistance dog"] = AssistanceDog,
        ["cat"] = Cat,
        ["kitten"] = Cat with { Proportions = Young, BodyColour = new(0xB08258) },
        ["black cat"] =
            Cat with { BodyColour = new(0x45404C), TailTipColour = null, BellyColour = null, Head = Cat.Head with { MuzzleColour = null } },
        ["white cat"] = Cat with { BodyColour = snow },
        ["tabby"] = Tabby,
        ["rabbit"] = Rabbit,
        ["guinea pig"] = GuineaPig,
        ["hamster"] = Hamster,
        ["mouse"] = Mouse,
        ["tortoise"] = Tortoise,
        ["parrot"] = Parrot,
        ["budgie"] = Budgie,
    };
}
