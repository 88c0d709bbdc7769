namespace Toybox.Playthroughs;

/// <summary>
/// Leak test: checks that the numbers of coroutines, tweens and objects do not keep growing while the player is idle. During the first
/// minute, also checks that characters do not speak too often, and that no pieces of music overlap.
/// </summary>
static class LeakCheck
{
    const float PhaseSeconds = 60;

    // Duration of each of two further phases, in seconds. The number of objects may grow in the first phase, but not in the second.
    const float LongPhaseSeconds = 240;

    public static void Run(TrialRun run)
    {
        LeakCounter[] counters =
        [
            new("Coroutines", static () => Coroutine.Count),
            new("Tweens", static () => Tweens.Count),
            new("Objects", static () => Scenes.FindAll<Transform>(includeInactive: true).Count),
        ];
        using (var voices = new VoiceCheck(run))
        using (new MusicOverlapCheck(run))
        {
            PlayPhase(run, counters, PhaseSeconds);
            voices.ThrowIfTooMany();
        }

        List<LeakCounter> growing = [.. counters];
        float[] phases = [PhaseSeconds, PhaseSeconds, LongPhaseSeconds, LongPhaseSeconds];
        for (int phase = 0; phase < phases.Length; phase++)
        {
            PlayPhase(run, counters, phases[phase]);
            growing.RemoveAll(static counter => !counter.HasGrown);
            if (growing.Count == 0 && phase > 0) return;
        }
        throw run.Failure($"{growing[0]}.");
    }

    // Simulates a phase without touches, and counts the objects in its second half.
    static void PlayPhase(TrialRun run, LeakCounter[] counters, float seconds)
    {
        foreach (var counter in counters) counter.BeginPhase();
        for (int second = 0; second < seconds; second++)
        {
            run.Simulate(1);
            if (!run.Navigator.IsInScene) run.Navigator.Arrive();
            if (second < seconds / 2) continue;
            foreach (var counter in counters) counter.Update();
        }
    }
}
