namespace Toybox;

/// <summary>The colours of all worlds. Everything else is mixed from them.</summary>
public static class Palette
{
    public static readonly Colour
        Milk = new(0xFFFAEE),
        Straw = new(0xF1D7A0),
        Honey = new(0xFFD22E),
        Carrot = new(0xEC8812),
        Poppy = new(0xD4382F),
        Berry = new(0x99214D),
        Blossom = new(0xFF9DB8),
        Plum = new(0x7B4BA6),
        Sky = new(0x74C9F0),
        Lagoon = new(0x149AA0),
        Ocean = new(0x1F64C4),
        Night = new(0x25305C),
        Lime = new(0x97CF50),
        Leaf = new(0x489F6C),
        Pine = new(0x1D5F47),
        Cocoa = new(0x7A4A30);

    /// <summary>Games that ask a child to tell colours apart use only these: they differ in lightness too, whatever the eye.</summary>
    public static readonly Colour[] Distinct = [Milk, Honey, Sky, Carrot, Leaf, Poppy, Ocean, Night];
}
