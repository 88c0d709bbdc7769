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

    // Time after the beginning of a tap within which the touch feedback or the object's own response must begin, in seconds.
    const float ResponseTime = .3f;

    /// <summary>
    /// Maximum delay between a tap and the object's own response, in seconds. Until then, the general touch feedback is sufficient.
    /// </summary>
    public const float TargetResponseTime = 1.1f;

    public static void Run(TrialOptions options)
    {
        var unresponsive = FindUnresponsive(options);
        var playthrough = options.CreatePlaythrough();
        string[] exempt = [.. unresponsive.Select(static fault => fault.ObjectName), .. playthrough.StopsRespondingOnPurpose.Keys];
        var faults = unresponsive.Concat(RepeatedTapCheck.FindFaults(options, exempt)).ToList();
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
        var faults = FindUnresponsive(options, FirstTapDelay);
        if (faults.Count == 0) return faults;
        return FindUnresponsive(options, SecondTapDelay, candidateNames: [.. faults.Select(static fault => fault.ObjectName)]);
    }

    /// <summary>Taps each object in the scene, and returns a fault for each one that does not respond.</summary>
    /// <param name="delay">Time to wait after arriving in the scene before the tap, in seconds.</param>
    /// <param name="candidateNames">Names of the objects to test, or null for all.</param>
    static List<TapFault> FindUnresponsive(TrialOptions options, float delay, HashSet<string>? candidateNames = null)
    {
        List<TapTarget> targets;
        using (var run = TapTestScene.Open(options, delay)) targets = [.. TapTarget.FindAll(run.Navigator)];
        targets.RemoveAll(target => candidateNames?.Contains(target.Object.Name) == false);
        if (targets.Count == 0) return [];
        var untouched = Record(options, delay, ResponseTime);
        TapRecording? untouchedWithoutFeedback = null;
        // If several objects share a name, only the last fault is reported.
        Dictionary<string, TapFault> faults = [];
        foreach (var target in targets)
        {
            string name = target.Object.Name;
            if (FindFault(target) is { } fault) faults[name] = new(name, $"{fault} to a tap at {target.Position / Screen.Size:F2}", delay);
        }
        return [.. faults.Values];

        string? FindFault(TapTarget target)
        {
            var response = Record(options, delay, ResponseTime, target.Position);
            if (response.LooksLike(untouched)) return "has no visible response";
            var sounds = response.SoundsNotIn(untouched);
            if (sounds.Count == 0) return "has no audible response";
            bool hasOwnSound = sounds.Exists(static sound => sound != TouchFeedback.TapSound);
            if (target.IsDisabled || hasOwnSound) return null;

            untouchedWithoutFeedback ??= Record(options, delay, TargetResponseTime, hasTouchFeedback: false);
            response = Record(options, delay, TargetResponseTime, target.Position, hasTouchFeedback: false);
            return response.IsSameAs(untouchedWithoutFeedback) ? "has no response of its own" : null;
        }
    }

    /// <summary>Opens the tested scene in a new world and records it, with or without a tap.</summary>
    /// <param name="position">Screen position of the tap, or null to record the untouched scene.</param>
    static TapRecording Record(TrialOptions options, float delay, float seconds, Vector2? position = null, bool hasTouchFeedback = true)
    {
        using var run = TapTestScene.Open(options, delay);
        if (!hasTouchFeedback) TapTestScene.DisableTouchFeedback();
        return TapRecording.Record(run, position, seconds);
    }
}
