namespace Mobbi.ConstructionSite;

/// <summary>Randomly spawns rabbits and buried objects in the hole of the quarry when the digger digs.</summary>
sealed class HoleSpawner(DigHole hole)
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

    /// <summary>
    /// Randomly decides whether to spawn an object or a rabbit, but never in two successive digs. Returns true if one has been spawned.
    /// </summary>
    public bool TrySpawnObject()
    {
        bool isObjectDue = GameRandom.NextValue < spawnObjectChance;
        bool isObjectSpawned = isObjectDue && !previousSpawnMISC;
        previousSpawnMISC = isObjectSpawned;
        float previousChance = isObjectSpawned ? SpawnObjectBaseChance : spawnObjectChance;
        spawnObjectChance = previousChance + SpawnObjectChanceIncrease;
        if (isObjectSpawned) SpawnRandomObject();
        return isObjectSpawned;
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
