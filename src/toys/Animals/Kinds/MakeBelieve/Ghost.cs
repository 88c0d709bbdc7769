namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the 3D model of the ghost.</summary>
static class Ghost
{
    internal static readonly LeglessBody Plan = new()
    {
        BottomRadius = .66f,
        TopRadius = .52f,
        Height = .8f,
        HemWaves = 6,
        BodyColour = new(0xEEF2FA),
        Head = new() { Size = .74f, SkullSize = new(1, 1, .94f), SnoutSize = default, HasPrintedFace = true },
    };
}
