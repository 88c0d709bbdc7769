using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the adult and young whale models.</summary>
static class Whale
{
    internal static readonly Fish Plan = new()
    {
        Proportions = AdultOfSize(1.3f),
        IsWhale = true,
        Body = new(1.12f, 1.0f, 1.4f),
        FinLength = .66f,
        BodyColour = new(0x4E8ACB),
        BellyColour = Snow,
        EyeSize = .19f,
        EyeDirection = new(1.0f, -.02f, .86f),
        Smile = new(.72f, -.38f),
    };

    internal static readonly Fish Calf = Plan with { Proportions = Young };
}
