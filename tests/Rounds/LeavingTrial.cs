namespace Toybox.Rounds;

/// <summary>
/// Trial that leaves the scene at different moments of the round, returns, and plays the round to its end. Fails if the game is stuck after
/// the return, if sounds continue in the next scene, if objects disappear while they are still visible, or if no play time is reported.
/// </summary>
static class LeavingTrial
{
    enum Exit { Neighbour, Far, Home }

    // Ways to leave the scene, ordered by the moment of the round at which they are used.
    static readonly Exit[] exits = [Exit.Neighbour, Exit.Far, Exit.Neighbour, Exit.Home, Exit.Neighbour, Exit.Far, Exit.Neighbour];

    public static void Run(TrialOptions options)
    {
        LingeringSounds lingeringSounds;
        using (var run = new TrialRun(options))
        using (lingeringSounds = new(run))
        {
            run.Tour.Arrive();
            float roundSeconds = run.Play();
            CheckPlayTime(run, roundSeconds);
            for (int i = 0; i < exits.Length; i++)
            {
                float leaveAfter = roundSeconds * (i + run.Random.NextSingle()) / exits.Length;
                var exit = run.Tour.HasNeighbours ? exits[i] : Exit.Home;
                run.Phase = $"before exit {i + 1}";
                run.Play(breakAfter: leaveAfter);
                run.Phase = $"after leaving the round at {leaveAfter:F1} s ({exit})";
                Leave(run, exit, lingeringSounds);
                run.Tour.Arrive();
                run.Play();
                run.Tour.Arrive();
            }
        }
        // The verification opens new worlds, so the current run must be disposed first.
        lingeringSounds.Verify(options);
    }

    static void Leave(TrialRun run, Exit exit, LingeringSounds lingeringSounds)
    {
        var tour = run.Tour;
        if (exit == Exit.Home)
        {
            tour.GoHome();
            run.LiftAll();
            lingeringSounds.Listen(isHome: true);
            tour.Reopen();
            return;
        }
        using (var vanishedObjects = new VanishedObjects(tour))
        {
            if (tour.IsInScene && !tour.TryLeave()) WaitAndLeave(run);
            if (vanishedObjects.Fault is { } fault) throw run.Failure(fault);
        }
        run.LiftAll();
        tour.ReachNeighbour();
        lingeringSounds.Listen(isHome: false);
        if (exit == Exit.Far) tour.GoToDistantScene();
    }

    // Waits until the scene can be left, and leaves it. A scene may prevent leaving during a game, but not after its end.
    static void WaitAndLeave(TrialRun run)
    {
        var tour = run.Tour;
        run.LiftAll();
        if (tour.TryLeave()) return;
        run.Play();
        run.WaitUntil("the player can leave the scene", () => !tour.IsInScene, 30, step: () =>
        {
            if (!tour.TryLeave()) run.Run(.5f);
        });
    }

    static void CheckPlayTime(TrialRun run, float playedSeconds)
    {
        run.Phase = "after a round and the home button";
        run.Tour.GoHome();
        run.Step();
        float reportedSeconds = Preferences.FloatNames
            .Where(static name => name.StartsWith(ReportingDataCollector.ReportingKeyPrefix, StringComparison.Ordinal))
            .Select(static name => Preferences.GetFloat(name)).DefaultIfEmpty().Max();
        if (run.Tour.IsReported && reportedSeconds < playedSeconds / 2)
        {
            throw run.Failure(
                $"The scene was played for {playedSeconds:F0} seconds, but its reported play time is {reportedSeconds:F0} seconds.");
        }
        run.Tour.Reopen();
        run.Tour.Arrive();
    }
}
