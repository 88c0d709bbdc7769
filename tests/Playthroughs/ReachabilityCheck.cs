namespace Toybox.Playthroughs;

/// <summary>Checks that each touchable object comes within reach of the player at some point during a run.</summary>
sealed class ReachabilityCheck
{
    const float PhaseSeconds = 60;

    readonly TrialRun run;
    readonly Dictionary<string, string> hiddenOnPurpose;
    readonly UnreachableObjectDetector unreachableDetector;
    readonly HitAreaMismatchDetector mismatchDetector;

    /// <param name="hiddenOnPurpose">Names of touchable objects that may be hidden all the time, each with the reason.</param>
    public ReachabilityCheck(TrialRun run, Dictionary<string, string> hiddenOnPurpose)
    {
        this.run = run;
        this.hiddenOnPurpose = hiddenOnPurpose;
        unreachableDetector = new(run);
        mismatchDetector = new(run);
    }

    /// <summary>
    /// Throws an exception if a touchable object was never within reach of the player. First waits a few minutes for objects that appear
    /// rarely.
    /// </summary>
    public void ThrowFaults()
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
        ReportUnneededExceptions();
    }

    // Reports unneeded entries in the list of hidden objects. They do not fail the test, because the object may be hidden with another
    // seed.
    void ReportUnneededExceptions()
    {
        foreach (string name in hiddenOnPurpose.Keys.Except(FindFaults().Keys))
            Console.WriteLine($"Unneeded exception in {run.Navigator.SceneName}: \"{name}\" is within reach.");
    }

    IEnumerable<KeyValuePair<string, string>> FindUnexpectedFaults() =>
        FindFaults().Where(fault => !hiddenOnPurpose.ContainsKey(fault.Key));

    Dictionary<string, string> FindFaults() =>
        new(unreachableDetector.GetFaults().Concat(mismatchDetector.GetFaults()).DistinctBy(static fault => fault.Key));
}
