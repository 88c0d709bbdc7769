namespace Toybox.Playthroughs;

/// <summary>
/// Test that does not touch a scene for several minutes. Fails if no object moves to invite the player, if voices or music never pause, if
/// the number of coroutines, tweens or objects keeps growing, or if a touchable object can never be touched.
/// </summary>
static class IdleTrial
{
    // Duration of the characters' greeting after the player's arrival, in seconds. The greeting does not count as an invitation to play.
    const float GreetingSeconds = 4;

    // Duration of the phase after the greeting in which the usual motion of each object is measured, in seconds.
    const float QuietSeconds = 3.5f;

    const float PhaseSeconds = 60;

    // Duration of each of two further phases, in seconds. The number of objects may grow in the first phase, but not in the second.
    const float LongPhaseSeconds = 240;

    // Timeout for an invitation to play, in minutes.
    const int MaxMinutesToInvitation = 2;

    // Maximum number of voices and spoken hints per minute.
    const int MaxVoices = 6;

    // Time after a touch within which voices count as responses to the touch, in seconds.
    const float ResponseSeconds = 10;

    // Maximum time for which two pieces of music overlap, in seconds.
    const float CrossFadeSeconds = 2;

    // Minimum increase in the number of objects during a phase that counts as a leak.
    const int MinGrowth = 3;

    static readonly (string Name, Func<int> Count)[] counters =
    [
        ("Coroutines", () => Coroutine.Count),
        ("Tweens", () => Tweens.Count),
        ("Objects", () => Scenes.FindAll<Transform>(includeInactive: true).Count),
    ];

    public static void Run(TrialOptions options)
    {
        using var run = new TrialRun(options) { Phase = "without any touches" };
        run.Navigator.Arrive();
        var unreachableDetector = new UnreachableObjectDetector(run);
        var mismatchDetector = new HitAreaMismatchDetector(run);
        run.Simulate(GreetingSeconds);
        CheckInvitation(run);
        CheckGrowth(run);
        run.Phase = "after some minutes without touches";
        run.Navigator.Arrive();
        run.Play();
        CheckReachability(run, unreachableDetector, mismatchDetector, options.CreatePlaythrough().HiddenOnPurpose);
    }

    static void CheckReachability(TrialRun run, UnreachableObjectDetector unreachableDetector, HitAreaMismatchDetector mismatchDetector,
        Dictionary<string, string> hiddenOnPurpose)
    {
        // Some objects appear rarely, so the test waits longer before it reports an object as unreachable.
        for (int retries = 2; retries > 0 && FindUnexpectedFaults().Any(); retries--)
        {
            run.Navigator.Arrive();
            run.Simulate(PhaseSeconds);
            run.Play();
        }
        string[] lines = [.. FindUnexpectedFaults().Select(static fault => $"\"{fault.Key}\" is touchable, but {fault.Value}.")];
        if (lines.Length > 0) throw run.Failure(string.Join("\n", lines));
        // An exception that is not needed does not make the test fail, because the object may be hidden with another seed.
        foreach (string name in hiddenOnPurpose.Keys.Except(FindFaults().Keys))
            Console.WriteLine($"Unneeded exception in {run.Navigator.SceneName}: \"{name}\" is within reach.");

        IEnumerable<KeyValuePair<string, string>> FindUnexpectedFaults() =>
            FindFaults().Where(fault => !hiddenOnPurpose.ContainsKey(fault.Key));

        Dictionary<string, string> FindFaults() =>
            new(unreachableDetector.GetFaults().Concat(mismatchDetector.GetFaults()).DistinctBy(static fault => fault.Key));
    }

    static void CheckGrowth(TrialRun run)
    {
        List<int[]> minCounts = [];
        CheckSounds(run, during: () => minCounts.Add(MeasureMinCounts(run, PhaseSeconds)));
        List<int> growing = [.. Enumerable.Range(0, counters.Length)];
        foreach (float seconds in (float[])[PhaseSeconds, PhaseSeconds, LongPhaseSeconds, LongPhaseSeconds])
        {
            minCounts.Add(MeasureMinCounts(run, seconds));
            growing.RemoveAll(counter => !HasGrown(counter));
            if (growing.Count == 0 && minCounts.Count >= 3) return;
        }
        int leak = growing[0];
        string numbers = string.Join(", ", minCounts.Select(counts => counts[leak]));
        throw run.Failure($"{counters[leak].Name} accumulate: {numbers} in consecutive phases.");

        bool HasGrown(int counter) => minCounts[^1][counter] > minCounts[^2][counter] + MinGrowth;
    }

    // Returns the minimum of each counter in the second half of a phase: the numbers of coroutines, tweens and objects.
    static int[] MeasureMinCounts(TrialRun run, float phaseSeconds)
    {
        int[] minCounts = [.. counters.Select(_ => int.MaxValue)];
        for (int second = 0; second < phaseSeconds; second++)
        {
            run.Simulate(1);
            if (!run.Navigator.IsInScene) run.Navigator.Arrive();
            if (second < phaseSeconds / 2) continue;
            for (int i = 0; i < counters.Length; i++) minCounts[i] = Math.Min(minCounts[i], counters[i].Count());
        }
        return minCounts;
    }

    static void CheckSounds(TrialRun run, Action during)
    {
        var statistics = new SoundStatistics();
        double listenFrom = 0;
        int overlappingFrames = 0;
        run.Stepped += Update;
        during();
        run.Stepped -= Update;
        if (statistics.Voices <= MaxVoices) return;
        string voices = string.Join(", ", statistics.Heard.Where(static sound => sound.IsVoice));
        throw run.Failure($"There are too many voices: {voices} in a minute.");

        void Update()
        {
            // If the test has to return to the scene, a finger is on the screen. Voices then count only after the response time.
            if (Pointers.Fingers.Count > 0) listenFrom = Sound.Now + ResponseSeconds;
            if (Sound.Now < listenFrom) statistics = new();
            else statistics.Update();

            string[] tunes = [.. Sound.Playing.Where(IsAudibleMusic).DistinctBy(static sound => sound.Clip.SyncGroup)
                .Select(static sound => sound.Name)];
            overlappingFrames = tunes.Length > 1 ? overlappingFrames + 1 : 0;
            if (overlappingFrames > TrialRun.FramesIn(CrossFadeSeconds))
                throw run.Failure($"Two pieces of music play at once: {string.Join(" and ", tunes)}.");
        }
    }

    static bool IsAudibleMusic(PlayingSound sound) => sound is { IsPlaying: true, CurrentGain: > .05f, Clip.SyncGroup: not null };

    static void CheckInvitation(TrialRun run)
    {
        string largestMotion = "";
        for (int minute = 0; minute < MaxMinutesToInvitation; minute++)
            if (WaitForInvitation(run, isGreetingOver: minute > 0, out largestMotion)) return;
        throw run.Failure($"No touchable object has moved to invite the player. The largest motion within a minute: {largestMotion}.");
    }

    // Waits until a touchable object moves noticeably to invite the player. Returns false if none does so within a minute.
    static bool WaitForInvitation(TrialRun run, bool isGreetingOver, out string largestMotion)
    {
        var motion = new MotionDetector(run.Navigator, isGreetingOver);
        for (int frame = TrialRun.FramesIn(QuietSeconds); frame > 0; frame--)
        {
            run.Step();
            motion.RecordBaselineMotion();
        }
        // A scene that continues to the next one by itself needs no invitation.
        bool isFound = !run.Navigator.IsInScene || motion.DetectUnusualMotion();
        for (int frame = TrialRun.FramesIn(PhaseSeconds); frame > 0 && !isFound; frame--)
        {
            run.Step();
            isFound = !run.Navigator.IsInScene || motion.DetectUnusualMotion();
        }
        largestMotion = motion.LargestMotion;
        return isFound;
    }
}
