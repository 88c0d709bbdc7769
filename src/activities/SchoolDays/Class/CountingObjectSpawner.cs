namespace Mobbi.SchoolDays;

/// <summary>Spawns the objects of the counting game in the cupboard, one at a time. Each round uses a different kind of object.</summary>
sealed class CountingObjectSpawner(CountingGame game)
{
    const float SpawnDelay = .7f;

    /// <summary>Delay between the sparkles and the appearance of an object, in seconds.</summary>
    const float SparkleSeconds = .2f;

    /// <summary>Delay between the end of a round and the closing of the cupboard door, in seconds.</summary>
    const float DoorDelay = .2f;

    /// <summary>Object prefabs that have not been used yet. Refilled when empty.</summary>
    readonly List<BaseProp> countingObjectsClone = [];

    BaseProp currentCountingObject = null!;
    BaseProp? waitingObject;
    Coroutine? spawning;

    /// <summary>Object waiting in the cupboard, or null.</summary>
    public BaseProp? WaitingObject => waitingObject.AliveOrNull();

    /// <summary>Makes all object prefabs available again, and picks one for the first round.</summary>
    public void Refill()
    {
        countingObjectsClone.Clear();
        ChooseObjectToCount();
    }

    /// <summary>Picks a random object prefab for the next round.</summary>
    public void ChooseObjectToCount()
    {
        if (countingObjectsClone.Count == 0) countingObjectsClone.AddRange(game.countingObjects);
        currentCountingObject = GameRandom.Pick(countingObjectsClone);
        countingObjectsClone.Remove(currentCountingObject);
    }

    /// <summary>Spawns an object after a short delay. Has no effect if one is still waiting in the cupboard.</summary>
    public void SpawnAfterDelay() => game.Restart(ref spawning, SpawnObject());

    IEnumerator<Wait> SpawnObject()
    {
        yield return Wait.Seconds(SpawnDelay);
        if (WaitingObject is not null) yield break;
        foreach (var system in game.sparkles) system.Play();
        yield return Wait.Seconds(SparkleSeconds);
        var prop = currentCountingObject.Object.Copy(isActive: true).Require<BaseProp>();
        waitingObject = prop;
        prop.AddAttachPoints(game.Spots);
        prop.AttachToPoint(game.templateOriginalPoint);
        CountingGame.PulseScale(prop, .1f);
        prop.OnTap += game.HandleObjectTap;
        Sound.PlayIfIdle(SFX.sd_item_spawn, prop.Transform);
    }

    /// <summary>Closes the cupboard door, and spawns the first object of the next round behind it.</summary>
    public void SpawnBehindClosedDoor() => game.Restart(ref spawning, CloseDoorAndSpawnObject());

    IEnumerator<Wait> CloseDoorAndSpawnObject()
    {
        yield return Wait.Seconds(DoorDelay);
        game.door.CloseDoor(isSilent: true);
        yield return Wait.While(() => game.door.IsSwinging);
        SceneController_CLAS.Instance.ResetTimeout();
        yield return Wait.For(SpawnObject());
    }

    public void Stop() => spawning?.Stop();

    /// <summary>Clears the waiting object after it has been placed on the plinth.</summary>
    public void HandlePlaced() => waitingObject = null;
}
