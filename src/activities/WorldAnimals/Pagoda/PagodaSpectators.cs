namespace Mobbi.WorldAnimals;

/// <summary>Animals that watch the matching game in the pagoda. The monkey and the two pandas also celebrate.</summary>
sealed class PagodaSpectators(MatchingPairGameController game)
{
    /// <summary>Makes all spectators look at an animal that the player has just revealed.</summary>
    public void LookAt(Transform head)
    {
        Animal[] spectators = [.. game.otherSceneAnimals, game.monkey, game.babyPanda, game.adultPanda];
        foreach (var animal in spectators)
            animal.SetTemporaryObjectOfInterest(head, GameRandom.Range(1.25f, 2), overrideCurrent: true);
    }

    /// <summary>Makes the monkey and the pandas cheer once when the player has found a pair.</summary>
    public void CelebrateOneShot()
    {
        game.monkey.CelebrateOneShot(playAudio: true);
        game.babyPanda.CelebrateOneShot();
        game.adultPanda.CelebrateOneShot();
    }

    /// <summary>Makes the monkey and the pandas cheer at intervals until <see cref="StopCelebrating"/> is called.</summary>
    public void Celebrate()
    {
        game.monkey.Celebrate();
        game.babyPanda.Celebrate();
        game.adultPanda.Celebrate();
    }

    public void StopCelebrating()
    {
        game.monkey.StopCelebrating();
        game.babyPanda.StopCelebrating();
        game.adultPanda.StopCelebrating();
    }
}
