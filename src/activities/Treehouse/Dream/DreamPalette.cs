namespace Mobbi.Treehouse;

/// <summary>Colour palette of a dream tree.</summary>
sealed record DreamPalette(Colour Bark, Colour Leaf, Colour PaleLeaf, Colour Floor, Colour Edge, Colour Box, Colour Ladder)
{
    public static readonly DreamPalette[] All =
    [
        new(
            Bark: new(0xE88BB5), Leaf: new(0x7FD6BC), PaleLeaf: new(0xC4F2DF),
            Floor: new(0xFFE3C2), Edge: new(0xF5A3C4), Box: new(0x46B8C9), Ladder: new(0xF0668F)),
        new(
            Bark: new(0x9B86DC), Leaf: new(0xFFB48A), PaleLeaf: new(0xFFDDB8),
            Floor: new(0xE9E2FF), Edge: new(0x8FA8F2), Box: new(0xF2709C), Ladder: new(0x5B8DEF)),
        new(
            Bark: new(0x5FB4D9), Leaf: new(0xF7DC6F), PaleLeaf: new(0xFFF3B8),
            Floor: new(0xDFF6F0), Edge: new(0x6FCF97), Box: new(0xB57BE0), Ladder: new(0xF2994A)),
    ];
}
