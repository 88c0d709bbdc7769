namespace Mobbi.Farm;

/// <summary>Spawns sheep off-screen, one at a time. A pug chases the first one towards the fence.</summary>
sealed class SheepSpawner(SecondaryCharacterController sheepField)
{
    const int MaxSheepCount = 3;

    Coroutine? spawning;
    bool isDogChasing = true;

    static TimeForBedSceneController Bedtime => TimeForBedSceneController.Instance!;

    // Whether a finished bed is being celebrated. No sheep appear then, because they would distract the player.
    static bool InCelebrationSequence =>
        Bedtime.buildController.ActiveBuild is { IsBuildComplete: true } || Bedtime.IsInCelebrationSequence;

    bool IsNewestSheepOutside => sheepField.ActiveSheep is { IsInField: false };

    bool IsSheepLimitReached => sheepField.ActiveSheepCount >= MaxSheepCount;

    bool MustNextSheepWait =>
        sheepField.IsPugActive || IsNewestSheepOutside || !Bedtime.IsCurrentScene || InCelebrationSequence || IsSheepLimitReached;

    /// <summary>Spawns another sheep after a delay. Has no effect if one is already due.</summary>
    public void CallNextSheep()
    {
        if (spawning is not { IsRunning: true }) spawning = sheepField.RunCoroutine(SpawnSheepAfterDelay());
    }

    IEnumerator<Wait> SpawnSheepAfterDelay()
    {
        yield return Wait.Seconds(GameRandom.Range(7, 10f));
        yield return Wait.While(() => MustNextSheepWait);
        SpawnNewSheep();
    }

    void SpawnNewSheep()
    {
        var spawnPoint = sheepField.fenceJumpPoint.Position.With(x: sheepField.OffScreenLeft);
        var sheep = sheepField.secondarySheepPrefab.Instantiate(position: spawnPoint, yaw: 90).Require<SecondarySheep>();
        sheepField.AddSheep(sheep);
        sheep.EnterScene(isDogChasing, sheepField);
        if (!isDogChasing) return;

        isDogChasing = false;
        sheepField.AddPug(sheepField.secondaryPugPrefab.Instantiate(position: spawnPoint.Add(z: -.5f), yaw: 90).Require<SecondaryPug>());
        sheepField.CallAfter(1.15f, sheepField.StartPug);
    }
}
