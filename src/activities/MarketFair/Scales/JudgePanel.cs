namespace Mobbi.MarketFair;

/// <summary>Judges beside the scale. They react to the game with random delays, so that they do not move in unison.</summary>
sealed class JudgePanel(WATW_SceneController controller)
{
    /// <summary>Range of the random delay before a judge reacts, in seconds.</summary>
    const float MaxCallDelay = 1;

    /// <summary>Makes each judge react after a random delay.</summary>
    public void React(Action<WATW_Tottle> react, float minDelay = 0)
    {
        foreach (var judge in controller.judges) controller.After(GameRandom.Range(minDelay, minDelay + MaxCallDelay), () => react(judge));
    }
}
