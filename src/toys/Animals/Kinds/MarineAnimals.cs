using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals;

/// <summary>Body plans of animals of the sea and the polar regions.</summary>
static class MarineAnimals
{
    static readonly Colour cream = AnimalColours.Cream;
    static readonly Colour ink = AnimalColours.Ink;
    static readonly Colour snow = AnimalColours.Snow;
    static readonly Colour rose = AnimalColours.Rose;
    static readonly Colour orcaColour = new(0x353A4C);
    static readonly Colour dolphinColour = new(0x6FA8D4);
    static readonly Colour sharkColour = new(0x7C92A8);
    static readonly Colour rayColour = new(0x7A86C8);

    internal static readonly Quadruped PolarBear = new()
    {
        Body = new(.76f, .72f, .98f),
        LegLength = .46f,
        LegThickness = .32f,
        NeckLength = .08f,
        NeckAngle = 62,
        BodyColour = snow,
        Head = new()
        {
            Size = .82f,
            SnoutSize = new(.44f, .34f, .42f),
            SnoutDrop = .3f,
            CheekColour = rose,
            Ear = Ear.Round,
            EarSize = .72f,
            InnerEarColour = new(0xD8C8BE),
        },
    };

    static readonly Shape chestFur = AnimalParts.CreateWool(new(.46f, .3f, .42f), 9, .2f).At(0, .1f, .16f);

    internal static readonly Quadruped Reindeer = WoodlandAnimals.Deer with
    {
        Body = new(.54f, .54f, .78f),
        LegLength = .62f,
        LegThickness = .2f,
        NeckLength = .3f,
        BodyColour = new(0x8E6248),
        Pattern = [],
        Head = WoodlandAnimals.Deer.Head with { Size = .66f, NoseColour = new(0x4A2F24), EarSize = .95f },
        Extras = [.. WoodlandAnimals.Deer.Extras, new(Joint.Neck, chestFur, cream), new(Joint.Neck, DrawCollarWithBell)],
    };

    static void DrawCollarWithBell(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .32f, .12f), pitch: 24);
        mesh.Paint = Palette.Poppy;
        mesh.AddRevolved(segments: 20, edgeRadius: .04f, new(.28f, -.06f), new(.38f, -.05f), new(.38f, .05f), new(.28f, .06f));
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(0, -.08f, .4f), radius: .1f, detail: 3);
    }

    static readonly Shape turtleShell = Sdf.Ellipsoid(.72f, .5f, .8f).At(0, .02f, -.02f)
        .IntersectedWith(.06f, Sdf.HalfSpace(-Vector3.UnitY, height: .02f))
        .UnionWith(.05f, Sdf.Cylinder(radius: .7f, halfHeight: .09f, cornerRadius: .08f).Scaled(1, 1, 1.1f).At(0, -.02f, -.02f));

    // Body plan of a turtle: round and flat, with flippers instead of legs.
    internal static readonly Quadruped Turtle = new()
    {
        Body = new(.5f, .32f, .56f),
        LegLength = .12f,
        FlipperLength = .74f,
        NeckLength = .24f,
        NeckAngle = 64,
        NeckThickness = .5f,
        BodyColour = new(0x5EBB8C),
        BellyColour = cream,
        Head = new()
        {
            Size = .5f,
            SnoutSize = new(.44f, .34f, .26f),
            SnoutDrop = .26f,
            CheekColour = new(0xF0A080),
            Nose = Nose.Holes,
            NoseColour = new(0x3A8A64),
            EyeSize = .22f,
        },
        Extras =
        [
            new(Joint.Body, turtleShell,
                new Colour(0x2F7A5A).WithGloss(.4f), flattening: null,
                new PaintRegion(AnimalParts.CreateShellPlates(.42f), new Colour(0x8FCB6A).WithGloss(.4f))),
        ],
    };

    static readonly Shape whiteFace = Sdf.SmoothUnion(.08f,
        Sdf.Sphere(.48f).At(.4f, .1f, .82f).Mirrored(),
        Sdf.Sphere(.44f).At(0, -.3f, .8f));
    static readonly Shape penguinBeak = Sdf.Ellipsoid(.24f, .16f, .34f).At(0, -.12f, .98f);

    internal static readonly Biped Penguin = new()
    {
        Body = new(.54f, .66f, .48f),
        LegLength = .08f,
        LegThickness = .16f,
        ArmLength = .72f,
        ArmThickness = .16f,
        HasWings = true,
        BodyColour = new(0x33405C),
        BellyColour = snow,
        FootColour = Palette.Carrot,
        Head = new()
        {
            Size = .6f,
            SnoutSize = default,
            CheekColour = new(0xF0B0A8),
            Nose = Nose.None,
            SmileWidth = 0,
            EyeSize = .18f,
            EyeDirection = new(.44f, .08f, .88f),
            Pattern = [new(whiteFace, snow.WithGloss(.3f))],
        },
        Extras = [new(Joint.Head, penguinBeak, Palette.Carrot)],
    };

    internal static readonly SerpentineBody Seal = new()
    {
        SegmentRadii = [.5f, .44f, .3f, .16f],
        HeightRatio = .94f,
        FlipperLength = .5f,
        NeckLength = .26f,
        BodyColour = new(0x8FA0B4),
        BellyColour = new(0xDDE4EA),
        Head = new()
        {
            Size = .6f,
            SnoutSize = new(.5f, .32f, .26f),
            SnoutDrop = .28f,
            MuzzleColour = new(0xDDE4EA),
            NoseColour = ink,
            EyeSize = .22f,
        },
    };

    static readonly Shape tusks = Sdf.Capsule(new(.24f, -.62f, 1.00f), new(.27f, -1.24f, 1.04f), radius: .11f, endRadius: .06f).Mirrored();

    internal static readonly SerpentineBody Walrus = Seal with
    {
        SegmentRadii = [.66f, .58f, .42f, .22f],
        NeckLength = .28f,
        BodyColour = new(0xA8765C),
        BellyColour = new(0xC99A7C),
        Head = Seal.Head with { Size = .68f, SnoutSize = new(.64f, .42f, .34f), MuzzleColour = new(0xDDBEA4), EyeSize = .17f },
        Extras = [new(Joint.Head, tusks, snow)],
    };

    internal static readonly Fish Goldfish = new() { BodyColour = Palette.Carrot, BellyColour = cream };

    static readonly Shape clownfishBands = Sdf.SmoothUnion(0,
        Sdf.Box(9, 9, .115f, cornerRadius: .02f).At(0, 0, .3f),
        Sdf.Box(9, 9, .1f, cornerRadius: .02f).At(0, 0, -.16f),
        Sdf.Box(9, 9, .07f, cornerRadius: .02f).At(0, 0, -.58f));

    internal static readonly Fish Clownfish = new()
    {
        BodyColour = new(0xF07A28),
        FinColour = new(0xF07A28),
        EyeDirection = new(.74f, .18f, 1.1f),
        Pattern = [new(clownfishBands, snow.WithGloss(.6f))],
    };

    static readonly Shape darkBack = Sdf.Sphere(.4f).At(0, .5f, -.3f).Scaled(1, 1, 1.3f);

    internal static readonly Fish BlueFish = new()
    {
        Body = new(.34f, .56f, .56f),
        BodyColour = Palette.Ocean,
        FinColour = Palette.Honey,
        Pattern = [new(darkBack, Palette.Night.WithGloss(.6f))],
    };

    internal static readonly Fish Pufferfish = new()
    {
        Body = new(.58f, .56f, .58f),
        FinLength = .28f,
        HasCrest = false,
        BodyColour = new(0xF2C84B),
        BellyColour = cream,
        FinColour = new(0xE8A030),
        EyeSize = .16f,
        Smile = new(.2f, -.2f),
        Extras = [new(Joint.Body, AnimalParts.CreateQuills(new(.56f, .54f, .58f), 46, length: .16f, new Colour(0xD89A2C)))],
    };

    internal static readonly Fish Whale = new()
    {
        Proportions = AdultOfSize(1.3f),
        IsWhale = true,
        Body = new(1.12f, 1.0f, 1.4f),
        FinLength = .66f,
        BodyColour = new(0x4E8ACB),
        BellyColour = snow,
        EyeSize = .19f,
        EyeDirection = new(1.0f, -.02f, .86f),
        Smile = new(.72f, -.38f),
    };

    static readonly Shape eyePatches = Sdf.Ellipsoid(.5f, .17f, .26f).At(.8f, .26f, .62f).Mirrored();
    static readonly Shape orcaFin =
        Sdf.CapsuleChain(radius: .36f, endRadius: .1f, new(0, .6f, .1f), new(0, 1.02f, -.1f), new(0, 1.26f, -.36f));

    internal static readonly Fish Orca = Whale with
    {
        Body = new(.92f, .86f, 1.34f),
        BodyColour = orcaColour,
        EyeDirection = new(1.0f, -.1f, 1.1f),
        Pattern = [new(eyePatches, snow.WithGloss(.6f))],
        Extras = [new(Joint.Body, orcaFin, orcaColour.WithGloss(.6f), flattening: new(.45f, 1, 1))],
    };

    internal static readonly Fish Narwhal = Whale with
    {
        Body = new(.82f, .78f, 1.16f),
        FinLength = .5f,
        BodyColour = new(0x9AB4CC),
        Extras = [new(Joint.Body, DrawSpiralTusk)],
    };

    static void DrawSpiralTusk(MeshBuilder mesh)
    {
        mesh.Paint = cream;
        mesh.AddTube(segments: 9, t => .13f * (1 - t) + .02f, new(0, .26f, 1.28f), new(0, .52f, 2.3f));
        mesh.Paint = Palette.Straw;
        mesh.AddTube(radius: .035f, segments: 6, [.. Enumerable.Range(0, 18).Select(GetGroovePoint)]);

        static Vector3 GetGroovePoint(int i)
        {
            float progress = i / 18f;
            float tuskRadius = .135f * (1 - progress) + .02f;
            var offset = Angle.Direction(i * 75) * tuskRadius;
            return new(offset.X, .28f + .24f * progress + offset.Y, 1.34f + .9f * progress);
        }
    }

    static readonly Shape dolphinSnout = Sdf.Capsule(new(0, -.14f, .84f), new(0, -.17f, 1.38f), radius: .22f, endRadius: .13f);
    static readonly Shape dolphinFin =
        Sdf.CapsuleChain(radius: .22f, endRadius: .08f, new(0, .36f, .06f), new(0, .62f, -.12f), new(0, .74f, -.34f));

    internal static readonly Fish Dolphin = new()
    {
        IsWhale = true,
        Body = new(.46f, .48f, .92f),
        FinLength = .44f,
        TailStemThickness = .36f,
        BodyColour = dolphinColour,
        BellyColour = snow,
        EyeSize = .13f,
        EyeDirection = new(.84f, .1f, .86f),
        Smile = new(.3f, -.24f),
        ExtraShape = dolphinSnout,
        Extras = [new(Joint.Body, dolphinFin, dolphinColour.WithGloss(.6f), flattening: new(.42f, 1, 1))],
    };

    static readonly Shape sharkFin =
        Sdf.CapsuleChain(radius: .3f, endRadius: .07f, new(0, .4f, .12f), new(0, .78f, -.1f), new(0, 1.02f, -.3f));

    static readonly Vector3 sharkBodySize = new(.6f, .56f, 1.04f);

    internal static readonly Fish Shark = new()
    {
        Body = sharkBodySize,
        FinLength = .56f,
        TailStemThickness = .32f,
        HasCrest = false,
        BodyColour = sharkColour,
        BellyColour = snow,
        FinColour = sharkColour,
        EyeSize = .15f,
        EyeDirection = new(.92f, .22f, .78f),
        Smile = default,
        Extras = [new(Joint.Body, sharkFin, sharkColour.WithGloss(.6f), flattening: new(.4f, 1, 1)), new(Joint.Body, DrawGrin)],
    };

    internal static readonly Fish Ray = new()
    {
        Body = new(.5f, .28f, .6f),
        FinLength = .36f,
        SideFinScale = 2.4f,
        TailStemThickness = .16f,
        HasCrest = false,
        BodyColour = rayColour,
        BellyColour = snow,
        FinColour = rayColour,
        EyeSize = .14f,
        EyeDirection = new(.5f, .34f, .8f),
        Smile = new(.3f, -.1f),
    };

    /// <summary>Draws a shark's wide mouth with small round teeth.</summary>
    static void DrawGrin(MeshBuilder mesh)
    {
        // The body is a little in front of the fish's origin.
        const float BodyOffset = .208f;
        const float MouthHeight = -.36f;
        const float TeethHeight = -.41f;
        var skin = Sdf.Ellipsoid(sharkBodySize.X, sharkBodySize.Y, sharkBodySize.Z).At(0, 0, BodyOffset);

        mesh.Paint = AnimalColours.Ink;
        mesh.AddTube(radius: .035f, segments: 5, [.. Enumerable.Range(-4, 9).Select(i => FindPointOnGrin(i, MouthHeight))]);
        mesh.Paint = AnimalColours.Snow;
        for (int i = -3; i <= 3; i++)
            mesh.AddSphere(FindPointOnGrin(i, TeethHeight), new Vector3(.05f, .065f, .05f), detail: 1);

        // Point 0 is in the middle. The corners of the mouth are higher.
        Vector3 FindPointOnGrin(int i, float middleHeight) =>
            skin.FindSurfacePoint(new(0, 0, .2f), new(i * .15f, middleHeight + .012f * i * i, 1));
    }

    internal static readonly TentacledBody Octopus = new()
    {
        BodyColour = new(0xE8688A),
        BellyColour = new(0xFFC4CE),
        Head = new()
        {
            Size = .72f,
            SkullSize = new(1, 1.12f, .94f),
            SnoutSize = default,
            SnoutDrop = .3f,
            CheekColour = new(0xC8405E),
            Nose = Nose.None,
            SmileWidth = 1.5f,
            EyeSize = .21f,
            EyeDirection = new(.5f, -.06f, .9f),
        },
    };

    static readonly Shape jellyfishSpots = Patterns.Dots(new(.3f, .7f, .42f, .13f), new(.62f, .5f, .1f, .12f), new(0, .84f, .1f, .14f))
        .Mirrored();

    internal static readonly TentacledBody Jellyfish = new()
    {
        ArmLength = .85f,
        ArmThickness = .1f,
        HasHangingArms = true,
        BodyColour = new(0xB08AE0),
        Head = new()
        {
            Size = .66f,
            SkullSize = new(1.12f, .84f, 1.05f),
            SnoutSize = default,
            SnoutDrop = .24f,
            CheekColour = new(0xF08AB8),
            Nose = Nose.None,
            EyeSize = .19f,
            EyeDirection = new(.42f, -.02f, .92f),
            Pattern = [new(jellyfishSpots, new Colour(0xE0C8FF).WithGloss(.5f))],
        },
    };

    static readonly Shape starfishKnobs = Patterns.Dots(
        new(.42f, 0, .3f, .085f), new(.62f, .02f, .22f, .07f), new(0, .6f, .28f, .085f), new(0, .8f, .2f, .06f),
        new(0, -.42f, .28f, .08f));

    internal static readonly StarfishBody Starfish = new()
    {
        BodyColour = new(0xF0883C),
        Pattern = [new(starfishKnobs, new Colour(0xFFC88A))],
    };

    internal static readonly Bird Seagull = new()
    {
        LegLength = .24f,
        BeakSize = new(.25f, .2f, .54f),
        TailEnd = new(0, .1f, -.74f),
        BodyColour = snow,
        WingColour = new(0xB4BCC6),
        BeakColour = Palette.Honey,
        Head = new() { Size = .43f, EyeSize = .19f },
    };

    static readonly Shape throatPouch = Sdf.Ellipsoid(.26f, .44f, .72f).At(0, -.46f, 1.36f);

    internal static readonly Bird Pelican = new()
    {
        Body = new(.5f, .48f, .6f),
        LegLength = .22f,
        NeckLength = .3f,
        NeckThickness = .56f,
        BeakSize = new(.26f, .16f, .96f),
        TailEnd = new(0, .14f, -.74f),
        BodyColour = snow,
        WingColour = new(0xA8B0BC),
        BeakColour = Palette.Carrot,
        Head = new() { Size = .42f, EyeSize = .19f },
        Extras = [new(Joint.Head, throatPouch, new Colour(0xF6B04A).WithGloss(.5f))],
    };

    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["polar bear"] = PolarBear,
        ["polar bear cub"] = PolarBear with { Proportions = Young },
        ["reindeer"] = Reindeer,
        ["penguin"] = Penguin,
        ["penguin chick"] = Penguin with { Proportions = Young, BodyColour = new(0x9AA6BA) },
        ["seal"] = Seal,
        ["walrus"] = Walrus,
        ["fish"] = Goldfish,
        ["clownfish"] = Clownfish,
        ["blue fish"] = BlueFish,
        ["pufferfish"] = Pufferfish,
        ["whale"] = Whale,
        ["whale calf"] = Whale with { Proportions = Young },
        ["orca"] = Orca,
        ["narwhal"] = Narwhal,
        ["dolphin"] = Dolphin,
        ["shark"] = Shark,
        ["ray"] = Ray,
        ["octopus"] = Octopus,
        ["jellyfish"] = Jellyfish,
        ["crab"] = new CrabBody { BodyColour = Palette.Poppy, BellyColour = new(0xF0A080) },
        ["turtle"] = Turtle,
        ["seahorse"] = new SeaHorse { BodyColour = new(0xF2A83C), BellyColour = new(0xFBDD8A), FinColour = new(0xE8663C) },
        ["starfish"] = Starfish,
        ["seagull"] = Seagull,
        ["pelican"] = Pelican,
    };
}
