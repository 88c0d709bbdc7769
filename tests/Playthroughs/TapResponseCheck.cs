namespace Toybox.Playthroughs;

/// <summary>Taps each object of a scene, and checks that it responds, by comparing the scene with a run without taps.</summary>
/// <param name="delay">Time between the arrival in the scene and the tap, in seconds.</param>
sealed class TapResponseCheck(TrialOptions options, float delay)
{
    // Time after the beginning of a tap within which the touch feedback or the object's own response must begin, in seconds.
    const float ResponseTime = .3f;

    TapRecording? untouched;
    TapRecording? untouchedWithoutFeedback;

    /// <summary>Taps each object in the scene, and returns a fault for each one that does not respond.</summary>
    /// <param name="candidateNames">Names of the objects to test, or null for all.</param>
    public List<TapFault> FindUnresponsive(HashSet<string>? candidateNames = null)
    {
        List<TapTarget> targets;
        using (var run = TapTestScene.Open(options, delay)) targets = [.. TapTarget.FindAll(run.Navigator)];
        targets.RemoveAll(target => candidateNames?.Contains(target.Object.Name) == false);
        // If several objects share a name, only the last fault is reported.
        Dictionary<string, TapFault> faults = [];
        foreach (var target in targets)
        {
            string name = target.Object.Name;
            if (FindFault(target) is { } fault) faults[name] = new(name, $"{fault} to a tap at {target.Position / Screen.Size:F2}", delay);
        }
        return [.. faults.Values];
    }

    string? FindFault(TapTarget target)
    {
        untouched ??= Record(ResponseTime);
        var response = Record(ResponseTime, target.Position);
        if (response.LooksLike(untouched)) return "has no visible response";
        var sounds = response.SoundsNotIn(untouched);
        if (sounds.Count == 0) return "has no audible response";
        bool hasOwnSound = sounds.Exists(static sound => sound != TouchFeedback.TapSound);
        return target.IsDisabled || hasOwnSound || HasOwnResponse(target) ? null : "has no response of its own";
    }

    // Returns whether a tap has an effect beyond the shared touch feedback.
    bool HasOwnResponse(TapTarget target)
    {
        untouchedWithoutFeedback ??= Record(TapResponseTrial.TargetResponseTime, hasTouchFeedback: false);
        var response = Record(TapResponseTrial.TargetResponseTime, target.Position, hasTouchFeedback: false);
        return !response.IsSameAs(untouchedWithoutFeedback);
    }

    /// <summary>Opens the tested scene in a new world and records it, with or without a tap.</summary>
    /// <param name="position">Screen position of the tap, or null to record the untouched scene.</param>
    TapRecording Record(float seconds, Vector2? position = null, bool hasTouchFeedback = true)
    {
        using var run = TapTestScene.Open(options, delay);
        if (!hasTouchFeedback) TapTestScene.DisableTouchFeedback();
        return TapRecording.Record(run, position, seconds);
    }
}
