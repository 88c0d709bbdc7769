using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the giraffe model.</summary>
static class Giraffe
{
    static readonly Colour brown = new(0x8A5636);
    static readonly Vector3 hornTip = new(.42f, 1.38f, -.14f);
    static readonly Shape horns = Sdf.SmoothUnion(blendDistance: .06f,
        Sdf.Capsule(new(.32f, .8f, -.08f), hornTip - new Vector3(0, .04f, 0), radius: .12f, endRadius: .1f),
        Sdf.Sphere(.19f).At(hornTip)).Mirrored();

    internal static readonly Quadruped Plan = new()
    {
        Proportions = AdultOfSize(1.15f),
        Body = new(.6f, .62f, .82f),
        LegLength = 1.2f,
        LegThickness = .22f,
        NeckLength = 1.75f,
        NeckAngle = 14,
        Tail = TailShape.Tuft,
        TailTipColour = brown,
        BodyColour = new(0xF5C85E),
        FootColour = brown,
        Pattern = [new(Patterns.Patches(size: .56f, .2f), new Colour(0xC07432))],
        Head = new()
        {
            Size = .7f,
            SnoutSize = new(.48f, .38f, .52f),
            SnoutDrop = .34f,
            MuzzleColour = Cream,
            Nose = Nose.Holes,
            NoseColour = brown,
            Ear = Ear.Leaf,
            EarSize = .95f,
        },
        Extras = [new(Joint.Head, horns, brown)],
    };
}
