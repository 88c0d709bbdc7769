namespace Toybox.Toys.Animals;

/// <summary>Body plans of insects, spiders, worms and snails.</summary>
static class Bugs
{
    static readonly Colour ink = AnimalColours.Ink;

    static readonly Shape eyePatches = Sdf.Sphere(.36f).At(.46f, .08f, .84f).Mirrored();
    static readonly Shape wingSpots = Sdf.SmoothUnion(0,
        Patterns.Dots(new(.32f, .34f, .16f, .14f), new(.36f, .28f, -.24f, .13f)).Mirrored(), Sdf.Box(.025f, 9, 9, cornerRadius: .01f));

    static readonly Shape lantern = Sdf.Ellipsoid(.42f, .4f, .4f).At(0, -.02f, -.28f);

    internal static readonly Bug Bee = new()
    {
        BodyColour = Palette.Honey,
        Pattern = [new(Patterns.Bands(spacing: .4f, fraction: .42f, start: .16f), ink)],
        Head = new() { Size = .44f, CheekColour = new(0xF09060) },
    };

    internal static readonly Bug Ladybird = new()
    {
        Body = new(.52f, .44f, .52f),
        WingSize = default,
        BodyColour = Palette.Poppy,
        FaceColour = ink,
        Pattern = [new(wingSpots, ink)],
        Head = new() { Size = .42f, Pattern = [new(eyePatches, AnimalColours.Snow.WithGloss(.5f))] },
    };

    static readonly Colour butterflyBodyColour = new(0x5A4A70);

    internal static readonly Bug Butterfly = new()
    {
        Body = new(.17f, .18f, .42f),
        WingAngles = new(12, 4),
        DrawWing = CreateButterflyWing(new(0xE8663C), new(0xFFC24A), Palette.Sky),
        BodyColour = butterflyBodyColour,
        LimbColour = butterflyBodyColour,
        FaceColour = new(0xF2C493),
        Head = new() { Size = .34f, CheekColour = new(0xE8808E), EyeSize = .22f },
    };

    internal static readonly Bug Dragonfly = new()
    {
        Body = new(.16f, .16f, .72f),
        WingAngles = new(66, 0),
        DrawWing = DrawDragonflyWings,
        BodyColour = Palette.Lagoon,
        LimbColour = new(0x1D6A70),
        FaceColour = Palette.Lagoon,
        Pattern = [new(Patterns.Bands(spacing: .28f, fraction: .3f), Palette.Lime.WithGloss(.6f))],
        Head = new() { Size = .34f, EyeSize = .27f },
    };

    internal static readonly Bug Firefly = new()
    {
        BodyColour = new(0x6A4A3A),
        LimbColour = new(0x4A342A),
        FaceColour = new(0xC98A54),
        Extras = [new(Joint.Body, lantern, new Colour(0xF6F08A).WithGloss(.4f).WithGlow(1, coloured: true))],
    };

    static readonly Shape abdomen = Sdf.Ellipsoid(.3f, .29f, .38f).At(0, .08f, -.52f);

    static readonly Colour antColour = new(0xB04A2C);

    internal static readonly Bug Ant = new()
    {
        Body = new(.24f, .22f, .26f),
        WingSize = default,
        BodyColour = antColour,
        LimbColour = new(0x7A3020),
        FaceColour = antColour,
        Head = new() { Size = .34f, EyeSize = .21f },
        Extras = [new(Joint.Body, abdomen, antColour.WithGloss(.6f))],
    };

    static readonly Shape spiderSpots = Patterns.Dots(new(0, .42f, -.1f, .15f), new(.3f, .32f, .08f, .08f), new(.28f, .3f, -.26f, .08f))
        .Mirrored();

    internal static readonly Bug Spider = new()
    {
        Body = new(.46f, .44f, .48f),
        LegReach = .46f,
        HasFeelers = false,
        WingSize = default,
        BodyColour = new(0x6E5A9C),
        LimbColour = new(0x4E3E74),
        FaceColour = new(0x6E5A9C),
        Pattern = [new(spiderSpots, new Colour(0xB8A4E0).WithGloss(.6f))],
        Head = new() { Size = .42f, EyeSize = .22f, CheekColour = new(0xE88AA8) },
    };

    static readonly AnimalHead snoutlessHead = new() { SnoutSize = default, Nose = Nose.None, SmileWidth = 1.8f };

    internal static readonly SerpentineBody Caterpillar = new()
    {
        SegmentRadii = [.38f, .36f, .33f, .27f],
        IsBeaded = true,
        HeightRatio = 1,
        BodyColour = Palette.Lime,
        SecondColour = Palette.Honey,
        Head = snoutlessHead with
        {
            Size = .5f,
            SnoutDrop = .26f,
            CheekColour = new(0xF0A070),
            EyeSize = .21f,
            Ear = Ear.Horse with { Direction = new(.4f, .88f, .1f), Lean = new(0, 0, -16) },
            EarSize = .9f,
            InnerEarColour = Palette.Poppy,
        },
    };

    internal static readonly SerpentineBody Worm = new()
    {
        SegmentRadii = [.22f, .22f, .21f, .17f],
        IsBeaded = true,
        HeightRatio = 1,
        BendAngles = [20, -44, 46, -40],
        NeckLength = .2f,
        BodyColour = new(0xF0A0A8),
        SecondColour = new(0xE88A96),
        Head = snoutlessHead with
        {
            Size = .32f,
            SnoutDrop = .24f,
            CheekColour = new(0xE0606E),
            EyeSize = .25f,
        },
    };

    static readonly Vector3 snailEyeCentre = new(.5f, 1.24f, .16f);

    static readonly Shape eyeStalks = Sdf.SmoothUnion(.06f,
        Sdf.Capsule(new(.32f, .5f, .06f), new(.5f, 1.16f, .14f), radius: .17f, endRadius: .17f),
        Sdf.Sphere(.33f).At(snailEyeCentre)).Mirrored();

    internal static readonly SerpentineBody Snail = new()
    {
        SegmentRadii = [.26f, .26f, .2f, .11f],
        HeightRatio = .72f,
        NeckLength = .26f,
        BodyColour = new(0xE9C08A),
        BellyColour = new(0xFBE6C4),
        Head = snoutlessHead with
        {
            Size = .36f,
            SnoutDrop = .26f,
            ExtraShape = eyeStalks,
            CheekColour = new(0xF09A80),
            EyeSize = .24f,
            EyeOrigin = snailEyeCentre,
            EyeDirection = new(.1f, .06f, 1),
        },
        Extras = [new(Joint.Body, DrawSnailShell)],
    };

    static void DrawDragonflyWings(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0xD4F0F4).WithGloss(.6f);
        mesh.AddSphere(new(.56f, .22f, 0), new Vector3(.54f, .15f, .04f), detail: 5);
        mesh.AddSphere(new(.5f, -.14f, 0), new Vector3(.48f, .14f, .04f), detail: 5);
    }

    /// <summary>Draws the right wing of a butterfly: an upper and a lower lobe, each with a light centre and a dot.</summary>
    static Action<MeshBuilder> CreateButterflyWing(Colour rim, Colour centre, Colour dot) => mesh =>
    {
        (Vector2 Position, Vector2 Size)[] lobes =
        [
            (new(.5f, .5f), new(.5f, .42f)),
            (new(.38f, -.06f), new(.36f, .32f)),
        ];
        foreach (var (position, size) in lobes)
        {
            using var _ = mesh.PushTransform(new Vector3(position, 0), roll: 24);
            mesh.Paint = rim.WithGloss(.4f);
            mesh.AddSphere(default, new Vector3(size, .05f), detail: 6);
            mesh.Paint = centre.WithGloss(.4f);
            mesh.AddSphere(new(-.03f, 0, 0), new Vector3(size * .74f, .062f), detail: 5);
            mesh.Paint = dot.WithGloss(.4f);
            mesh.AddSphere(new(size.X * .24f, 0, 0), new Vector3(size.Y * .3f, size.Y * .3f, .072f), detail: 3);
        }
    };

    /// <summary>Draws a snail's shell: a spiral tube on each side of a ball.</summary>
    static void DrawSnailShell(MeshBuilder mesh)
    {
        const int Steps = 26;
        using var _ = mesh.PushTransform(0, .46f, -.3f);
        mesh.Paint = new Colour(0xC8643C).WithGloss(.6f);
        mesh.AddSphere(default, new Vector3(.25f, .4f, .4f), detail: 5);
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            mesh.Paint = new Colour(0xE8924A).WithGloss(.6f);
            mesh.AddTaperedTube(startRadius: .165f, endRadius: .05f, segments: 8,
                [.. Enumerable.Range(0, Steps).Select(i => GetCoilPoint(side, i / (Steps - 1f)))]);
        }
    }

    // Returns a point on the coil at one side of a snail's shell, which narrows towards the middle.
    static Vector3 GetCoilPoint(float side, float progress)
    {
        float radius = .4f * (1 - progress * .94f);
        var position = Angle.Direction(-60 - 760 * progress) * radius;
        return new(side * (.08f + .17f * progress), position.Y, position.X);
    }

    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["bee"] = Bee,
        ["ladybird"] = Ladybird,
        ["butterfly"] = Butterfly,
        ["dragonfly"] = Dragonfly,
        ["firefly"] = Firefly,
        ["ant"] = Ant,
        ["spider"] = Spider,
        ["caterpillar"] = Caterpillar,
        ["worm"] = Worm,
        ["snail"] = Snail,
    };
}
