using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the 3D model of the bee.</summary>
static class Bee
{
    internal static readonly Bug Plan = new()
    {
        BodyColour = Palette.Honey,
        Pattern = [new(Patterns.Bands(spacing: .4f, fraction: .42f, start: .16f), Ink)],
        Head = new() { Size = .44f, CheekColour = new(0xF09060) },
    };
}
