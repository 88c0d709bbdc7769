namespace Mobbi.Farm;

/// <summary>Arrivals of new sheep at the field, one by one. The first sheep comes with a pug that chases it.</summary>
sealed class SheepArrivals(SecondaryCharacterController flock)
{
    const int MaxSheepCount = 3;

    Coroutine? spawning;
    bool isDogChasing = true;

    static TimeForBedSceneController Bedtime => TimeForBedSceneController.Instance!;

    // Whether a finished bed is being celebrated. No sheep appear then, because they would distract the player.
    static bool InCelebrationSequence =>
        Bedtime.buildController.ActiveBuild is { IsBuildComplete: true } || Bedtime.IsInCelebrationSequence;

    bool IsNewestSheepOutside => flock.ActiveSheep is { IsInField: false };

    bool IsSheepLimitReached => flock.ActiveSheepCount >= MaxSheepCount;

    bool MustNextSheepWait =>
        flock.IsPugActive || IsNewestSheepOutside || !Bedtime.IsCurrentScene || InCelebrationSequence || IsSheepLimitReached;

    /// <summary>Lets another sheep come after a while. Has no effect if one is already due.</summary>
    public void CallNextSheep()
    {
        if (spawning is not { IsRunning: true }) spawning = flock.RunCoroutine(SpawnSheepAfterDelay());
    }

    IEnumerator<Wait> SpawnSheepAfterDelay()
    {
        yield return Wait.Seconds(GameRandom.Range(7, 10f));
        yield return Wait.While(() => MustNextSheepWait);
        SpawnNewSheep();
    }

    void SpawnNewSheep()
    {
        var spawnPoint = flock.fenceJumpPoint.Position.With(x: flock.OffScreenLeft);
        var sheep = flock.secondarySheepPrefab.Instantiate(position: spawnPoint, yaw: 90).Require<SecondarySheep>();
        flock.AddSheep(sheep);
        sheep.EnterScene(isDogChasing, flock);
        if (!isDogChasing) return;

        isDogChasing = false;
        flock.AddPug(flock.secondaryPugPrefab.Instantiate(position: spawnPoint.Add(z: -.5f), yaw: 90).Require<SecondaryPug>());
        flock.CallAfter(1.15f, flock.StartPug);
    }
}
