namespace Mobbi.SpaceShuttle;

/// <summary>
/// Order of the constellations. Each round starts at a random one, continues to the last one, and ends with the first one.
/// </summary>
sealed class ConstellationOrder(StarGazingController game)
{
    /// <summary>Index value for no constellation.</summary>
    const int None = -1;

    int currentLevelIndex = None;

    /// <summary>Index of the constellation that started the current round, or <see cref="None"/> if the round is over.</summary>
    int currentStartIndex = None;

    /// <summary>Advances to the next constellation, and returns it.</summary>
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
