namespace Mobbi.ConstructionSite;

/// <summary>Objects and rabbits that the player uncovers while digging the hole in the quarry.</summary>
sealed class HoleFinds(DigHole hole)
{
    /// <summary>Initial probability that a dig uncovers an object, from 0 to 1.</summary>
    const float SpawnObjectBaseChance = .15f;

    /// <summary>Amount by which the probability of uncovering an object rises after each dig.</summary>
    const float SpawnObjectChanceIncrease = .325f;

    /// <summary>Initial probability that a dig uncovers the rabbit, from 0 to 1.</summary>
    const float SpawnRabbitBaseChance = .65f;

    /// <summary>Amount by which the probability of digging up the rabbit drops each time it appears.</summary>
    const float SpawnRabbitDecrease = .2f;

    float spawnObjectChance = SpawnObjectBaseChance;
    float spawnRabbitChance = SpawnRabbitBaseChance;
    bool previousSpawnMISC;

    static DigItController Controller => DigItController.Instance;

    /// <summary>Randomly decides whether a dig uncovers something, which never happens twice in a row. Returns whether it does.</summary>
    public bool TryUncover()
    {
        bool isObjectDrawn = GameRandom.NextValue < spawnObjectChance;
        bool isObjectUncovered = isObjectDrawn && !previousSpawnMISC;
        previousSpawnMISC = isObjectUncovered;
        float previousChance = isObjectUncovered ? SpawnObjectBaseChance : spawnObjectChance;
        spawnObjectChance = previousChance + SpawnObjectChanceIncrease;
        if (isObjectUncovered) SpawnRandomObject();
        return isObjectUncovered;
    }

    void SpawnRandomObject()
    {
        Controller.IsMiscObjectGone = false;
        Controller.PlayOneShot(hole.oohVOClip);
        Controller.PlayOneShot(hole.spawnObjectClips);
        if (GameRandom.NextValue < spawnRabbitChance) SpawnRabbit();
        else Controller.SpawnObject();
        hole.jackHammer.SetNoneState();
    }

    void SpawnRabbit()
    {
        hole.jackHammer.JackHammerFreak();
        spawnRabbitChance -= SpawnRabbitDecrease;
        var bottom = hole.GetSpawnPoint();
        hole.rabbitPrefab.Spawn(bottom.Position, bottom.Rotation).Require<DigItRabbit>().CallRabbitSpawn();
    }
}
