namespace Mobbi.FamilyCamping;

/// <summary>Difficulty level of a jigsaw puzzle.</summary>
/// <param name="Level">Number of pieces in the puzzle.</param>
/// <param name="Color">Colour of the difficulty's button and the picture's border.</param>
public readonly record struct JigsawPuzzleSelectionData(int Level, RgbaColour Color)
{
    /// <summary>Default number of puzzle pieces, used until the player chooses a difficulty.</summary>
    internal const int DefaultLevel = 9;

    public static readonly JigsawPuzzleSelectionData DefaultData = new(0, RgbaColour.White);

    /// <summary>Number of pieces along each side of the jigsaw puzzle.</summary>
    public int Side => (int)MathF.Sqrt(Level);

    public static JigsawPuzzleSelectionData ForLevel(int level) => new(level, PuzzleBoard.GetColorForDifficultyLevel(level));

    /// <summary>Loads the difficulty that the player chose last, or the default difficulty if there is none.</summary>
    public static JigsawPuzzleSelectionData Load()
    {
        int stored = Preferences.GetInt(PreferenceKeys.JigsawPuzzleDifficulty, DefaultLevel);
        bool isValid = JigsawPuzzlesController.allowedDifficulties.Contains(stored);
        return ForLevel(isValid ? stored : DefaultLevel);
    }

    /// <summary>Saves this difficulty as the player's latest choice.</summary>
    public void Save()
    {
        Preferences.Set(PreferenceKeys.JigsawPuzzleDifficulty, Level);
        Preferences.Save();
    }
}
