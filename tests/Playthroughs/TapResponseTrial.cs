namespace Toybox.Playthroughs;

/// <summary>
/// Test that taps every touchable object of a scene, and compares the scene with an identical one without the tap. Fails if an object has
/// no visible and audible response beyond the shared <see cref="TouchFeedback"/>, or if it stops responding after two taps.
/// </summary>
static class TapResponseTrial
{
    /// <summary>Time between the arrival in the scene and the first tap of the test, in seconds.</summary>
    public const float FirstTapDelay = 6;

    // Time between the arrival in the scene and the second tap, in seconds. Only objects that did not respond to the first tap are tapped
    // again, because they may have been busy.
    const float SecondTapDelay = 20;

    /// <summary>
    /// Maximum delay between a tap and the object's own response, in seconds. Until then, the general touch feedback is sufficient.
    /// </summary>
    public const float TargetResponseTime = 1.1f;

    public static void Run(TrialOptions options)
    {
        var unresponsive = FindUnresponsive(options);
        var playthrough = options.CreatePlaythrough();
        string[] exempt = [.. unresponsive.Select(static fault => fault.ObjectName), .. playthrough.StopsRespondingOnPurpose.Keys];
        List<TapFault> faults =
            [.. unresponsive, .. RepeatedTapCheck.FindFaults(options, exempt), .. RapidTapCheck.FindFaults(options, exempt)];
        ReportUnneededExceptions(playthrough, faults);
        faults.RemoveAll(fault => playthrough.UnresponsiveOnPurpose.ContainsKey(fault.ObjectName));
        ThrowIfAny(faults, options);
    }

    static void ReportUnneededExceptions(Playthrough playthrough, List<TapFault> faults)
    {
        foreach (string name in playthrough.UnresponsiveOnPurpose.Keys.Except(faults.Select(static fault => fault.ObjectName)))
            Console.WriteLine($"Unneeded exception in {playthrough.SceneName}: \"{name}\" responds to taps.");
    }

    static void ThrowIfAny(List<TapFault> faults, TrialOptions options)
    {
        if (faults.Count == 0) return;
        var reports = faults.GroupBy(static fault => fault.Seconds, static fault => $"\"{fault.ObjectName}\" {fault.Description}.")
            .Select(lines => $"{options.Title}, at {lines.Key:F1} s:\n{string.Join("\n", lines)}");
        throw new PlaythroughException(string.Join("\n", reports));
    }

    /// <summary>Returns a fault for each object that responds neither to a first nor to a later tap.</summary>
    static List<TapFault> FindUnresponsive(TrialOptions options)
    {
        var faults = new TapResponseCheck(options, FirstTapDelay).FindUnresponsive();
        if (faults.Count == 0) return faults;
        HashSet<string> candidateNames = [.. faults.Select(static fault => fault.ObjectName)];
        return new TapResponseCheck(options, SecondTapDelay).FindUnresponsive(candidateNames);
    }
}
