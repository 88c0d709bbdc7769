namespace Mobbi.AmusementPark;

/// <summary>Assigns the colours of a round to the teacups and the balloon stands.</summary>
sealed class RoundColours(SpinningTeacupsSceneController game, BalloonStands stands)
{
    /// <summary>
    /// Number of the first round with a distractor: a fourth balloon whose colour matches no teacup. Rounds count from 0.
    /// </summary>
    const int DistractorRound = 3;

    /// <summary>Delay between the colour changes of two teacups, in seconds.</summary>
    const float CupInterval = .75f;

    public void SetColorsForRound(int round)
    {
        bool hasDistractor = round >= DistractorRound;
        GameRandom.Shuffle(game.balloonAndCupColors);
        stands.SetDistractorActive(hasDistractor);
        if (round == 0) SetCupColours();
        else ChangeCupColoursInTurn();
        stands.SetColours(game.balloonAndCupColors.AsSpan(0, game.teacups.Count), hasDistractor);
    }

    void SetCupColours()
    {
        for (int i = 0; i < game.teacups.Count; i++) game.teacups[i].SetColor(game.balloonAndCupColors[i]);
    }

    // Changes the colours of the teacups one after another, in random order.
    void ChangeCupColoursInTurn()
    {
        GameRandom.Shuffle(game.teacups);
        game.ForEachInTurn(game.teacups.Zip(game.balloonAndCupColors), CupInterval, static pair => pair.First.NewCup(pair.Second));
    }
}
