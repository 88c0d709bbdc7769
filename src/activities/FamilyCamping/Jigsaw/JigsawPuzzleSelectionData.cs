namespace Mobbi.FamilyCamping;

/// <summary>Difficulty of a jigsaw puzzle.</summary>
/// <param name="Level">Number of pieces in the puzzle.</param>
/// <param name="Color">Colour of the button and of the picture's border.</param>
public readonly record struct JigsawPuzzleSelectionData(int Level, RgbaColour Color)
{
    /// <summary>Number of pieces in a jigsaw puzzle before the player has selected a difficulty.</summary>
    internal const int DefaultLevel = 9;

    public static readonly JigsawPuzzleSelectionData DefaultData = new(0, RgbaColour.White);

    /// <summary>Number of pieces along each side of the jigsaw puzzle.</summary>
    public int Side => (int)MathF.Sqrt(Level);

    public static JigsawPuzzleSelectionData ForLevel(int level) => new(level, PuzzleBoard.GetColorForDifficultyLevel(level));

    /// <summary>Returns the difficulty that the player selected last, or the default difficulty.</summary>
    public static JigsawPuzzleSelectionData Load()
    {
        int stored = Preferences.GetInt(PreferenceKeys.JigsawPuzzleDifficulty, DefaultLevel);
        bool isValid = JigsawPuzzlesController.allowedDifficulties.Contains(stored);
        return ForLevel(isValid ? stored : DefaultLevel);
    }

    /// <summary>Stores this difficulty as the one that the player selected last.</summary>
    public void Save()
    {
        Preferences.Set(PreferenceKeys.JigsawPuzzleDifficulty, Level);
        Preferences.Save();
    }
}
