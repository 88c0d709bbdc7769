namespace Toybox.Rounds;

/// <summary>
/// Leaves at moments all through the round, comes back and wins it. Finds chains that strand, sounds that follow the child, things that do
/// not wait until they are out of sight, and a place that reports no play time.
/// </summary>
static class LeavingTrial
{
    enum Exit { Neighbour, Far, Home }

    // From the first moments of the round to its last.
    static readonly Exit[] exits = [Exit.Neighbour, Exit.Far, Exit.Neighbour, Exit.Home, Exit.Neighbour, Exit.Far, Exit.Neighbour];

    public static void Run(TrialOptions setting)
    {
        LingeringSounds echoes;
        using (var run = new TrialRun(setting))
        using (echoes = new(run))
        {
            run.Tour.Arrive();
            float length = run.Play();
            CheckPlayTime(run, length);
            for (int i = 0; i < exits.Length; i++)
            {
                float moment = length * (i + run.Random.NextSingle()) / exits.Length;
                var way = run.Tour.HasNeighbours ? exits[i] : Exit.Home;
                run.Phase = $"before leaving number {i + 1}";
                run.Play(breakAfter: moment);
                run.Phase = $"having left {moment:F1} s into the round ({way})";
                Leave(run, way, echoes);
                run.Tour.Arrive();
                run.Play();
                run.Tour.Arrive();
            }
        }
        echoes.Verify(setting);
    }

    static void Leave(TrialRun run, Exit way, LingeringSounds echoes)
    {
        var tour = run.Tour;
        if (way == Exit.Home)
        {
            tour.GoHome();
            run.LiftAll();
            echoes.Listen(isHome: true);
            tour.Reopen();
            return;
        }
        using (var vanished = new VanishedObjects(tour))
        {
            if (tour.IsHere && !tour.TryLeave()) LeaveLater(run);
            if (vanished.Fault is { } fault) throw run.Failure(fault);
        }
        run.LiftAll();
        tour.ReachNeighbour();
        echoes.Listen(isHome: false);
        if (way == Exit.Far) tour.GoFar();
    }

    // A place may hold the child while a game is open, but not once that is won.
    static void LeaveLater(TrialRun run)
    {
        var tour = run.Tour;
        run.LiftAll();
        if (tour.TryLeave()) return;
        run.Play();
        run.WaitUntil("the child can leave the place", () => !tour.IsHere, 30, step: () =>
        {
            if (!tour.TryLeave()) run.Run(.5f);
        });
    }

    static void CheckPlayTime(TrialRun run, float played)
    {
        run.Phase = "having gone home after a round";
        run.Tour.GoHome();
        run.Step();
        float reported = Preferences.FloatNames
            .Where(name => name.StartsWith(ReportingDataCollector.ReportingKeyPrefix, StringComparison.Ordinal))
            .Select(name => Preferences.GetFloat(name)).DefaultIfEmpty().Max();
        if (run.Tour.IsReported && reported < played / 2)
            throw run.Failure(
                $"The place was played for {played:F0} seconds, but parents are told of {reported:F0}: it reports no play time.");
        run.Tour.Reopen();
        run.Tour.Arrive();
    }
}
