using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals;

/// <summary>Body plans of dinosaurs.</summary>
static class Dinosaurs
{
    static readonly Colour cream = AnimalColours.Cream;
    static readonly Colour spikeColour = new(0xF08A3C);
    static readonly Colour plateColour = new(0x3FA08A);
    static readonly Colour longneckSpotColour = new(0x6A64B4);
    static readonly Colour armourColour = new(0x6E8A5A);
    static readonly Colour crestColour = new(0xF2B84A);

    static readonly Shape headSpikes =
        AnimalParts.CreateRidge(3, from: new(0, .92f, .1f), to: new(0, .56f, -.82f), size: new(.12f, .2f, .19f));
    static readonly Shape backSpikes = AnimalParts.CreateRidge(4,
        from: new(0, 1.2f, -.42f), to: new(0, .34f, -.68f), size: new(.09f, .15f, .16f));
    static readonly Shape tailSpikes = AnimalParts.CreateRidge(3,
        from: new(0, .26f, -.44f), to: new(0, .02f, -.98f), size: new(.08f, .12f, .12f), lastScale: .7f);
    static readonly Shape upperTeeth = Sdf.SmoothUnion(0,
        Sdf.Ellipsoid(.075f, .12f, .075f).At(.26f, -.44f, 1.5f),
        Sdf.Ellipsoid(.075f, .12f, .075f).At(.48f, -.34f, 1.32f)).Mirrored();

    internal static readonly Biped Rex = new()
    {
        Proportions = AdultOfSize(1.4f),
        Body = new(.62f, .72f, .6f),
        ShoulderTaper = .7f,
        LegLength = .34f,
        LegThickness = .28f,
        FootLength = 1.7f,
        ArmLength = .4f,
        ArmThickness = .11f,
        Tail = TailShape.Tapered,
        BodyColour = new(0x6CB84C),
        BellyColour = new(0xE8EFA0),
        FootColour = new(0x4E9A3C),
        Head = new()
        {
            Size = .78f,
            SkullSize = new(.98f, .9f, .98f),
            SnoutSize = new(.64f, .42f, .66f),
            SnoutDrop = .24f,
            CheekColour = new(0xF0A070),
            Nose = Nose.Holes,
            NoseColour = new(0x3F7A30),
            EyeSize = .18f,
            EyeDirection = new(.62f, .26f, .78f),
        },
        Extras =
        [
            new(Joint.Head, headSpikes, spikeColour),
            new(Joint.Body, backSpikes, spikeColour),
            new(Joint.Tail, tailSpikes, spikeColour),
            new(Joint.Head, upperTeeth, AnimalColours.Snow),
        ],
    };

    static readonly Shape frillCentre = Sdf.Ellipsoid(1.0f, .92f, 1).At(0, .46f, -.1f);
    static readonly Shape threeHorns = Sdf.SmoothUnion(0,
        Sdf.CapsuleChain(radius: .17f, endRadius: .06f, new(.42f, .62f, .58f), new(.5f, 1.02f, .92f), new(.5f, 1.22f, 1.3f)).Mirrored(),
        Sdf.Capsule(new(0, -.02f, 1.3f), new(0, .36f, 1.44f), radius: .15f, endRadius: .06f));

    internal static readonly Quadruped Triceratops = new()
    {
        Proportions = AdultOfSize(1.25f),
        Body = new(.76f, .7f, .92f),
        LegLength = .38f,
        LegThickness = .27f,
        NeckLength = .04f,
        NeckAngle = 60,
        Tail = TailShape.Tapered,
        BodyColour = new(0x5AA6C8),
        BellyColour = new(0xC8E8EC),
        FootColour = new(0x3E86A8),
        Head = new()
        {
            Size = .76f,
            SnoutSize = new(.54f, .42f, .56f),
            SnoutDrop = .3f,
            MuzzleColour = new(0xF2D488),
            Nose = Nose.Holes,
            NoseColour = new(0x8A6A3A),
            EyeDirection = new(.66f, .1f, .78f),
        },
        Extras =
        [
            new(Joint.Head, CreateNeckFrill(), new Colour(0xF08A5A), flattening: null, new PaintRegion(frillCentre, new Colour(0xF7B77E))),
            new(Joint.Head, threeHorns, cream),
        ],
    };

    static Shape CreateNeckFrill()
    {
        var disc = Sdf.Ellipsoid(1.26f, 1.16f, .46f).Rotated(x: -22).At(0, .46f, -.46f);
        var knobs = Angle.DirectionsBetween(-14, 194, steps: 8)
            .Select(direction => Sdf.Sphere(.2f).At(direction.X * 1.24f, .48f + direction.Y * 1.12f, -.5f - direction.Y * .38f));
        return disc.UnionWith(.04f, [.. knobs]);
    }

    static readonly Shape neckPlate = Sdf.Ellipsoid(.12f, .2f, .17f).At(0, .26f, -.1f);
    static readonly Shape tailPlates = Sdf.SmoothUnion(.02f,
        Sdf.Ellipsoid(.12f, .26f, .19f).At(0, .38f, -.34f),
        Sdf.Ellipsoid(.1f, .18f, .14f).At(0, .12f, -.74f));
    static readonly Shape tailThorns =
        Sdf.Capsule(new(.04f, -.06f, -1.22f), new(.36f, .26f, -1.34f), radius: .09f, endRadius: .05f).Mirrored();

    internal static readonly Quadruped Stegosaurus = new()
    {
        Proportions = AdultOfSize(1.25f),
        Body = new(.62f, .72f, .92f),
        LegLength = .36f,
        LegThickness = .24f,
        NeckLength = .3f,
        NeckAngle = 56,
        NeckThickness = .52f,
        Tail = TailShape.Tapered,
        BodyColour = new(0xF0A048),
        BellyColour = new(0xFBE2B0),
        FootColour = new(0xC87A2C),
        Head = new()
        {
            Size = .58f,
            SnoutSize = new(.5f, .38f, .46f),
            SnoutDrop = .28f,
            CheekColour = new(0xE8604A),
            Nose = Nose.Holes,
            NoseColour = new(0xA8622C),
            EyeSize = .21f,
        },
        Extras =
        [
            new(Joint.Body, CreateBackPlates(), plateColour, flattening: new(.62f, 1, 1)),
            new(Joint.Neck, neckPlate, plateColour, flattening: new(.62f, 1, 1)),
            new(Joint.Tail, tailPlates, plateColour, flattening: new(.62f, 1, 1)),
            new(Joint.Tail, tailThorns, cream),
        ],
    };

    static Shape CreateBackPlates()
    {
        (float Z, float Size)[] plates = [(.62f, .26f), (.22f, .36f), (-.24f, .38f), (-.66f, .28f)];
        var shapes = plates.Select(plate => Sdf.Ellipsoid(.18f, plate.Size * 1.25f, plate.Size * .86f).At(0, .78f, plate.Z));
        return Sdf.SmoothUnion(.02f, [.. shapes]);
    }

    static readonly Shape sideSpots = Patterns.Dots(
        new(.5f, .52f, .34f, .15f), new(.64f, .34f, -.1f, .17f), new(.4f, .62f, -.34f, .14f), new(.62f, .24f, -.56f, .13f)).Mirrored();

    internal static readonly Quadruped Longneck = new()
    {
        Proportions = AdultOfSize(1.35f),
        Body = new(.8f, .74f, .98f),
        LegLength = .56f,
        LegThickness = .29f,
        NeckLength = 1.7f,
        NeckAngle = 16,
        NeckThickness = .6f,
        Tail = TailShape.Tapered,
        BodyColour = new(0x8C86D4),
        BellyColour = new(0xDAD6F6),
        FootColour = longneckSpotColour,
        Pattern = [new(sideSpots, longneckSpotColour)],
        Head = new()
        {
            Size = .64f,
            SnoutSize = new(.54f, .4f, .48f),
            SnoutDrop = .26f,
            CheekColour = new(0xF0A0B8),
            Nose = Nose.Holes,
            NoseColour = new(0x5A54A0),
            EyeSize = .21f,
        },
    };

    static readonly Shape tailClub = Sdf.Ellipsoid(.3f, .22f, .26f).At(0, -.02f, -1.48f);
    static readonly Shape cheekHorns = Sdf.Capsule(new(.74f, .5f, -.1f), new(1.1f, .72f, -.24f), radius: .17f, endRadius: .07f).Mirrored();

    internal static readonly Quadruped Ankylosaurus = new()
    {
        Proportions = AdultOfSize(1.2f),
        Body = new(.82f, .52f, .94f),
        LegLength = .26f,
        LegThickness = .23f,
        NeckLength = .02f,
        NeckAngle = 70,
        Tail = TailShape.Tapered,
        BodyColour = new(0xB88A5A),
        BellyColour = new(0xEBD0A4),
        FootColour = new(0x8A623C),
        Head = new()
        {
            Size = .6f,
            SkullSize = new(1.12f, .86f, .96f),
            SnoutSize = new(.56f, .4f, .4f),
            SnoutDrop = .26f,
            Nose = Nose.Holes,
            NoseColour = new(0x7A5434),
            EyeSize = .19f,
        },
        Extras =
        [
            new(Joint.Body, CreateArmour(), armourColour),
            new(Joint.Tail, tailClub, armourColour),
            new(Joint.Head, cheekHorns, cream),
        ],
    };

    static Shape CreateArmour()
    {
        var shell = Sdf.Ellipsoid(.99f, .68f, 1.12f).At(0, .04f, -.04f).IntersectedWith(.05f, Sdf.HalfSpace(-Vector3.UnitY, height: -.1f));
        Vector3 centre = new(0, .06f, 0);
        Vector3 spikeBaseRadii = new(.9f, .62f, 1.02f);
        Vector3 spikeTipRadii = new(1.12f, .84f, 1.24f);
        var spikes = Sdf.PointsOnSphere(20, minHeight: .15f).Select(CreateSpike);
        return shell.UnionWith(.04f, [.. spikes]);

        Shape CreateSpike(Vector3 direction) => Sdf.Capsule(
            direction * spikeBaseRadii + centre, direction * spikeTipRadii + centre, radius: .13f, endRadius: .05f);
    }

    static readonly Shape headCrest =
        Sdf.CapsuleChain(radius: .26f, endRadius: .08f, new(0, .48f, -.3f), new(0, .78f, -.84f), new(0, .9f, -1.36f));

    internal static readonly Bird Flyer = new()
    {
        Proportions = AdultOfSize(1.3f),
        Body = new(.4f, .42f, .48f),
        LegLength = .22f,
        LegThickness = .075f,
        NeckLength = .12f,
        NeckThickness = .6f,
        WingLength = 2.0f,
        BeakSize = new(.26f, .22f, .92f),
        TailEnd = new(0, -.02f, -.62f),
        BodyColour = new(0xE0765A),
        BellyColour = new(0xF8D2A8),
        WingColour = new(0xC85A48),
        BeakColour = crestColour,
        LegColour = new(0xC85A48),
        Head = new() { Size = .48f, EyeSize = .2f, CheekColour = new(0xF8B08A) },
        Extras = [new(Joint.Head, headCrest, crestColour.WithGloss(.4f))],
    };

    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["t-rex"] = Rex,
        ["baby dinosaur"] = Rex with { Proportions = YoungOfSize(1.2f), BodyColour = new(0x9AD06A) },
        ["triceratops"] = Triceratops,
        ["stegosaurus"] = Stegosaurus,
        ["longneck"] = Longneck,
        ["ankylosaurus"] = Ankylosaurus,
        ["pterosaur"] = Flyer,
    };
}
