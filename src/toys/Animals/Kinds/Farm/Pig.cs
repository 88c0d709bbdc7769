using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the pig and piglet models.</summary>
static class Pig
{
    internal static readonly Quadruped Plan = new()
    {
        Body = new(.66f, .62f, .82f),
        LegLength = .34f,
        LegThickness = .23f,
        Tail = TailShape.Curl,
        BodyColour = new(0xF0A2AE),
        FootColour = new(0xC96A7B),
        Head = new()
        {
            Size = .76f,
            SnoutSize = new(.42f, .34f, .4f),
            SnoutDrop = .24f,
            MuzzleColour = new(0xE4808F),
            Nose = Nose.Holes,
            NoseColour = new(0xA34A5C),
            Ear = Ear.Pointed with { Lean = new(52, 0, -24) },
            EarSize = .8f,
            InnerEarColour = new(0xE4808F),
        },
    };

    internal static readonly Quadruped Piglet = Plan with { Proportions = Young };
}
