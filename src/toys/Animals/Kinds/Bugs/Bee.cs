using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the bee model.</summary>
static class Bee
{
    internal static readonly Bug Plan = new()
    {
        BodyColour = Palette.Honey,
        Pattern = [new(Patterns.Bands(spacing: .4f, fraction: .42f, start: .16f), Ink)],
        Head = new() { Size = .44f, CheekColour = new(0xF09060) },
    };
}
