namespace Mobbi.FamilyCamping;

/// <summary>Difficulty of a jigsaw puzzle.</summary>
/// <param name="Level">Number of pieces in the puzzle.</param>
/// <param name="Color">Colour of the button and of the picture's border.</param>
public readonly record struct JigsawPuzzleSelectionData(int Level, RgbaColour Color)
{
    public static readonly JigsawPuzzleSelectionData DefaultData = new(0, RgbaColour.White);

    /// <summary>Number of pieces along each side of the jigsaw puzzle.</summary>
    public int Side => (int)MathF.Sqrt(Level);

    public static JigsawPuzzleSelectionData ForLevel(int level) => new(level, PuzzleBoard.GetColorForDifficultyLevel(level));
}
