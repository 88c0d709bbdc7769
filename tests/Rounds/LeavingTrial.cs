namespace Toybox.Rounds;

/// <summary>
/// Leaves at moments all through the round, comes back and wins it. Finds chains that strand, sounds that follow the child, things that do
/// not wait until they are out of sight, and a place that reports no play time.
/// </summary>
static class LeavingTrial
{
    enum Way { Neighbour, Far, Home }

    // From the first moments of the round to its last.
    static readonly Way[] ways = [Way.Neighbour, Way.Far, Way.Neighbour, Way.Home, Way.Neighbour, Way.Far, Way.Neighbour];

    public static void Run(TrialOptions setting)
    {
        LingeringSounds echoes;
        using (var sitting = new TrialRun(setting))
        using (echoes = new(sitting))
        {
            sitting.Tour.Arrive();
            float length = sitting.Play();
            CheckPlayTime(sitting, length);
            for (int i = 0; i < ways.Length; i++)
            {
                float moment = length * (i + sitting.Dice.NextSingle()) / ways.Length;
                var way = sitting.Tour.HasNeighbours ? ways[i] : Way.Home;
                sitting.Stage = $"before leaving number {i + 1}";
                sitting.Play(breakAfter: moment);
                sitting.Stage = $"having left {moment:F1} s into the round ({way})";
                Leave(sitting, way, echoes);
                sitting.Tour.Arrive();
                sitting.Play();
                sitting.Tour.Arrive();
            }
        }
        echoes.Verify(setting);
    }

    static void Leave(TrialRun sitting, Way way, LingeringSounds echoes)
    {
        var tour = sitting.Tour;
        if (way == Way.Home)
        {
            tour.GoHome();
            sitting.LiftAll();
            echoes.Listen(isHome: true);
            tour.Reopen();
            return;
        }
        using (var vanished = new VanishedObjects(tour))
        {
            if (tour.IsHere && !tour.TryLeave()) LeaveLater(sitting);
            if (vanished.Fault is { } fault) throw sitting.Failure(fault);
        }
        sitting.LiftAll();
        tour.ReachNeighbour();
        echoes.Listen(isHome: false);
        if (way == Way.Far) tour.GoFar();
    }

    // A place may hold the child while a game is open, but not once that is won.
    static void LeaveLater(TrialRun sitting)
    {
        var tour = sitting.Tour;
        sitting.LiftAll();
        if (tour.TryLeave()) return;
        sitting.Play();
        sitting.Await("the child can leave the place", () => !tour.IsHere, 30, step: () =>
        {
            if (!tour.TryLeave()) sitting.Run(.5f);
        });
    }

    static void CheckPlayTime(TrialRun sitting, float played)
    {
        sitting.Stage = "having gone home after a round";
        sitting.Tour.GoHome();
        sitting.Step();
        float reported = Preferences.FloatNames
            .Where(name => name.StartsWith(ReportingDataCollector.ReportingKeyPrefix, StringComparison.Ordinal))
            .Select(name => Preferences.GetFloat(name)).DefaultIfEmpty().Max();
        if (sitting.Tour.IsReported && reported < played / 2)
            throw sitting.Failure(
                $"The place was played for {played:F0} seconds, but parents are told of {reported:F0}: it reports no play time.");
        sitting.Tour.Reopen();
        sitting.Tour.Arrive();
    }
}
