namespace Toybox.Rounds;

/// <summary>
/// Nobody touches anything. Finds a place that never invites, never stops talking, plays two tunes at once, or piles up routines, glides or
/// objects.
/// </summary>
static class IdleTrial
{
    // Seconds: the greeting on arrival is no invitation, then nobody invites yet, and the place is left alone for three spells.
    const float Greeting = 4;
    const float QuietSeconds = 3.5f;
    const float PhaseSeconds = 60;

    // Seconds of each of two further spells, in which a crowd that has only been filling its places comes to rest.
    const float LongPhaseSeconds = 240;

    // Minutes in which a place may be found to invite.
    const int MaxMinutes = 2;

    // What people, animals and hints may say in a minute, once the answers to the last touch are over.
    const int MaxVoices = 6;
    const float AnswerSeconds = 10;

    // Seconds in which one tune may give way to another.
    const float CrossFadeSeconds = 2;

    // This many more in each spell are a pile. Something that fills up once and then stays is none.
    const int MinGrowth = 3;

    static readonly (string What, Func<int> Count)[] counters =
    [
        ("Routines", () => Coroutine.Count),
        ("Glides", () => Tweens.Count),
        ("Objects", () => Scenes.FindAll<Transform>(inactive: true).Count),
    ];

    public static void Run(TrialOptions setting)
    {
        using var run = new TrialRun(setting) { Phase = "while nobody touches anything" };
        run.Tour.Arrive();
        var unseen = new UnreachableObjects(run);
        var mistaken = new HitAreaMismatches(run);
        run.Run(Greeting);
        WaitForInvitation(run);
        CheckGrowth(run);
        run.Phase = "after nobody has touched anything for minutes";
        run.Tour.Arrive();
        run.Play();
        CheckVisibility(run, unseen, mistaken, setting.NewRound().HiddenOnPurpose);
    }

    // Some things come seldom: before one is missed, the place gets more time.
    static void CheckVisibility(TrialRun run, UnreachableObjects unseen, HitAreaMismatches mistaken, Dictionary<string, string> excuses)
    {
        List<string> missing;
        for (int more = 2; (missing = [.. Faults().Keys.Except(excuses.Keys)]).Count > 0 && more > 0; more--)
        {
            run.Tour.Arrive();
            run.Run(PhaseSeconds);
            run.Play();
        }
        var faults = Faults();
        string[] told = [.. missing.Select(name => $"\"{name}\" answers a finger, but {faults[name]}."),
            .. excuses.Keys.Except(faults.Keys).Select(static name => $"\"{name}\" needs no excuse any more.")];
        if (told.Length == 0) return;
        if (missing.Count > 0) throw run.Failure(string.Join("\n", told));
        // With another seed the thing may well be hidden.
        foreach (string line in told) Console.WriteLine($"Unseen in {run.Tour.Place}: {line}");

        Dictionary<string, string> Faults() => new(unseen.Things.Concat(mistaken.Things).DistinctBy(static thing => thing.Key));
    }

    static void CheckGrowth(TrialRun run)
    {
        List<int[]> counts = [QuietMinCounts(run)];
        List<int> growing = [.. Enumerable.Range(0, counters.Length)];
        foreach (float spell in new[] { PhaseSeconds, PhaseSeconds, LongPhaseSeconds, LongPhaseSeconds })
        {
            counts.Add(MinCounts(run, spell));
            growing.RemoveAll(heap => counts[^1][heap] <= counts[^2][heap] + MinGrowth);
            if (growing.Count == 0 && counts.Count >= 3) return;
        }
        int pile = growing[0];
        throw run.Failure($"{counters[pile].What} pile up: {string.Join(", ", counts.Select(count => count[pile]))} in spells in a row.");
    }

    static int[] QuietMinCounts(TrialRun run)
    {
        var diary = new SoundStatistics();
        double from = 0;
        int medley = 0;
        run.Stepped += Listen;
        int[] fewest = MinCounts(run, PhaseSeconds);
        run.Stepped -= Listen;
        if (diary.Voices <= MaxVoices) return fewest;
        string said = string.Join(", ", diary.Heard.Where(sound => sound.IsVoice));
        throw run.Failure($"The place does not stop talking: {said} in a minute.");

        // Whoever has to find the way back touches something.
        void Listen()
        {
            if (Pointers.Fingers.Count > 0) from = Sound.Now + AnswerSeconds;
            if (Sound.Now < from) diary = new();
            else diary.Update();
            string[] tunes = [.. Sound.Playing.Where(IsHeardTune).Select(static sound => sound.Clip.SyncGroup!).Distinct()];
            medley = tunes.Length > 1 ? medley + 1 : 0;
            if (medley > TrialRun.FramesIn(CrossFadeSeconds)) throw run.Failure($"Two tunes are heard at once: {string.Join(" and ", tunes)}.");
        }
    }

    static bool IsHeardTune(PlayingSound sound) => sound is { IsPlaying: true, CurrentGain: > .05f, Clip.SyncGroup: not null };

    // Whoever still greets in what shall be the quiet seems to move like that all the time, so that an invitation is nothing new: then all
    // is looked at afresh.
    static void WaitForInvitation(TrialRun run)
    {
        for (int look = 1; FindInvitation(run, isLater: look > 1) is { } most; look++)
            if (look == MaxMinutes)
                throw run.Failure($"In a minute nothing that a finger gets at has moved so that a child notices: at most {most}.");
    }

    /// <returns>None if somebody or something does; else what has come nearest to it.</returns>
    static string? FindInvitation(TrialRun run, bool isLater)
    {
        var stirrings = new MotionDetector(run.Tour, isLater);
        for (int frame = TrialRun.FramesIn(QuietSeconds); frame > 0; frame--)
        {
            run.Step();
            stirrings.Observe(isQuiet: true);
        }
        for (int frame = TrialRun.FramesIn(PhaseSeconds); run.Tour.IsHere && !stirrings.Observe(); frame--)
        {
            if (frame == 0) return stirrings.LargestMotion;
            run.Step();
        }
        return null;
    }

    // The fewest of each heap in the second half of a spell.
    static int[] MinCounts(TrialRun run, float spell)
    {
        int[] fewest = [.. counters.Select(_ => int.MaxValue)];
        for (float seconds = 0; seconds < spell; seconds++)
        {
            run.Run(1);
            if (!run.Tour.IsHere) run.Tour.Arrive();
            if (seconds < spell / 2) continue;
            for (int i = 0; i < counters.Length; i++) fewest[i] = Math.Min(fewest[i], counters[i].Count());
        }
        return fewest;
    }
}
