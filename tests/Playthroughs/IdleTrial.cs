namespace Toybox.Playthroughs;

/// <summary>
/// Test that does not touch a scene for several minutes. Fails if no object moves to invite the player, if voices or music never pause, if
/// the number of coroutines, tweens or objects keeps growing, or if a touchable object can never be touched.
/// </summary>
static class IdleTrial
{
    // Duration of the characters' greeting after the player's arrival, in seconds. The greeting does not count as an invitation to play.
    const float GreetingSeconds = 4;

    const float PhaseSeconds = 60;

    public static void Run(TrialOptions options)
    {
        using var run = new TrialRun(options) { Phase = "without any touches" };
        run.Navigator.Arrive();
        var unreachableDetector = new UnreachableObjectDetector(run);
        var mismatchDetector = new HitAreaMismatchDetector(run);
        run.Simulate(GreetingSeconds);
        InvitationCheck.Run(run);
        LeakCheck.Run(run);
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
}
