namespace Mobbi.SpaceShuttle;

/// <summary>
/// Order in which the constellations are shown. It starts at a random constellation, continues to the last one and then to the first one.
/// After that, it starts again at a random constellation.
/// </summary>
sealed class ConstellationOrder(StarGazingController game)
{
    /// <summary>Value of an index that does not refer to a constellation.</summary>
    const int None = -1;

    int currentLevelIndex = None;

    /// <summary>Index of the constellation that started the current round. None if the next one starts a new round.</summary>
    int currentStartIndex = None;

    /// <summary>Selects the next constellation and returns it.</summary>
    public StarGazingConstellation TakeNext()
    {
        bool isRoundOver = currentStartIndex == None || currentLevelIndex < currentStartIndex;
        if (isRoundOver) StartRound();
        else Continue();
        return game.levels[currentLevelIndex];
    }

    void StartRound()
    {
        currentLevelIndex = GameRandom.Range(0, game.levels.Length);
        currentStartIndex = currentLevelIndex;
    }

    void Continue()
    {
        currentLevelIndex++;
        if (currentLevelIndex < game.levels.Length) return;
        currentLevelIndex = 0;
        currentStartIndex = None;
    }
}
