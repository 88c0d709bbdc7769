namespace Mobbi.SchoolDays;

/// <summary>
/// Supplies the counting game with objects, which appear in the cupboard one at a time. Each round has another kind of object.
/// </summary>
sealed class CountingObjectSpawner(CountingGame game)
{
    const float SpawnDelay = .7f;

    /// <summary>Duration of the sparkles before an object appears, in seconds.</summary>
    const float SparkleSeconds = .2f;

    /// <summary>Delay after a completed round before the door closes, in seconds.</summary>
    const float DoorDelay = .2f;

    /// <summary>Remaining prefabs of objects to count. Refilled when all of them have been used.</summary>
    readonly List<BaseProp> countingObjectsClone = [];

    BaseProp currentCountingObject = null!;
    BaseProp? waitingObject;
    Coroutine? spawning;

    /// <summary>Object in the cupboard, or null.</summary>
    public BaseProp? WaitingObject => waitingObject.AliveOrNull();

    /// <summary>Makes all objects available again, and chooses one for the first round.</summary>
    public void Refill()
    {
        countingObjectsClone.Clear();
        ChooseObjectToCount();
    }

    /// <summary>Chooses the object for the next round.</summary>
    public void ChooseObjectToCount()
    {
        if (countingObjectsClone.Count == 0) countingObjectsClone.AddRange(game.countingObjects);
        currentCountingObject = GameRandom.Pick(countingObjectsClone);
        countingObjectsClone.Remove(currentCountingObject);
    }

    /// <summary>Spawns an object after a short delay, unless one is still waiting in the cupboard.</summary>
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

    /// <summary>Closes the door of the cupboard, and spawns the first object of the next round behind it.</summary>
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

    /// <summary>Called when the waiting object has been put on the plinth.</summary>
    public void HandlePlaced() => waitingObject = null;
}
