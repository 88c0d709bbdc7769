namespace Toybox;

/// <summary>Colour palette of the app, from which all other colours are mixed.</summary>
public static class Palette
{
    public static readonly Colour Milk = new(0xFFFAEE);
    public static readonly Colour Straw = new(0xF1D7A0);
    public static readonly Colour Honey = new(0xFFD22E);
    public static readonly Colour Carrot = new(0xEC8812);
    public static readonly Colour Poppy = new(0xD4382F);
    public static readonly Colour Berry = new(0x99214D);
    public static readonly Colour Blossom = new(0xFF9DB8);
    public static readonly Colour Plum = new(0x7B4BA6);
    public static readonly Colour Sky = new(0x74C9F0);
    public static readonly Colour Lagoon = new(0x149AA0);
    public static readonly Colour Ocean = new(0x1F64C4);
    public static readonly Colour Night = new(0x25305C);
    public static readonly Colour Lime = new(0x97CF50);
    public static readonly Colour Leaf = new(0x489F6C);
    public static readonly Colour Pine = new(0x1D5F47);
    public static readonly Colour Cocoa = new(0x7A4A30);

    /// <summary>
    /// Easily distinguishable colours, for games in which the player sorts or matches colours. They also differ in lightness, for
    /// colour-blind players.
    /// </summary>
    public static readonly Colour[] Distinct = [Milk, Honey, Sky, Carrot, Leaf, Poppy, Ocean, Night];
}
