using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the duck, drake and duckling models.</summary>
static class Duck
{
    internal static readonly Bird Plan = new()
    {
        LegLength = .16f,
        BeakSize = new(.42f, .17f, .5f),
        TailEnd = new(0, .3f, -.64f),
        BodyColour = Snow,
        Head = new() { Size = .47f, EyeSize = .18f },
    };

    internal static readonly Bird Duckling = Plan with { Proportions = Young, BodyColour = Palette.Honey };

    internal static readonly Bird Drake = Plan with
    {
        BodyColour = new(0x2E9A68),
        BellyColour = new(0xA8683E),
        WingColour = new(0xC8BCAA),
        BeakColour = Palette.Honey,
        LegColour = Palette.Carrot,
    };
}
