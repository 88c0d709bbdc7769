namespace Mobbi.SummerAdventure;

/// <summary>
/// Sequence of dancer patterns that the player has to match on the vine. They become harder, and are then chosen at random.
/// </summary>
sealed class CongaLevels(CongaVineUIPanelController panel)
{
    /// <summary>Number of pattern levels that are played in order. Afterwards, each level is random.</summary>
    const int LevelsInTurn = 5;

    /// <summary>Index of the easiest pattern level that can be chosen at random.</summary>
    const int FirstHardLevel = 4;

    /// <summary>Number of patterns created so far, including the current one.</summary>
    int levelCount;

    /// <summary>Number of dancers who jump onto the vine by themselves: two for the first pattern, and one for the second.</summary>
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
