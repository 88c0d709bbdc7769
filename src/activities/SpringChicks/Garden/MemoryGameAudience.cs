namespace Mobbi.SpringToLife;

/// <summary>Reactions of the figure and the plants in the garden to the memory game with the bee.</summary>
sealed class MemoryGameAudience(SceneController_SPUP game)
{
    Tottle_SPUP Figure => game.tottle;

    MemoryGameController_SPUP MemoryGame => game.memoryGameController;

    /// <summary>Makes the figure watch the bee while it demonstrates the sequence.</summary>
    public void HandleBeeStarted()
    {
        if (MemoryGame.CanTap) return;
        Figure.WhenIdle(() => Figure.TurnTo(game.bee.Transform, () => Figure.WhenIdle(LookAtBee)));
    }

    void LookAtBee()
    {
        if (!MemoryGame.CanTap) Figure.head.ObjectOfInterest = game.bee.Transform;
    }

    /// <summary>Makes the figure turn to the player when it is the player's turn.</summary>
    public void WatchPlayer()
    {
        Figure.head.LookAround();
        Figure.WhenIdle(() => Figure.TurnTo(Camera.GetCameraOf(game).Transform));
    }

    /// <summary>Makes the figure fret after the player has tapped a wrong plant.</summary>
    public void Fret() => Figure.WhenIdle(() => Figure.Fret());

    /// <summary>Makes the figure celebrate with confetti. After the last level, the plants celebrate too.</summary>
    public void Celebrate()
    {
        bool isBig = MemoryGame.IsMaxLevel;
        PlayConfetti(isBig);
        if (isBig)
            foreach (var plant in game.plants) plant.Celebration(playSfx: false);
        Figure.WhenIdle(() => Figure.Celebrate());
    }

    void PlayConfetti(bool isBig)
    {
        Sound.Play(SFX.rem_kids_cheer);
        Sound.Play(SFX.rem_fireworks_mixed);
        var confetti = isBig ? game.bigCelebrationConfetti : game.celebrationConfetti;
        confetti.RevealConfetti();
    }
}
