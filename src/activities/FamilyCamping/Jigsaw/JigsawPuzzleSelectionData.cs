namespace Mobbi.FamilyCamping;

/// <summary>A difficulty.</summary>
/// <param name="Level">The number of pieces.</param>
public readonly record struct JigsawPuzzleSelectionData(int Level, Tint Color)
{
    public static readonly JigsawPuzzleSelectionData DefaultData = new(0, Tint.White);

    /// <summary>Pieces along each side.</summary>
    public int Side => (int)MathF.Sqrt(Level);

    public static JigsawPuzzleSelectionData ForLevel(int level) => new(level, PuzzleBoard.GetColorForDifficultyLevel(level));
}
