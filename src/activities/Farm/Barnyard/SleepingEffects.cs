namespace Mobbi.Farm;

/// <summary>Particle effects of letters that rise from the sleeping barnyard animals.</summary>
static class SleepingEffects
{
    /// <summary>Maximum number of animals with a sleeping effect at the same time.</summary>
    const int MaxCount = 4;

    /// <summary>Coroutine that shows the sleeping effect for a few animals at a time, until all are awake.</summary>
    public static IEnumerator<Wait> ShowInTurn(List<FarmCharacter> animals)
    {
        do
        {
            foreach (var animal in animals) animal.StopSleepingEffect();
            yield return Wait.Seconds(1);
            var sleepers = animals.FindAll(animal => animal.IsAsleep);
            GameRandom.Shuffle(sleepers);
            foreach (var sleeper in sleepers.Take(MaxCount)) sleeper.StartSleepingEffect();
            yield return Wait.Seconds(8);
        }
        while (animals.Exists(animal => animal.IsAsleep));
    }
}
