using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the dog and puppy models.</summary>
static class Dog
{
    internal static readonly Quadruped Plan = new()
    {
        Tail = TailShape.RoundTipped,
        TailTipColour = Cream,
        BodyColour = new(0xDE9A48),
        BellyColour = Cream,
        FootColour = Cream,
        Head = new() { MuzzleColour = Cream, Ear = Ear.Floppy },
    };

    internal static readonly Quadruped Puppy = Plan with { Proportions = Young };
}
