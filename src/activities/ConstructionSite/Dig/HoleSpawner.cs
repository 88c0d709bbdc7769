namespace Mobbi.ConstructionSite;

/// <summary>Randomly spawns rabbits and buried objects in the quarry's hole while the digger digs.</summary>
sealed class HoleSpawner(DigHole hole)
{
    /// <summary>Initial probability that a dig uncovers an object or a rabbit, from 0 to 1.</summary>
    const float SpawnObjectBaseChance = .15f;

    /// <summary>Increase in the probability of uncovering something after each dig.</summary>
    const float SpawnObjectChanceIncrease = .325f;

    /// <summary>Initial probability that a rabbit appears instead of an object, from 0 to 1.</summary>
    const float SpawnRabbitBaseChance = .65f;

    /// <summary>Decrease in the probability of a rabbit each time one appears.</summary>
    const float SpawnRabbitDecrease = .2f;

    float spawnObjectChance = SpawnObjectBaseChance;
    float spawnRabbitChance = SpawnRabbitBaseChance;
    bool previousSpawnMISC;

    static DigItController Controller => DigItController.Instance;

    /// <summary>Randomly spawns an object or a rabbit, but never in two successive digs. Returns whether one was spawned.</summary>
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
