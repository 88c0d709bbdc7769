namespace Mobbi.MarketFair;

/// <summary>Judges beside the scale, who react to the game one after the other.</summary>
sealed class JudgePanel(WATW_SceneController controller)
{
    /// <summary>Maximum delay between the reactions of the first and the last judge, in seconds.</summary>
    const float MaxCallDelay = 1;

    /// <summary>Makes each judge react after a short delay of its own.</summary>
    public void React(Action<WATW_Tottle> react, float minDelay = 0)
    {
        foreach (var judge in controller.judges) controller.After(GameRandom.Range(minDelay, minDelay + MaxCallDelay), () => react(judge));
    }
}
