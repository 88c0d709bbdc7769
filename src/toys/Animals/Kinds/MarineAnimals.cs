using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals;

/// <summary>Body plans of animals of the sea and the polar regions.</summary>
static class MarineAnimals
{
    static readonly Colour cream = AnimalColours.Cream;
    static readonly Colour ink = AnimalColours.Ink;
    static readonly Colour snow = AnimalColours.Snow;
    static readonly Colour rose = AnimalColours.Rose;
    static readonly Colour pink = new(0xE8808E);

    internal static readonly Quadruped
        PolarBear = new()
        {
            Body = new(.76f, .72f, .98f), LegLength = .46f, LegThickness = .32f, NeckLength = .08f, NeckAngle = 62, Fur = snow,
            Head = new()
            {
                Size = .82f, SnoutSize = new(.44f, .34f, .42f), SnoutDrop = .30f, Ear = Ear.Round, EarSize = .72f,
                InnerEarColour = new(0xD8C8BE), CheekColour = rose,
            },
        },
        Reindeer = WoodlandAnimals.Deer with
        {
            Body = new(.54f, .54f, .78f), LegLength = .62f, LegThickness = .20f, NeckLength = .30f, Fur = new(0x8E6248), Pattern = [],
            Head = WoodlandAnimals.Deer.Head with { Size = .66f, NoseColour = new(0x4A2F24), EarSize = .95f },
            Extras =
            [
                .. WoodlandAnimals.Deer.Extras,
                new(Joint.Neck, AnimalParts.Wool(new(.46f, .30f, .42f), 9, .20f).At(0, .10f, .16f), cream),
                new(Joint.Neck, mesh =>
                {
                    using var _ = mesh.PushTransform(new Vector3(0, .32f, .12f), pitch: 24);
                    mesh.Paint = Palette.Poppy;
                    mesh.AddRevolved(20, .04f, new(.28f, -.06f), new(.38f, -.05f), new(.38f, .05f), new(.28f, .06f));
                    mesh.Paint = Palette.Honey;
                    mesh.AddSphere(new(0, -.08f, .40f), .10f, 3);
                }),
            ],
        },
        // Round and flat, with flippers instead of legs.
        Turtle = new()
        {
            Body = new(.50f, .32f, .56f), LegLength = .12f, FlipperLength = .74f, NeckLength = .24f, NeckAngle = 64, NeckThickness = .5f,
            Fur = new(0x5EBB8C), Belly = cream,
            Head = new()
            {
                Size = .50f, SnoutSize = new(.44f, .34f, .26f), SnoutDrop = .26f, Nose = Nose.Holes, NoseColour = new(0x3A8A64),
                EyeSize = .22f, CheekColour = new(0xF0A080),
            },
            Extras =
            [
                new(Joint.Body, Sdf.Ellipsoid(.72f, .50f, .80f).At(0, .02f, -.02f)
                    .Intersect(.06f, Sdf.HalfSpace(-Vector3.UnitY, .02f)).UnionWith(.05f,
                    Sdf.Cylinder(.70f, .09f, .08f).Scaled(1, 1, 1.1f).At(0, -.02f, -.02f)),
                    new Colour(0x2F7A5A).WithGloss(.4f), null,
                    new PaintRegion(AnimalParts.Plates(.42f), new Colour(0x8FCB6A).WithGloss(.4f))),
            ],
        };

    internal static readonly Biped Penguin = new()
    {
        Body = new(.54f, .66f, .48f), LegLength = .08f, LegThickness = .16f, ArmLength = .72f, ArmThickness = .16f, HasWings = true,
        Fur = new(0x33405C), Belly = snow, FootColour = Palette.Carrot,
        Head = new()
        {
            Size = .60f, SnoutSize = default, Nose = Nose.None, SmileWidth = 0, CheekColour = new(0xF0B0A8), EyeSize = .18f,
            EyeDirection = new(.44f, .08f, .88f),
            Pattern = [new(Sdf.SmoothUnion(.08f, Sdf.Sphere(.48f).At(.40f, .10f, .82f).Mirrored(), Sdf.Sphere(.44f).At(0, -.30f, .80f)),
                snow.WithGloss(.3f))],
        },
        Extras = [new(Joint.Head, Sdf.Ellipsoid(.24f, .16f, .34f).At(0, -.12f, .98f), Palette.Carrot)],
    };

    internal static readonly SerpentineBody Seal = new()
    {
        SegmentRadii = [.50f, .44f, .30f, .16f], HeightRatio = .94f, NeckLength = .26f, FlipperLength = .50f, Fur = new(0x8FA0B4),
        Belly = new(0xDDE4EA),
        Head = new()
        {
            Size = .60f, SnoutSize = new(.50f, .32f, .26f), SnoutDrop = .28f, MuzzleColour = new(0xDDE4EA), NoseColour = ink,
            EyeSize = .22f, Pattern = [],
        },
    };
    internal static readonly SerpentineBody Walrus = Seal with
    {
        SegmentRadii = [.66f, .58f, .42f, .22f], Fur = new(0xA8765C), Belly = new(0xC99A7C), NeckLength = .28f,
        Head = Seal.Head with { Size = .68f, SnoutSize = new(.64f, .42f, .34f), MuzzleColour = new(0xDDBEA4), EyeSize = .17f },
        Extras = [new(Joint.Head, Sdf.Capsule(new(.24f, -.62f, 1.00f), new(.27f, -1.24f, 1.04f), .11f, .06f).Mirrored(), snow)],
    };

    internal static readonly Fish Goldfish = new() { Fur = Palette.Carrot, Belly = cream };
    internal static readonly Fish Clownfish = new()
    {
        Fur = new(0xF07A28), FinColour = new(0xF07A28), Pattern = [new(Sdf.SmoothUnion(0, Sdf.Box(9, 9, .115f, .02f).At(0, 0, .30f),
            Sdf.Box(9, 9, .10f, .02f).At(0, 0, -.16f), Sdf.Box(9, 9, .07f, .02f).At(0, 0, -.58f)), snow.WithGloss(.6f))],
        EyeDirection = new(.74f, .18f, 1.10f),
    };
    internal static readonly Fish BlueFish = new() { Fur = Palette.Ocean, FinColour = Palette.Honey, Body = new(.34f, .56f, .56f),
            Pattern = [new(Sdf.Sphere(.40f).At(0, .50f, -.30f).Scaled(1, 1, 1.3f), Palette.Night.WithGloss(.6f))] };
    internal static readonly Fish Pufferfish = new()
    {
        Fur = new(0xF2C84B), FinColour = new(0xE8A030), Body = new(.58f, .56f, .58f), Belly = cream, FinLength = .28f, HasCrest = false,
        Smile = new(.20f, -.20f), EyeSize = .16f,
        Extras = [new(Joint.Body, AnimalParts.CreateQuills(new(.56f, .54f, .58f), 46, .16f, new Colour(0xD89A2C)))],
    };
    internal static readonly Fish Whale = new()
    {
        Proportions = AdultOfSize(1.3f),
        IsWhale = true, Body = new(1.12f, 1.0f, 1.40f), FinLength = .66f, EyeSize = .19f, EyeDirection = new(1.0f, -.02f, .86f),
        Smile = new(.72f, -.38f), Fur = new(0x4E8ACB), Belly = snow,
    };
    internal static readonly Fish Orca = Whale with
    {
        Body = new(.92f, .86f, 1.34f), Fur = new(0x353A4C),
        Pattern = [new(Sdf.Ellipsoid(.5f, .17f, .26f).At(.80f, .26f, .62f).Mirrored(),
            snow.WithGloss(.6f))], EyeDirection = new(1.0f, -.10f, 1.1f),
        Extras = [new(Joint.Body, Sdf.CapsuleChain(.36f, .10f, new(0, .60f, .10f), new(0, 1.02f, -.10f), new(0, 1.26f, -.36f)),
            new Colour(0x353A4C).WithGloss(.6f), new(.45f, 1, 1))],
    };
    internal static readonly Fish Narwhal = Whale with
    {
        Body = new(.82f, .78f, 1.16f), Fur = new(0x9AB4CC), FinLength = .50f,
        Extras = [new(Joint.Body, mesh =>
        {
            mesh.Paint = cream;
            mesh.AddTube(9, t => .13f * (1 - t) + .02f, new(0, .26f, 1.28f), new(0, .52f, 2.30f));
            mesh.Paint = Palette.Straw;
            mesh.AddTube(6, t => .035f, [.. Enumerable.Range(0, 18).Select(i =>
            {
                float progress = i / 18f;
                var direction = Angle.Direction(i * 75) * (.135f * (1 - progress) + .02f);
                return new Vector3(direction.X, .28f + .24f * progress + direction.Y, 1.34f + .90f * progress);
            })]);
        })],
    };
    internal static readonly Fish Dolphin = new()
    {
        IsWhale = true, Body = new(.46f, .48f, .92f), FinLength = .44f, TailStemThickness = .36f, EyeSize = .13f,
        EyeDirection = new(.84f, .10f, .86f), Smile = new(.30f, -.24f), Fur = new(0x6FA8D4), Belly = snow,
        ExtraShape = Sdf.Capsule(new(0, -.14f, .84f), new(0, -.17f, 1.38f), .22f, .13f),
        Extras = [new(Joint.Body, Sdf.CapsuleChain(.22f, .08f, new(0, .36f, .06f), new(0, .62f, -.12f), new(0, .74f, -.34f)),
            new Colour(0x6FA8D4).WithGloss(.6f), new(.42f, 1, 1))],
    };
    internal static readonly Fish Shark = new()
    {
        Body = new(.60f, .56f, 1.04f), FinLength = .56f, TailStemThickness = .32f, HasCrest = false, EyeSize = .15f,
        EyeDirection = new(.92f, .22f, .78f), Smile = default, Fur = new(0x7C92A8), FinColour = new(0x7C92A8), Belly = snow,
        Extras =
        [
            new(Joint.Body, Sdf.CapsuleChain(.30f, .07f, new(0, .40f, .12f), new(0, .78f, -.10f), new(0, 1.02f, -.30f)),
                new Colour(0x7C92A8).WithGloss(.6f), new(.40f, 1, 1)),
            new(Joint.Body, DrawGrin),
        ],
    };
    internal static readonly Fish Ray = new()
    {
        Body = new(.50f, .28f, .60f), FinLength = .36f, SideFinScale = 2.4f, TailStemThickness = .16f, HasCrest = false,
        Smile = new(.30f, -.10f), EyeSize = .14f,
        EyeDirection = new(.50f, .34f, .80f), Fur = new(0x7A86C8), FinColour = new(0x7A86C8), Belly = snow,
    };

    /// <summary>Draws a shark's wide mouth with small round teeth.</summary>
    static void DrawGrin(MeshBuilder mesh)
    {
        var skin = Sdf.Ellipsoid(.60f, .56f, 1.04f).At(0, 0, .208f);
        Vector3 At(float sideOffset, float height) => skin.FindSurfacePoint(new(0, 0, .2f), new(sideOffset, height, 1));
        mesh.Paint = AnimalColours.Ink;
        mesh.AddTube(.035f, 5, [.. Enumerable.Range(-4, 9).Select(i => At(i * .15f, -.36f + .012f * i * i))]);
        mesh.Paint = AnimalColours.Snow;
        for (int i = -3; i <= 3; i++)
            mesh.AddSphere(At(i * .15f, -.41f + .012f * i * i), new Vector3(.05f, .065f, .05f), 1);
    }

    internal static readonly TentacledBody Octopus = new()
    {
        Fur = new(0xE8688A), Belly = new(0xFFC4CE),
        Head = new()
        {
            Size = .72f, SkullSize = new(1, 1.12f, .94f), SnoutSize = default, Nose = Nose.None, SnoutDrop = .30f, SmileWidth = 1.5f,
            EyeDirection = new(.50f, -.06f, .90f), EyeSize = .21f, CheekColour = new(0xC8405E),
        },
    };
    internal static readonly TentacledBody Jellyfish = new()
    {
        HasHangingArms = true, Fur = new(0xB08AE0), ArmThickness = .10f, ArmLength = .85f,
        Head = new()
        {
            Size = .66f, SkullSize = new(1.12f, .84f, 1.05f), SnoutSize = default, Nose = Nose.None, SnoutDrop = .24f,
            EyeDirection = new(.42f, -.02f, .92f), EyeSize = .19f, CheekColour = new(0xF08AB8),
            Pattern = [new(Patterns.Dots(new(.30f, .70f, .42f, .13f), new(.62f, .50f, .10f, .12f), new(0, .84f, .10f, .14f)).Mirrored(),
                new Colour(0xE0C8FF).WithGloss(.5f))],
        },
    };

    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["polar bear"] = PolarBear, ["polar bear cub"] = PolarBear with { Proportions = Young }, ["reindeer"] = Reindeer,
        ["penguin"] = Penguin, ["penguin chick"] = Penguin with { Proportions = Young, Fur = new(0x9AA6BA) },
        ["seal"] = Seal, ["walrus"] = Walrus,
        ["fish"] = Goldfish, ["clownfish"] = Clownfish, ["blue fish"] = BlueFish, ["pufferfish"] = Pufferfish,
        ["whale"] = Whale, ["whale calf"] = Whale with { Proportions = Young }, ["orca"] = Orca, ["narwhal"] = Narwhal,
        ["dolphin"] = Dolphin, ["shark"] = Shark, ["ray"] = Ray, ["octopus"] = Octopus, ["jellyfish"] = Jellyfish,
        ["crab"] = new CrabBody { Fur = Palette.Poppy, Belly = new(0xF0A080) }, ["turtle"] = Turtle,
        ["seahorse"] = new SeaHorse { Fur = new(0xF2A83C), Belly = new(0xFBDD8A), FinColour = new(0xE8663C) },
        ["starfish"] = new StarfishBody
        {
            Fur = new(0xF0883C),
            Pattern = [new(Patterns.Dots(new(.42f, 0, .30f, .085f), new(.62f, .02f, .22f, .07f), new(0, .60f, .28f, .085f),
                new(0, .80f, .2f, .06f), new(0, -.42f, .28f, .08f)), new Colour(0xFFC88A))],
        },
        ["seagull"] = new Bird
        {
            Fur = snow, WingColour = new(0xB4BCC6), LegLength = .24f, Head = new() { Size = .43f, EyeSize = .19f },
            BeakSize = new(.25f, .20f, .54f), TailEnd = new(0, .10f, -.74f), BeakColour = Palette.Honey,
        },
        ["pelican"] = new Bird
        {
            Body = new(.50f, .48f, .60f), Fur = snow, WingColour = new(0xA8B0BC), LegLength = .22f, NeckLength = .30f, NeckThickness = .56f,
            Head = new() { Size = .42f, EyeSize = .19f },
            BeakSize = new(.26f, .16f, .96f), BeakColour = Palette.Carrot, TailEnd = new(0, .14f, -.74f),
            Extras = [new(Joint.Head, Sdf.Ellipsoid(.26f, .44f, .72f).At(0, -.46f, 1.36f), new Colour(0xF6B04A).WithGloss(.5f))],
        },
    };
}
