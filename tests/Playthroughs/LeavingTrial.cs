namespace Toybox.Playthroughs;

/// <summary>
/// Test that leaves a scene at different moments of its playthrough, returns, and completes the playthrough. Fails if the game is stuck
/// after the return, if sounds continue in the next scene, if objects disappear while they are still visible, or if no play time is
/// reported.
/// </summary>
sealed class LeavingTrial
{
    enum Exit { Neighbour, Far, Home }

    // Ways to leave the scene, in the order in which the test uses them. Each is used at a later moment of the playthrough.
    static readonly Exit[] exits = [Exit.Neighbour, Exit.Far, Exit.Neighbour, Exit.Home, Exit.Neighbour, Exit.Far, Exit.Neighbour];

    readonly TrialRun run;
    readonly SceneNavigator navigator;
    readonly LingeringSoundDetector lingeringSounds;

    LeavingTrial(TrialRun run, LingeringSoundDetector lingeringSounds)
    {
        this.run = run;
        this.lingeringSounds = lingeringSounds;
        navigator = run.Navigator;
    }

    public static void Run(TrialOptions options)
    {
        var candidates = FindLingeringSounds(options);
        // The verification opens new worlds, so the world of the trial is closed first.
        LingeringSoundVerification.Verify(candidates, options);
    }

    // Returns the sounds that seem to have continued in another scene.
    static IReadOnlyList<LingeringSound> FindLingeringSounds(TrialOptions options)
    {
        using var run = new TrialRun(options);
        using var lingeringSounds = new LingeringSoundDetector(run);
        new LeavingTrial(run, lingeringSounds).PlayAndLeaveRepeatedly();
        return lingeringSounds.Candidates;
    }

    void PlayAndLeaveRepeatedly()
    {
        navigator.Arrive();
        float roundSeconds = run.Play();
        CheckPlayTime(roundSeconds);
        for (int i = 0; i < exits.Length; i++)
        {
            float leaveAfter = roundSeconds * (i + run.Random.NextSingle()) / exits.Length;
            run.Phase = $"before exit {i + 1}";
            PlayAndLeave(navigator.HasNeighbours ? exits[i] : Exit.Home, leaveAfter);
        }
    }

    // Leaves the scene in the middle of a playthrough, returns, and plays it to its end.
    void PlayAndLeave(Exit exit, float leaveAfter)
    {
        run.Play(breakAfter: leaveAfter);
        run.Phase = $"after leaving the playthrough at {leaveAfter:F1} s ({exit})";
        if (exit == Exit.Home) GoHomeAndReopen();
        else LeaveForNeighbour(exit);
        navigator.Arrive();
        run.Play();
        navigator.Arrive();
    }

    void GoHomeAndReopen()
    {
        navigator.GoHome();
        run.LiftAllFingers();
        lingeringSounds.CheckSilenceAfterClosing();
        navigator.ReopenFromHome();
    }

    void LeaveForNeighbour(Exit exit)
    {
        using (var vanishedObjects = new VanishedObjectDetector(navigator))
        {
            if (navigator.IsInScene && !navigator.TryLeave()) WaitAndLeave();
            if (vanishedObjects.Fault is { } fault) throw run.Failure(fault);
        }
        run.LiftAllFingers();
        navigator.ReachNeighbour();
        lingeringSounds.ListenAfterSceneChange();
        if (exit == Exit.Far) navigator.GoToDistantScene();
    }

    // Waits until the tested scene can be left, and leaves it. A scene may prevent leaving during a game, but not after its end.
    void WaitAndLeave()
    {
        run.LiftAllFingers();
        if (navigator.TryLeave()) return;
        run.Play();
        run.WaitUntil("the player can leave the scene", () => !navigator.IsInScene, timeout: 30, step: () =>
        {
            if (!navigator.TryLeave()) run.Simulate(.5f);
        });
    }

    void CheckPlayTime(float playedSeconds)
    {
        run.Phase = "after a playthrough and the home button";
        navigator.GoHome();
        run.Step();
        float reportedSeconds = Preferences.FloatNames
            .Where(static name => name.StartsWith(ReportingDataCollector.ReportingKeyPrefix, StringComparison.Ordinal))
            .Select(static name => Preferences.GetFloat(name)).DefaultIfEmpty().Max();
        if (navigator.IsListedInReport && reportedSeconds < playedSeconds / 2)
        {
            throw run.Failure(
                $"The scene was played for {playedSeconds:F0} seconds, but its reported play time is {reportedSeconds:F0} seconds.");
        }
        navigator.ReopenFromHome();
        navigator.Arrive();
    }
}
