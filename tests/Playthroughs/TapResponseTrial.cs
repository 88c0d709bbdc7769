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
        var faults = FindUnresponsive(options, FirstTapDelay);
        if (faults.Count > 0) faults = FindUnresponsive(options, SecondTapDelay, candidateNames: faults.Keys);
        var playthrough = options.CreatePlaythrough();
        string[] exempt = [.. faults.Keys, .. playthrough.SpentOnPurpose.Keys];
        foreach (var (name, fault) in RepeatedTapCheck.FindFaults(options, exempt)) faults.TryAdd(name, fault);
        ReportFaults(options, playthrough, faults);
    }

    // Throws an exception if there are faults that the playthrough does not expect.
    static void ReportFaults(TrialOptions options, Playthrough playthrough, Dictionary<string, string> faults)
    {
        var unresponsiveOnPurpose = playthrough.UnresponsiveOnPurpose;
        foreach (string name in unresponsiveOnPurpose.Keys.Except(faults.Keys))
            Console.WriteLine($"Unneeded exception in {playthrough.SceneName}: \"{name}\" responds to taps.");
        string[] lines = [.. faults.Keys.Except(unresponsiveOnPurpose.Keys).Select(name => $"\"{name}\" {faults[name]}.")];
        if (lines.Length > 0) throw new PlaythroughException($"{options.Title}, at {SecondTapDelay:F1} s:\n{string.Join("\n", lines)}");
    }

    /// <summary>
    /// Taps each object in the scene, and returns a description of the fault for each one that does not respond, by object name.
    /// </summary>
    /// <param name="delay">Time to wait after arriving in the scene before the tap, in seconds.</param>
    /// <param name="candidateNames">Names of the objects to test, or null for all.</param>
    static Dictionary<string, string> FindUnresponsive(TrialOptions options, float delay, ICollection<string>? candidateNames = null)
    {
        List<TapTarget> targets;
        using (var run = TapTestScene.Open(options, delay)) targets = [.. TapTarget.FindAll(run.Navigator)];
        targets.RemoveAll(target => candidateNames?.Contains(target.Object.Name) == false);
        Dictionary<string, string> faults = [];
        if (targets.Count == 0) return faults;
        var untouched = Record(options, delay, ResponseTime);
        TapRecording? untouchedWithoutFeedback = null;
        foreach (var target in targets)
            if (FindFault(target) is { } fault) faults[target.Object.Name] = $"{fault} to a tap at {target.Position / Screen.Size:F2}";
        return faults;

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
        return new(run, position, seconds);
    }
}
