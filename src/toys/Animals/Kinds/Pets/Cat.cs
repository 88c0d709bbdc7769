using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the cat and kitten models, including cats of other colours.</summary>
static class Cat
{
    internal static readonly Quadruped Plan = new()
    {
        Body = new(.44f, .44f, .64f),
        LegLength = .36f,
        LegThickness = .17f,
        Tail = TailShape.Slim,
        TailTipColour = Snow,
        BodyColour = new(0x929BB0),
        BellyColour = Snow,
        FootColour = Snow,
        Head = new()
        {
            Size = .68f,
            SnoutSize = new(.42f, .26f, .22f),
            SnoutDrop = .34f,
            MuzzleColour = Snow,
            NoseColour = Pink,
            Ear = Ear.Pointed,
        },
    };

    internal static readonly Quadruped Kitten = Plan with { Proportions = Young, BodyColour = new(0xB08258) };

    internal static readonly Quadruped Black = Plan with
    {
        BodyColour = new(0x45404C),
        TailTipColour = null,
        BellyColour = null,
        Head = Plan.Head with { MuzzleColour = null },
    };

    internal static readonly Quadruped White = Plan with { BodyColour = Snow };
}
