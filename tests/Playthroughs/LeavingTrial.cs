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
        LingeringSoundDetector lingeringSounds;
        using (var run = new TrialRun(options))
        using (lingeringSounds = new(run))
        {
            run.Navigator.Arrive();
            float roundSeconds = run.Play();
            CheckPlayTime(run, roundSeconds);
            for (int i = 0; i < exits.Length; i++)
            {
                float leaveAfter = roundSeconds * (i + run.Random.NextSingle()) / exits.Length;
                var exit = run.Navigator.HasNeighbours ? exits[i] : Exit.Home;
                run.Phase = $"before exit {i + 1}";
                run.Play(breakAfter: leaveAfter);
                run.Phase = $"after leaving the playthrough at {leaveAfter:F1} s ({exit})";
                Leave(run, exit, lingeringSounds);
                run.Navigator.Arrive();
                run.Play();
                run.Navigator.Arrive();
            }
        }
        // The verification opens new worlds, so the current world must be disposed first.
        lingeringSounds.Verify(options);
    }

    static void Leave(TrialRun run, Exit exit, LingeringSoundDetector lingeringSounds)
    {
        var navigator = run.Navigator;
        if (exit == Exit.Home)
        {
            navigator.GoHome();
            run.LiftAllFingers();
            lingeringSounds.Listen(isHome: true);
            navigator.Reopen();
            return;
        }
        using (var vanishedObjects = new VanishedObjectDetector(navigator))
        {
            if (navigator.IsInScene && !navigator.TryLeave()) WaitAndLeave(run);
            if (vanishedObjects.Fault is { } fault) throw run.Failure(fault);
        }
        run.LiftAllFingers();
        navigator.ReachNeighbour();
        lingeringSounds.Listen(isHome: false);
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
            if (!navigator.TryLeave()) run.Run(.5f);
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
        if (run.Navigator.IsReported && reportedSeconds < playedSeconds / 2)
        {
            throw run.Failure(
                $"The scene was played for {playedSeconds:F0} seconds, but its reported play time is {reportedSeconds:F0} seconds.");
        }
        run.Navigator.Reopen();
        run.Navigator.Arrive();
    }
}
