namespace Toybox.Toys.Animals;

/// <summary>Body plans of fictional creatures, such as dragons, robots and aliens.</summary>
static class StoryAnimals
{
    static readonly Colour cream = AnimalColours.Cream;
    static readonly Colour snow = AnimalColours.Snow;
    static readonly Colour dragonOrange = new(0xF2A03C);
    static readonly Colour teddyCream = new(0xF0D2A0);
    static readonly Colour yetiBlue = new(0xA8CBE8);

    static readonly ExtraPart dragonHorns = AnimalParts.CreateHorns(cream, baseRadius: .14f, tipRadius: .05f,
        new(.32f, .76f, -.02f), new(.42f, 1.1f, -.14f), new(.38f, 1.4f, -.02f));
    static readonly Shape headSpikes =
        AnimalParts.CreateRidge(2, from: new(0, .94f, .02f), to: new(0, .66f, -.64f), size: new(.11f, .19f, .17f));
    static readonly Shape backSpikes =
        AnimalParts.CreateRidge(3, from: new(0, .6f, .1f), to: new(0, .54f, -.62f), size: new(.09f, .15f, .15f));
    static readonly Shape tailSpikes = AnimalParts.CreateRidge(3,
        from: new(0, .34f, -.2f), to: new(0, .0f, -1.0f), size: new(.08f, .13f, .13f), lastScale: .7f);
    static readonly Shape tailTip = Sdf.Ellipsoid(.2f, .14f, .24f).At(0, -.04f, -1.52f);

    internal static readonly Quadruped Dragon = new()
    {
        Body = new(.58f, .58f, .78f),
        LegLength = .34f,
        LegThickness = .23f,
        NeckLength = .44f,
        NeckAngle = 26,
        Tail = TailShape.Tapered,
        BodyColour = new(0xD4508A),
        BellyColour = new(0xFBD08A),
        FootColour = new(0xA83A70),
        WingColour = dragonOrange,
        Head = new()
        {
            Size = .72f,
            SnoutSize = new(.54f, .38f, .48f),
            SnoutDrop = .28f,
            CheekColour = dragonOrange,
            Nose = Nose.Holes,
            NoseColour = new(0x8A2A58),
            Ear = Ear.Leaf,
            EarSize = .7f,
            InnerEarColour = new(0xFBD08A),
        },
        Extras =
        [
            dragonHorns,
            new(Joint.Head, headSpikes, dragonOrange),
            new(Joint.Body, backSpikes, dragonOrange),
            new(Joint.Tail, tailSpikes, dragonOrange),
            new(Joint.Tail, tailTip, dragonOrange),
        ],
    };

    static readonly Shape secondManeStripe = Sdf.CapsuleChain(radius: .15f, endRadius: .13f,
        new(.1f, .1f, -.44f), new(.12f, .36f, -.32f), new(.12f, .62f, -.16f)).Mirrored();

    internal static readonly Quadruped Unicorn = FarmAnimals.Horse with
    {
        Body = new(.56f, .58f, .84f),
        LegLength = .64f,
        NeckLength = .42f,
        TailTipColour = new(0xB08AE0),
        BodyColour = snow,
        FootColour = new(0xF2B8D0),
        Head = FarmAnimals.Horse.Head with
        {
            MuzzleColour = new(0xF8D8E4),
            CheekColour = new(0xF2A0C0),
            NoseColour = new(0xC878A0),
            EyeSize = .2f,
        },
        Extras =
        [
            .. AnimalParts.CreateMane(new(0xF08AB8), neck: .42f),
            new(Joint.Neck, secondManeStripe, new Colour(0x8AC8F0)),
            new(Joint.Head, DrawUnicornHorn),
        ],
    };

    static void DrawUnicornHorn(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.WithGloss(.8f);
        mesh.AddTube(segments: 9, t => .17f * (1 - t) + .02f, new(0, .78f, .5f), new(0, 1.62f, .86f));
    }

    internal static readonly Biped Teddy = WoodlandAnimals.Bear with
    {
        Body = new(.6f, .62f, .54f),
        LegLength = .16f,
        LegThickness = .24f,
        ArmLength = .58f,
        ArmThickness = .18f,
        BodyColour = new(0xD89A58),
        BellyColour = null,
        FootColour = teddyCream,
        Head = WoodlandAnimals.Bear.Head with
        {
            Size = .74f,
            MuzzleColour = teddyCream,
            CheekColour = new(0xE88070),
            EyeSize = .14f,
            InnerEarColour = teddyCream,
        },
        Extras = [new(Joint.Body, DrawBowTie)],
    };

    static void DrawBowTie(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        foreach (int side in stackalloc[] { -1, 1 })
            mesh.AddMetaballs([new(side * .22f, .82f, .5f, .14f), new(side * .24f, .7f, .5f, .13f), new(side * .07f, .76f, .52f, .09f)],
                blendDistance: .08f, detail: 5);
        mesh.AddSphere(new(0, .76f, .56f), radius: .1f, detail: 3);
    }

    static readonly Shape hairTufts = Sdf.SmoothUnion(.08f,
        Sdf.Capsule(new(0, .8f, .2f), new(.1f, 1.24f, .12f), radius: .22f, endRadius: .08f),
        Sdf.Capsule(new(.2f, .8f, 0), new(.4f, 1.12f, 0), radius: .2f, endRadius: .07f),
        Sdf.Capsule(new(-.2f, .8f, 0), new(-.36f, 1.1f, 0), radius: .2f, endRadius: .07f));

    internal static readonly Biped Yeti = WoodlandAnimals.Bear with
    {
        ArmLength = .95f,
        BodyColour = new(0xDDEAF4),
        BellyColour = yetiBlue,
        FootColour = yetiBlue,
        LimbColour = null,
        Head = WoodlandAnimals.Bear.Head with
        {
            MuzzleColour = yetiBlue,
            NoseColour = new(0x4A6E9A),
            EarSize = .5f,
            InnerEarColour = yetiBlue,
            Pattern = [new(Sdf.Sphere(.62f).At(.3f, .02f, .86f).Mirrored(), yetiBlue.WithGloss(.3f))],
        },
        Extras = [new(Joint.Head, hairTufts, new Colour(0xDDEAF4))],
    };

    static readonly ExtraPart feelers = new(Joint.Head, DrawFeelers);

    static void DrawFeelers(MeshBuilder mesh)
    {
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            mesh.Paint = Paint.Tinted.WithGloss(.5f);
            mesh.AddTube(radius: .07f, segments: 6, new(side * .34f, .74f, 0), new(side * .42f, 1.14f, .02f),
                new(side * .62f, 1.42f, .06f));
            mesh.Paint = Palette.Honey.WithGloss(.6f);
            mesh.AddSphere(new(side * .64f, 1.5f, .07f), radius: .17f, detail: 4);
        }
    }

    internal static readonly Biped Alien = new()
    {
        Body = new(.42f, .46f, .38f),
        LegLength = .2f,
        LegThickness = .15f,
        ArmLength = .58f,
        ArmThickness = .11f,
        Tail = TailShape.Knob,
        BodyColour = new(0x8AD048),
        BellyColour = new(0xD8F08A),
        FootColour = new(0x5EA83A),
        Head = new() { Size = .82f, SkullSize = new(1.1f, .92f, .9f), SnoutSize = default, HasPrintedFace = true },
        Extras = [feelers],
    };

    static readonly ExtraPart alienHorns = AnimalParts.CreateHorns(dragonOrange,
        baseRadius: .14f, tipRadius: .06f, new(.48f, .76f, 0), new(.74f, 1.0f, .02f), new(.72f, 1.34f, .06f));

    internal static readonly Biped OneEyed = Alien with
    {
        Body = new(.56f, .58f, .5f),
        LegLength = .14f,
        BodyColour = new(0x46B4D8),
        BellyColour = new(0xBCE8F4),
        FootColour = new(0x2A84B0),
        Head = new()
        {
            Size = .7f,
            SkullSize = new(1.04f, 1, .94f),
            SnoutSize = default,
            SnoutDrop = .42f,
            Nose = Nose.None,
            SmileWidth = 1.7f,
            EyeSize = .52f,
            EyeDirection = new(0, .24f, 1),
            IsOneEyed = true,
        },
        Extras = [alienHorns],
    };

    static readonly Shape antenna = Sdf.SmoothUnion(0,
        Sdf.Capsule(new(0, .8f, 0), new(0, 1.3f, 0), radius: .09f, endRadius: .07f),
        Sdf.Sphere(.2f).At(0, 1.4f, 0));

    internal static readonly TentacledBody Blob = new()
    {
        ArmLength = .7f,
        ArmThickness = .18f,
        BodyColour = new(0xF0783C),
        BellyColour = new(0xFBC48A),
        Head = new() { Size = .74f, SkullSize = new(1.06f, 1.0f, .96f), SnoutSize = default, HasPrintedFace = true },
        Extras = [new(Joint.Head, antenna, new Colour(0x8AD048).WithGloss(.6f))],
    };

    internal static readonly Robot Bolt = new() { BodyColour = Palette.Lagoon };

    internal static readonly Robot Wheeler = new()
    {
        BodySize = new(.44f, .4f, .38f),
        HeadSize = new(.6f, .52f, .48f),
        Roundness = .95f,
        HasWheels = true,
        BodyColour = Palette.Poppy,
        TrimColour = Palette.Sky,
        Badge = Badge.Heart,
    };

    internal static readonly Robot Tall = new()
    {
        LegLength = .8f,
        ArmLength = .86f,
        BodySize = new(.36f, .5f, .34f),
        HeadSize = new(.52f, .44f, .42f),
        Roundness = .25f,
        BodyColour = Palette.Honey,
        TrimColour = Palette.Poppy,
        Badge = Badge.Star,
    };

    internal static readonly Robot Tiny = new()
    {
        LegLength = .12f,
        ArmLength = .4f,
        BodySize = new(.34f, .22f, .32f),
        HeadSize = new(.52f, .42f, .42f),
        Roundness = 1,
        BodyColour = Palette.Lime,
        TrimColour = Palette.Carrot,
        Badge = Badge.Buttons,
    };

    internal static readonly LeglessBody Ghost = new()
    {
        BottomRadius = .66f,
        TopRadius = .52f,
        Height = .8f,
        HemWaves = 6,
        BodyColour = new(0xEEF2FA),
        Head = new() { Size = .74f, SkullSize = new(1, 1, .94f), SnoutSize = default, HasPrintedFace = true },
    };

    internal static readonly LeglessBody Snowman = new()
    {
        BottomRadius = .78f,
        TopRadius = .56f,
        Height = 1.06f,
        HasTwigArms = true,
        BodyColour = new(0xEEF2F6),
        Head = new()
        {
            Size = .58f,
            SkullSize = new(1, .96f, .96f),
            SnoutSize = default,
            SnoutDrop = .2f,
            CheekColour = new(0xF0B0B0),
            Nose = Nose.None,
            SmileWidth = 1.6f,
            EyeSize = .16f,
        },
        Extras = [new(Joint.Head, DrawNoseAndHat), new(Joint.Body, DrawScarfAndButtons)],
    };

    static void DrawNoseAndHat(MeshBuilder mesh)
    {
        DrawCarrotNose(mesh);
        DrawTopHat(mesh);
    }

    static void DrawCarrotNose(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot.WithGloss(.4f);
        mesh.AddTaperedTube(startRadius: .16f, endRadius: .04f, segments: 8, new(0, -.04f, .86f), new(0, -.1f, 1.62f));
    }

    static void DrawTopHat(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(.06f, .7f, -.06f), roll: -8);
        mesh.Paint = AnimalColours.Ink.WithGloss(.5f);
        mesh.AddRevolved(segments: 24, edgeRadius: .05f, new(0, 0), new(.98f, 0), new(1.0f, .1f), new(.64f, .12f),
            new(.66f, .82f), new(0, .84f));
        mesh.Paint = Palette.Poppy.WithGloss(.4f);
        mesh.AddRevolved(segments: 24, edgeRadius: .03f, new(.6f, .12f), new(.69f, .12f), new(.69f, .32f), new(.6f, .32f));
    }

    static void DrawScarfAndButtons(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy.WithGloss(.2f);
        var aroundNeck = Angle.DirectionsBetween(0, 360, mesh.GetStepCount(18, min: 9))
            .Select(direction => new Vector3(direction.X * .42f, 1.5f, direction.Y * .4f + .03f));
        mesh.AddTube(radius: .13f, segments: 8, [.. aroundNeck]);
        mesh.AddTube(radius: .12f, segments: 8, new(.2f, 1.46f, .4f), new(.26f, 1.14f, .58f), new(.28f, .92f, .64f));
        mesh.Paint = AnimalColours.Ink.WithGloss(.5f);
        foreach (float y in stackalloc[] { 1.2f, .92f }) mesh.AddSphere(new(0, y, y > 1 ? .55f : .63f), radius: .07f, detail: 2);
    }

    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["dragon"] = Dragon,
        ["unicorn"] = Unicorn,
        ["teddy"] = Teddy,
        ["yeti"] = Yeti,
        ["ghost"] = Ghost,
        ["snowman"] = Snowman,
        ["robot"] = Bolt,
        ["rolling robot"] = Wheeler,
        ["tall robot"] = Tall,
        ["little robot"] = Tiny,
        ["alien"] = Alien,
        ["one-eyed alien"] = OneEyed,
        ["blob alien"] = Blob,
        ["red alien"] = Alien with { BodyColour = Palette.Poppy, BellyColour = new(0xF8A890), FootColour = new(0xA8302A) },
        // Pale alien, for activities in which the player chooses the colour of the body.
        ["pale alien"] = Alien with { BodyColour = new(0x68C3E2), BellyColour = new(0xFFF4E0), FootColour = new(0xFFF4E0) },
    };
}
