using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the goat model.</summary>
static class Goat
{
    static readonly ExtraPart horns = CreateHorns(new Colour(0x9A8468), baseRadius: .17f, tipRadius: .06f,
        new(.28f, .74f, .02f), new(.36f, 1.12f, -.08f), new(.46f, 1.36f, -.38f), new(.54f, 1.34f, -.66f));
    static readonly Shape beard = Sdf.Capsule(new(0, -.74f, .88f), new(0, -1.14f, .92f), radius: .17f, endRadius: .05f);

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.5f, .5f, .7f),
        LegLength = .46f,
        LegThickness = .17f,
        NeckLength = .08f,
        Tail = TailShape.Stub,
        BodyColour = new(0xD8C3A4),
        BellyColour = Cream,
        FootColour = Bark,
        Head = new()
        {
            Size = .62f,
            SnoutSize = new(.46f, .38f, .48f),
            SnoutDrop = .36f,
            MuzzleColour = Cream,
            NoseColour = new(0x8A5A50),
            Ear = Ear.Leaf,
            EarSize = 1.05f,
        },
        Extras = [horns, new(Joint.Head, beard, Cream)],
    };
}
