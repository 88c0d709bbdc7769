namespace Toybox.Playthroughs;

/// <summary>
/// Test that leaves a scene at different moments of its playthrough, returns, and plays the playthrough to its end. Fails if the game is
/// stuck after the return, if sounds continue in the next scene, if objects disappear while they are still visible, or if no play time is
/// reported.
/// </summary>
static class LeavingTrial
{
    enum Exit { Neighbour, Far, Home }

    // Ways to leave the scene, in the order in which the test uses them. Each is used at a later moment of the playthrough.
    static readonly Exit[] exits = [Exit.Neighbour, Exit.Far, Exit.Neighbour, Exit.Home, Exit.Neighbour, Exit.Far, Exit.Neighbour];

    public static void Run(TrialOptions options)
    {
        var suspects = PlayAndLeaveRepeatedly(options);
        // The verification opens new worlds, so the world of the trial is closed first.
        LingeringSoundDetector.ThrowConfirmedFault(suspects, options);
    }

    // Returns the sounds that seem to have continued in another scene.
    static LingeringSoundDetector.Suspects PlayAndLeaveRepeatedly(TrialOptions options)
    {
        using var run = new TrialRun(options);
        using var lingeringSounds = new LingeringSoundDetector(run);
        run.Navigator.Arrive();
        float roundSeconds = run.Play();
        CheckPlayTime(run, roundSeconds);
        for (int i = 0; i < exits.Length; i++)
        {
            float leaveAfter = roundSeconds * (i + run.Random.NextSingle()) / exits.Length;
            run.Phase = $"before exit {i + 1}";
            PlayAndLeave(run, run.Navigator.HasNeighbours ? exits[i] : Exit.Home, leaveAfter, lingeringSounds);
        }
        return lingeringSounds.Found;
    }

    // Leaves the scene in the middle of a playthrough, returns, and plays it to its end.
    static void PlayAndLeave(TrialRun run, Exit exit, float leaveAfter, LingeringSoundDetector lingeringSounds)
    {
        run.Play(breakAfter: leaveAfter);
        run.Phase = $"after leaving the playthrough at {leaveAfter:F1} s ({exit})";
        Leave(run, exit, lingeringSounds);
        run.Navigator.Arrive();
        run.Play();
        run.Navigator.Arrive();
    }

    static void Leave(TrialRun run, Exit exit, LingeringSoundDetector lingeringSounds)
    {
        if (exit == Exit.Home) GoHomeAndReopen(run, lingeringSounds);
        else LeaveForNeighbour(run, exit, lingeringSounds);
    }

    static void GoHomeAndReopen(TrialRun run, LingeringSoundDetector lingeringSounds)
    {
        run.Navigator.GoHome();
        run.LiftAllFingers();
        lingeringSounds.CheckSilenceAtHome();
        run.Navigator.ReopenFromHome();
    }

    static void LeaveForNeighbour(TrialRun run, Exit exit, LingeringSoundDetector lingeringSounds)
    {
        var navigator = run.Navigator;
        using (var vanishedObjects = new VanishedObjectDetector(navigator))
        {
            if (navigator.IsInScene && !navigator.TryLeave()) WaitAndLeave(run);
            if (vanishedObjects.Fault is { } fault) throw run.Failure(fault);
        }
        run.LiftAllFingers();
        navigator.ReachNeighbour();
        lingeringSounds.CheckSilenceInNextScene();
        if (exit == Exit.Far) navigator.GoToDistantScene();
    }

    // Waits until the tested scene can be left, and leaves it. A scene may prevent leaving during a game, but not after its end.
    static void WaitAndLeave(TrialRun run)
    {
        var navigator = run.Navigator;
        run.LiftAllFingers();
        if (navigator.TryLeave()) return;
        run.Play();
        run.WaitUntil("the player can leave the scene", () => !navigator.IsInScene, 30, step: () =>
        {
            if (!navigator.TryLeave()) run.Simulate(.5f);
        });
    }

    static void CheckPlayTime(TrialRun run, float playedSeconds)
    {
        run.Phase = "after a playthrough and the home button";
        run.Navigator.GoHome();
        run.Step();
        float reportedSeconds = Preferences.FloatNames
            .Where(static name => name.StartsWith(ReportingDataCollector.ReportingKeyPrefix, StringComparison.Ordinal))
            .Select(static name => Preferences.GetFloat(name)).DefaultIfEmpty().Max();
        if (run.Navigator.IsListedInReport && reportedSeconds < playedSeconds / 2)
        {
            throw run.Failure(
                $"The scene was played for {playedSeconds:F0} seconds, but its reported play time is {reportedSeconds:F0} seconds.");
        }
        run.Navigator.ReopenFromHome();
        run.Navigator.Arrive();
    }
}
