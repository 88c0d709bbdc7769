namespace Mobbi.MarketFair;

/// <summary>Judges beside the scale, who react with random delays so that they do not move in unison.</summary>
sealed class JudgePanel(WATW_SceneController controller)
{
    /// <summary>Maximum random delay before a judge reacts, in seconds, on top of any minimum delay.</summary>
    const float MaxCallDelay = 1;

    /// <summary>Makes each judge react after a random delay.</summary>
    /// <param name="react">Reaction, called for each judge.</param>
    /// <param name="minDelay">Minimum delay, in seconds.</param>
    public void React(Action<WATW_Tottle> react, float minDelay = 0)
    {
        foreach (var judge in controller.judges) controller.After(GameRandom.Range(minDelay, minDelay + MaxCallDelay), () => react(judge));
    }
}
