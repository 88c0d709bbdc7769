namespace Mobbi.WorldAnimals;

/// <summary>Monkey's strike on the gong, which startles all animals. If all pairs have been found, it also starts a new game.</summary>
sealed class GongStroke(MatchingPairGameController game, FireworkShow fireworks)
{
    /// <summary>Delay between the start of the monkey's swing and the sound of the gong, in seconds.</summary>
    const float SwingTime = .5f;

    /// <summary>Delay between the sound of the gong and the fright of the animals behind the doors, in seconds.</summary>
    const float FrightDelay = .2f;

    /// <summary>Delay between the start of the monkey's swing and the end of the fireworks, in seconds.</summary>
    const float FireworksEndDelay = .7f;

    /// <summary>Delay between the fright of the animals and the start of a new game, in seconds.</summary>
    const float NewGameDelay = 2;

    Coroutine? stroke;
    Coroutine? newGame;

    /// <summary>
    /// Makes the monkey strike the gong. No effect while it is already doing so, so that quick taps do not delay the sound.
    /// </summary>
    public void Start()
    {
        if (stroke is { IsRunning: true }) return;
        game.After(FireworksEndDelay, fireworks.Stop);
        stroke = game.RunCoroutine(Strike());
    }

    IEnumerator<Wait> Strike()
    {
        game.Spectators.StopCelebrating();
        game.monkey.HitGong();
        yield return Wait.Seconds(SwingTime);
        game.gong.Bang();
        foreach (var animal in game.otherSceneAnimals) animal.SetTriggerBriefly("Freak", resetAfter: .3f);
        yield return Wait.Seconds(FrightDelay);
        FrightenRevealedAnimals();
        if (!game.IsAllDoorMatched()) game.DoorTapIncentive();
        else if (newGame is not { IsRunning: true }) newGame = game.RunCoroutine(StartNewGame());
    }

    IEnumerator<Wait> StartNewGame()
    {
        yield return Wait.Seconds(NewGameDelay);
        game.ResetGame();
        // The doors take some time to close. Strokes in the meantime must not start another game.
        yield return Wait.Until(() => !game.IsAllDoorMatched());
    }

    void FrightenRevealedAnimals()
    {
        foreach (var door in game.pagodaDoors)
            if (door.IsOpen) door.MatchingGameProp?.FreakOut();
    }
}
