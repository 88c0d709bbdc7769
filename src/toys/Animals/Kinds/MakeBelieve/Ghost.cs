namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the ghost model.</summary>
static class Ghost
{
    internal static readonly GhostBody Plan = new()
    {
        BottomRadius = .66f,
        TopRadius = .52f,
        Height = .8f,
        BodyColour = new(0xEEF2FA),
        Head = new() { Size = .74f, SkullSize = new(1, 1, .94f), SnoutSize = default, HasPrintedFace = true },
    };
}
