namespace Mobbi.Treehouse;

/// <summary>Colours of a dream tree.</summary>
sealed record DreamPalette(Colour Bark, Colour Leaf, Colour PaleLeaf, Colour Floor, Colour Edge, Colour Box, Colour Ladder)
{
    public static readonly DreamPalette[] All =
    [
        new(new(0xE88BB5), new(0x7FD6BC), new(0xC4F2DF), new(0xFFE3C2), new(0xF5A3C4), new(0x46B8C9), new(0xF0668F)),
        new(new(0x9B86DC), new(0xFFB48A), new(0xFFDDB8), new(0xE9E2FF), new(0x8FA8F2), new(0xF2709C), new(0x5B8DEF)),
        new(new(0x5FB4D9), new(0xF7DC6F), new(0xFFF3B8), new(0xDFF6F0), new(0x6FCF97), new(0xB57BE0), new(0xF2994A)),
    ];
}
