using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the seagull model.</summary>
static class Seagull
{
    internal static readonly Bird Plan = new()
    {
        LegLength = .24f,
        BeakSize = new(.25f, .2f, .54f),
        TailEnd = new(0, .1f, -.74f),
        BodyColour = Snow,
        WingColour = new(0xB4BCC6),
        BeakColour = Palette.Honey,
        Head = new() { Size = .43f, EyeSize = .19f },
    };
}
