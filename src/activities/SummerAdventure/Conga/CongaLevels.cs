namespace Mobbi.SummerAdventure;

/// <summary>
/// Sequence of dancer patterns for the player to recreate on the vine. The first patterns get harder step by step; later ones are random.
/// </summary>
sealed class CongaLevels(CongaVineUIPanelController panel)
{
    /// <summary>Number of levels that are played in order. After that, levels are picked at random.</summary>
    const int LevelsInTurn = 5;

    /// <summary>Index of the easiest level that can be picked at random.</summary>
    const int FirstHardLevel = 4;

    /// <summary>Number of patterns created so far, including the current one.</summary>
    int levelCount;

    /// <summary>
    /// Number of dancers that jump onto the vine on their own to help the player: two for the first pattern, one for the second.
    /// </summary>
    public int HelperCount => levelCount switch { 1 => 2, 2 => 1, _ => 0 };

    /// <summary>Creates the next pattern, and returns its dancers from left to right.</summary>
    public List<AnimalOption> CreateNextPattern()
    {
        var settings = panel.levelSettings;
        int level = levelCount < LevelsInTurn ? levelCount : GameRandom.Range(FirstHardLevel, settings.Count);
        levelCount++;
        return settings[level].CreatePattern(panel.animalOptions);
    }
}
