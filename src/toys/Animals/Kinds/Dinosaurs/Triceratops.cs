using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the Triceratops model.</summary>
static class Triceratops
{
    static readonly Shape frillCentre = Sdf.Ellipsoid(1.0f, .92f, 1).At(0, .46f, -.1f);
    static readonly Shape threeHorns = Sdf.SmoothUnion(blendDistance: 0,
        Sdf.CapsuleChain(radius: .17f, endRadius: .06f, new(.42f, .62f, .58f), new(.5f, 1.02f, .92f), new(.5f, 1.22f, 1.3f)).Mirrored(),
        Sdf.Capsule(new(0, -.02f, 1.3f), new(0, .36f, 1.44f), radius: .15f, endRadius: .06f));

    internal static readonly Quadruped Plan = new()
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
            new(Joint.Head, CreateNeckFrill(), new Colour(0xF08A5A), regions: new PaintRegion(frillCentre, new Colour(0xF7B77E))),
            new(Joint.Head, threeHorns, Cream),
        ],
    };

    static Shape CreateNeckFrill()
    {
        var disc = Sdf.Ellipsoid(1.26f, 1.16f, .46f).Rotated(x: -22).At(0, .46f, -.46f);
        var knobs = Angle.DirectionsBetween(-14, 194, steps: 8).Select(CreateKnob);
        return disc.UnionWith(blendDistance: .04f, [.. knobs]);

        static Shape CreateKnob(Vector2 direction)
        {
            const float BackwardLean = .38f;
            return Sdf.Sphere(.2f).At(direction.X * 1.24f, .48f + direction.Y * 1.12f, -.5f - direction.Y * BackwardLean);
        }
    }
}
