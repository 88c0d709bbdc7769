namespace Toybox.Playthroughs;

/// <summary>Checks that objects still respond to taps after they have been tapped twice.</summary>
static class RepeatedTapCheck
{
    // Number of randomly chosen objects that are tapped repeatedly.
    const int RepeatedTargets = 4;

    // Possible pauses between two taps, in seconds.
    static readonly float[] pauses = [.25f, .5f, .8f, 1.2f, 2];

    // Pauses before the final tap on an object, in seconds. They differ so much that a periodically busy object is idle after at least one
    // of them. This includes figures that prompt the player every eight seconds.
    static readonly float[] finalPauses = [20, 26, 31];

    /// <summary>Taps a few random objects twice, and returns a fault for each one that then ignores a third tap.</summary>
    /// <param name="except">Names of objects to skip.</param>
    public static List<TapFault> FindFaults(TrialOptions options, ICollection<string> except)
    {
        TapTarget[] targets;
        using (var run = TapTestScene.Open(options, TapResponseTrial.FirstTapDelay)) targets = [.. TapTarget.FindAll(run.Navigator)];
        Random random = new(options.Seed);
        random.Shuffle(targets);
        List<TapFault> faults = [];
        var chosen = targets.Where(target => !target.IsDisabled && !except.Contains(target.Object.Name)).Take(RepeatedTargets);
        foreach (var target in chosen)
        {
            string name = target.Object.Name;
            float pause = random.GetItems(pauses, 1)[0];
            if (!finalPauses.All(finalPause => StopsResponding(options, name, new(target.Position, pause, finalPause)))) continue;
            string description = $"stops responding after two taps at {target.Position / Screen.Size:F2}, {pause} s apart";
            faults.Add(new(name, description, TapResponseTrial.FirstTapDelay));
        }
        return faults;
    }

    // Returns whether an object does not respond to a third tap after two others.
    static bool StopsResponding(TrialOptions options, string name, TapPair taps)
    {
        Vector2? finalPosition;
        TapRecording untouched;
        using (var run = TapTestScene.Open(options, TapResponseTrial.FirstTapDelay))
        {
            taps.Play(run);
            finalPosition = FindPosition(run.Navigator, name, taps.Position);
            // An object that disappears has responded to the tap.
            if (finalPosition is null) return false;
            TapTestScene.DisableTouchFeedback();
            untouched = TapRecording.Record(run, tapPosition: null, TapResponseTrial.TargetResponseTime);
        }
        using (var run = TapTestScene.Open(options, TapResponseTrial.FirstTapDelay))
        {
            taps.Play(run);
            TapTestScene.DisableTouchFeedback();
            return TapRecording.Record(run, finalPosition, TapResponseTrial.TargetResponseTime).IsSameAs(untouched);
        }
    }

    // Returns the current screen position of an object, or null if the object can no longer be tapped. If several objects share the name,
    // returns the position nearest to the old one.
    static Vector2? FindPosition(SceneNavigator navigator, string name, Vector2 oldPosition)
    {
        var sameName = TapTarget.FindAll(navigator).Where(target => target.Object.Name == name);
        Vector2[] positions = [.. sameName.Select(static target => target.Position)];
        return positions.Length > 0 ? positions.MinBy(position => Vector2.DistanceSquared(position, oldPosition)) : null;
    }
}
