namespace Mobbi.OnTheRoad;

/// <summary>Bingo game of the road trip. When the card is full, the travellers celebrate, and a new card is dealt.</summary>
sealed class TripBingo(RoadtripSceneController trip)
{
    /// <summary>Delay between the last mark on the bingo card and the celebration, in seconds.</summary>
    const float CelebrationDelay = .6f;

    /// <summary>Time that a completed bingo card stays visible, in seconds.</summary>
    const float CompletedCardTime = 2.8f;

    /// <summary>Called when the player marks an animal on the bingo card. Starts the celebration if the card is full.</summary>
    public void HandleBingoDab(RoadAnimal animal)
    {
        Sound.PlayIfIdle(SFX.dd_mini_success);
        trip.ResetTimeout();
        bool isCardFull = trip.bingo.TryCelebrateBingo();
        if (isCardFull) trip.After(CelebrationDelay, Celebrate);
    }

    void Celebrate()
    {
        Sound.PlayIfIdle(SFX.default_kids_cheer);
        Sound.PlayIfIdle(SFX.default_fireworks_mixed);
        trip.celebration.RevealConfetti();
        foreach (var owner in trip.Car.owners) owner.Celebrate();
        trip.After(CompletedCardTime, trip.bingo.ResetCard);
    }
}
