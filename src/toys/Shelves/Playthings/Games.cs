namespace Toybox.Toys;

// Factory methods for letters, numbers and board games.
public partial record Toy
{
    /// <summary>Returns a letter or digit made of round bars. It faces the camera.</summary>
    public static Toy Sign(char sign = 'A', Colour? colour = null) =>
        GetOrBuildStatic((sign, colour), char.ToUpperInvariant(sign).ToString(),
            mesh => mesh.SetPaint(colour ?? Palette.Poppy).AddGlyph(sign, height: 1.1f, thickness: .11f));

    public static Toy LetterBlock(char letter = 'A', Colour? colour = null) =>
        GetOrBuildStatic((letter, colour), "Letter block",
            mesh => ToyBlockModel.Draw(mesh, colour ?? Palette.Poppy, letter));

    public static Toy NumberBlock(int number = 1, Colour? colour = null) =>
        GetOrBuildStatic((number, colour), "Number block",
            mesh => ToyBlockModel.Draw(mesh, colour ?? Palette.Ocean, (char)('0' + number % 10)));

    /// <summary>
    /// Returns a piece of a 4 × 4 jigsaw puzzle. Each side is 1 for a tab, -1 for a blank (hole), or 0 for a straight edge.
    /// </summary>
    public static Toy JigsawPiece(Colour? colour = null, int left = -1, int right = 1, int bottom = -1, int top = 1) =>
        GetOrBuildStatic((colour, left, right, bottom, top), "Jigsaw piece",
            mesh => JigsawPieceModel.Draw(mesh.SetPaint(colour ?? Palette.Sky), left, right, bottom, top));

    /// <summary>Returns a playing card with a picture, such as a heart.</summary>
    public static Toy Card(CardMotif motif = CardMotif.Heart, Colour? colour = null) =>
        GetOrBuildStatic((motif, colour), "Card", mesh => PlayingCardModel.Draw(mesh, colour ?? Palette.Ocean, motif));

    public static Toy Domino(int left = 3, int right = 2, Colour? colour = null) =>
        GetOrBuildStatic((left, right, colour), "Domino", mesh => DominoModel.Draw(mesh, left, right, colour ?? Palette.Leaf));

    public static Toy Dice(Colour? colour = null, Colour? dots = null) =>
        GetOrBuildStatic((colour, dots), "Dice", mesh => DiceModel.Draw(mesh, colour ?? Palette.Poppy, dots ?? Palette.Milk));

    public static Toy Stickers() =>
        GetOrBuildStatic("Stickers", StickerSheetModel.Draw);

    public static Toy SpinningTop(Colour? colour = null, Colour? bandColour = null, Colour? lidColour = null) =>
        GetOrBuild((colour, bandColour, lidColour), () =>
            SpinningTopModel.Create(colour ?? Palette.Poppy, bandColour ?? Palette.Honey, lidColour ?? Palette.Ocean));

    public static Toy Yoyo(Colour? colour = null, Colour? starColour = null) =>
        GetOrBuildStatic((colour, starColour), "Yo-yo",
            mesh => YoyoModel.Draw(mesh, colour ?? Palette.Lagoon, starColour ?? Palette.Honey));

    public static Toy StackingRings() =>
        GetOrBuildStatic("Stacking rings", StackingRingsModel.Draw);

    public static Toy ShapeSorter(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Shape sorter", mesh => ShapeSorterModel.Draw(mesh, colour ?? Palette.Lagoon));

    public static Toy Abacus() =>
        GetOrBuildStatic("Abacus", AbacusModel.Draw);
}
