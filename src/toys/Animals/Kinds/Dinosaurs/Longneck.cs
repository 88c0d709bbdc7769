using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the long-necked dinosaur model, which resembles a Brachiosaurus.</summary>
static class Longneck
{
    static readonly Colour spotColour = new(0x6A64B4);

    static readonly Shape sideSpots = Patterns.Dots(
        new(.5f, .52f, .34f, .15f), new(.64f, .34f, -.1f, .17f), new(.4f, .62f, -.34f, .14f), new(.62f, .24f, -.56f, .13f)).Mirrored();

    internal static readonly Quadruped Plan = new()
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
        FootColour = spotColour,
        Pattern = [new(sideSpots, spotColour)],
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
}
