namespace Mobbi.Farm;

/// <summary>Sends sheep to the fence, one at a time, for the farmer to count. The very first one has a pug at its heels.</summary>
public sealed class SecondaryCharacterController : Component
{
    /// <summary>Within this distance of the fence a sheep can jump.</summary>
    public const float JumpTriggerDistance = 1.5f;

    const int MaxSheepCount = 3;

    public SleepinngFarmer sleepinngFarmer = null!;
    public IPrefab secondarySheepPrefab = null!, secondaryPugPrefab = null!;

    /// <summary>Where a sheep waits and takes off; and the fence, to the right of which is the field.</summary>
    public Transform fenceJumpPoint = null!, fencePosition = null!;
    public List<Transform> eatingPositions = [];

    readonly List<SecondarySheep> activeSheeps = [];
    readonly Dictionary<SecondarySheep, Transform> eatingPlaces = [];
    SecondarySheep? activeSheep, waitingSheep;
    SecondaryPug? activePug;
    Coroutine? invitation;
    bool isDogChasing = true;

    /// <summary>The newest one.</summary>
    public SecondarySheep? ActiveSheep => activeSheep.OrNull();

    public bool IsPugActive => activePug.IsAlive();

    public bool IsAnySheepOutside => activeSheeps.Exists(sheep => !sheep.IsInField);

    /// <summary>The x just beyond each edge of the picture, at the fence.</summary>
    public float OffScreenLeft => Camera.Of(this).LeftEdge(fencePosition.Position, beyond: 1).X;

    public float OffScreenRight => Camera.Of(this).RightEdge(fencePosition.Position, beyond: 1).X;

    static TimeForBedSceneController Bedtime => TimeForBedSceneController.Instance!;

    // Nothing takes the child's eye from a finished bed.
    static bool InCelebrationSequence =>
        Bedtime.buildController.ActiveBuild is { IsBuildComplete: true } || Bedtime.IsInCelebrationSequence;

    public bool IsInField(Transform animal) => animal.Position.X > fencePosition.Position.X;

    public void NewSheepReady()
    {
        MoveSheepToFence();
        if (invitation is not { IsRunning: true }) invitation = Run(Invite());
    }

    /// <summary>A sheep has landed in the field.</summary>
    public void InsideField()
    {
        activePug.OrNull()?.ExitScene();
        sleepinngFarmer.IncreaseSleeping();
        waitingSheep = null;
        NewSheepReady();
    }

    /// <summary>The others outside the field graze where they are.</summary>
    public void SetWaitingSheep(SecondarySheep sheep)
    {
        waitingSheep = sheep;
        foreach (var other in activeSheeps.FindAll(other => other != sheep && !other.IsInField)) other.StartEating();
    }

    public void RemoveWaitingSheep()
    {
        waitingSheep = null;
        MoveSheepToFence();
    }

    /// <summary>Unless one waits there already, all outside the field make for the fence.</summary>
    public void MoveSheepToFence()
    {
        if (waitingSheep.IsAlive() && Vector3.Distance(waitingSheep.Transform.Position, fenceJumpPoint.Position) < JumpTriggerDistance)
            return;
        waitingSheep = null;
        foreach (var sheep in activeSheeps.FindAll(sheep => !sheep.IsInField))
            if (waitingSheep is null) sheep.EnterScene(isDogChasing: false, this);
    }

    /// <returns>None if all are taken.</returns>
    public Transform? GetEatingPosition(SecondarySheep sheep)
    {
        var place = eatingPositions.Except(eatingPlaces.Values).FirstOrDefault();
        if (place is not null) eatingPlaces[sheep] = place;
        return place;
    }

    /// <summary>Its place is free again.</summary>
    public void SetEatingPositionActive(SecondarySheep sheep) => eatingPlaces.Remove(sheep);

    public void RemoveActiveSheep(SecondarySheep sheep) => activeSheeps.Remove(sheep);

    public void StartPug()
    {
        if (activePug.OrNull() is { IsDragged: false } pug && IsAnySheepOutside)
            pug.EnterScene(fenceJumpPoint.Position.Add(x: -.5f, z: -.5f));
    }

    public void StopPug() => activePug.OrNull()?.StopPug();

    IEnumerator<Wait> Invite()
    {
        yield return Wait.Seconds(Chance.Between(7, 10f));
        yield return Wait.While(() => IsPugActive || ActiveSheep is { IsInField: false } || !Bedtime.IsCurrentScene || InCelebrationSequence
            || activeSheeps.Count >= MaxSheepCount);
        SpawnNewSheep();
    }

    void SpawnNewSheep()
    {
        var spawnPoint = fenceJumpPoint.Position.With(x: OffScreenLeft);
        activeSheep = secondarySheepPrefab.Instantiate(at: spawnPoint, yaw: 90).Require<SecondarySheep>();
        activeSheeps.Add(activeSheep);
        activeSheep.EnterScene(isDogChasing, this);
        if (!isDogChasing) return;

        isDogChasing = false;
        activePug = secondaryPugPrefab.Instantiate(at: spawnPoint.Add(z: -.5f), yaw: 90).Require<SecondaryPug>();
        CallAfter(1.15f, StartPug);
    }
}
