namespace Toybox.Playthroughs;

/// <summary>
/// Test that taps every touchable object of a scene, and compares the scene with an identical one without the tap. Fails if an object has
/// no visible and audible response beyond the shared <see cref="TouchFeedback"/>, or if it stops responding after two taps.
/// </summary>
static class TapResponseTrial
{
    // Time between the arrival in the scene and the first tap, in seconds.
    const float FirstTapDelay = 6;

    // Time between the arrival in the scene and the second tap, in seconds. Only objects that did not respond to the first tap are tapped
    // again, because they may have been busy.
    const float SecondTapDelay = 20;

    // Duration of a tap, in seconds.
    const float TapSeconds = .1f;

    // Time after the beginning of a tap within which the touch feedback or the object's own response must begin, in seconds.
    const float ResponseTime = .3f;

    // Time after the beginning of a tap within which the object's own response must begin, in seconds. Before that, the touch feedback is
    // sufficient.
    const float TargetResponseTime = 1.1f;

    // Number of randomly chosen objects that are tapped repeatedly.
    const int RepeatedTargets = 4;

    const int FingerId = 0;

    // Number of rows in the grid of screen positions at which the test looks for objects. An object that covers only a single position is
    // too small to be tapped.
    const int GridRows = 36;

    // Minimum visible motion or change that counts as a response, as a fraction of the screen height.
    const float MinChange = .004f;

    // Possible pauses between two taps, in seconds.
    static readonly float[] pauses = [.25f, .5f, .8f, 1.2f, 2];

    // Pauses before the final tap on an object, in seconds. They differ so much that a periodically busy object is idle after at least one
    // of them.
    static readonly float[] finalPauses = [20, 26, 33];

    readonly record struct TapTarget(SceneObject Object, Vector2 Position, bool IsDisabled);

    public static void Run(TrialOptions options)
    {
        var faults = FindUnresponsive(options, FirstTapDelay);
        if (faults.Count > 0) faults = FindUnresponsive(options, SecondTapDelay, candidateNames: faults.Keys);
        var playthrough = options.CreatePlaythrough();
        string[] exempt = [.. faults.Keys, .. playthrough.SpentOnPurpose.Keys];
        foreach (var (name, fault) in FindUnresponsiveAfterTwoTaps(options, exempt)) faults.TryAdd(name, fault);
        ReportFaults(options, playthrough, faults);
    }

    // Throws an exception if there are faults that the playthrough does not expect.
    static void ReportFaults(TrialOptions options, Playthrough playthrough, Dictionary<string, string> faults)
    {
        var silentOnPurpose = playthrough.SilentOnPurpose;
        foreach (string name in silentOnPurpose.Keys.Except(faults.Keys))
            Console.WriteLine($"Unneeded exception in {playthrough.SceneName}: \"{name}\" responds to taps.");
        string[] lines = [.. faults.Keys.Except(silentOnPurpose.Keys).Select(name => $"\"{name}\" {faults[name]}.")];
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
        using (var run = StartTrial(options, delay)) targets = [.. FindTapTargets(run.Navigator)];
        targets.RemoveAll(target => candidateNames?.Contains(target.Object.Name) == false);
        Dictionary<string, string> faults = [];
        if (targets.Count == 0) return faults;
        var untouched = Record(options, delay, ResponseTime);
        Response? untouchedWithoutFeedback = null;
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

    /// <summary>Taps some objects twice, and returns the objects that ignore a third tap.</summary>
    /// <param name="except">Names of objects that are skipped.</param>
    static List<(string Name, string Fault)> FindUnresponsiveAfterTwoTaps(TrialOptions options, ICollection<string> except)
    {
        TapTarget[] targets;
        using (var run = StartTrial(options, FirstTapDelay)) targets = [.. FindTapTargets(run.Navigator)];
        Random random = new(options.Seed);
        random.Shuffle(targets);
        List<(string, string)> faults = [];
        var chosen = targets.Where(target => !target.IsDisabled && !except.Contains(target.Object.Name)).Take(RepeatedTargets);
        foreach (var (sceneObject, position, _) in chosen)
        {
            float pause = random.GetItems(pauses, 1)[0];
            if (finalPauses.All(finalPause => StopsResponding(options, sceneObject.Name, position, pause, finalPause)))
                faults.Add((sceneObject.Name, $"stops responding after two taps at {position / Screen.Size:F2}, {pause} s apart"));
        }
        return faults;
    }

    static bool StopsResponding(TrialOptions options, string name, Vector2 position, float pause, float finalPause)
    {
        Vector2? finalPosition;
        Response untouched;
        using (var run = StartTrial(options, FirstTapDelay))
        {
            TapTwice(run, position, pause, finalPause);
            finalPosition = FindPosition(run.Navigator, name, position);
            // An object that disappears has responded to the tap.
            if (finalPosition is null) return false;
            DisableTouchFeedback();
            untouched = new(run, tapPosition: null, TargetResponseTime);
        }
        using (var run = StartTrial(options, FirstTapDelay))
        {
            TapTwice(run, position, pause, finalPause);
            DisableTouchFeedback();
            return new Response(run, finalPosition, TargetResponseTime).IsSameAs(untouched);
        }
    }

    static void TapTwice(TrialRun run, Vector2 position, float pause, float finalPause)
    {
        foreach (float seconds in (float[])[pause, finalPause])
        {
            Pointers.Press(FingerId, position);
            run.Simulate(TapSeconds);
            Pointers.Release(FingerId);
            run.Simulate(seconds);
        }
    }

    // Returns the current screen position of an object, or null if the object can no longer be tapped. If several objects share the name,
    // returns the position nearest to the old one.
    static Vector2? FindPosition(SceneNavigator navigator, string name, Vector2 oldPosition)
    {
        var sameName = FindTapTargets(navigator).Where(target => target.Object.Name == name);
        Vector2[] positions = [.. sameName.Select(static target => target.Position)];
        return positions.Length > 0 ? positions.MinBy(position => Vector2.DistanceSquared(position, oldPosition)) : null;
    }

    static void DisableTouchFeedback()
    {
        foreach (var feedback in Scenes.FindAll<TouchFeedback>()) feedback.IsEnabled = false;
    }

    // Opens the tested scene and waits there. If the options set a custom duration for random touches, these touches come first.
    static TrialRun StartTrial(TrialOptions options, float delay)
    {
        var run = new TrialRun(options);
        run.Navigator.Arrive();
        if (options.HasCustomRandomTouches)
            PlayRandomly(run, new(options.Seed) { Avoids = run.Navigator.IsExit }, options.RandomTouchSeconds);
        run.Simulate(delay);
        return run;
    }

    static void PlayRandomly(TrialRun run, TouchFuzzer fuzzer, int seconds)
    {
        for (int second = 0; second < seconds; second++)
        {
            Pointers.Simulator = fuzzer;
            run.Simulate(1);
            if (run.Navigator.IsInScene) continue;
            fuzzer.Stop();
            run.Navigator.Arrive();
        }
        fuzzer.Stop();
    }

    // Returns the objects on the screen that can be tapped, each with the touch position nearest to the centre of its visible area.
    static IEnumerable<TapTarget> FindTapTargets(SceneNavigator navigator)
    {
        foreach (var positions in GroupHitsByTarget(navigator))
        {
            var target = positions.Key;
            if (positions.Count() < 2) continue;
            var centre = positions.Aggregate(static (sum, position) => sum + position) / positions.Count();
            var nearest = positions.MinBy(position => Vector2.DistanceSquared(position, centre));
            yield return new(target, nearest, IsDisabled(target));
        }
    }

    // Returns the screen positions of a grid at which each object receives taps.
    static IEnumerable<IGrouping<SceneObject, Vector2>> GroupHitsByTarget(SceneNavigator navigator)
    {
        float cellSize = Screen.Height / (float)GridRows;
        int columns = (int)(Screen.Width / cellSize);
        return from row in Enumerable.Range(0, GridRows)
               from column in Enumerable.Range(0, columns)
               let position = new Vector2(column + .5f, row + .5f) * cellSize
               let target = Visibility.FindListenerAt(position)
               where target is not null && IsTappable(target) && !navigator.IsExit(target)
               group position by target;
    }

    // Scroll views and panels only react to drags.
    static bool IsTappable(SceneObject sceneObject) => !Pointers.IsBackdrop(sceneObject) && sceneObject.Get<UiScrollView>() is null
        && sceneObject.GetAll<IPointerListener>().Exists(static listener => listener is IPointerDown or IPointerClick or IPointerUp);

    static bool IsDisabled(SceneObject sceneObject) => sceneObject.Get<UiControl>() is { CanInteract: false }
        || sceneObject.Get<MobbiTouchInput>() is { IsTappable: false, IsLongPressable: false, IsDraggable: false, IsSwipeable: false };

    /// <summary>Opens the tested scene in a new world and records it, with or without a tap.</summary>
    /// <param name="position">Screen position of the tap, or null to record the untouched scene.</param>
    static Response Record(TrialOptions options, float delay, float seconds, Vector2? position = null, bool hasTouchFeedback = true)
    {
        using var run = StartTrial(options, delay);
        if (!hasTouchFeedback) DisableTouchFeedback();
        return new(run, position, seconds);
    }

    /// <summary>Recording of everything that is visible and audible during and after a tap, or in the same period without a tap.</summary>
    sealed class Response
    {
        // Number of frames between two snapshots of the scene.
        const int FrameInterval = 3;

        readonly List<SceneSnapshot> snapshots = [];
        readonly List<string> sounds = [];

        /// <summary>Records the response to a tap.</summary>
        /// <param name="tapPosition">Screen position of the tap, or null for no tap.</param>
        /// <param name="seconds">Duration of the recording, in seconds.</param>
        public Response(TrialRun run, Vector2? tapPosition, float seconds)
        {
            Sound.SoundStarted += AddSound;
            if (tapPosition is { } position) Pointers.Press(FingerId, position);
            for (int frame = 0; frame < TrialRun.FramesIn(seconds); frame++)
            {
                if (frame == TrialRun.FramesIn(TapSeconds) && tapPosition is not null) Pointers.Release(FingerId);
                run.Step();
                if (frame % FrameInterval == 0) snapshots.Add(new());
            }
            Sound.SoundStarted -= AddSound;
        }

        public bool IsSameAs(Response other) => LooksLike(other) && SoundsNotIn(other).Count == 0;

        public bool LooksLike(Response other) =>
            snapshots.Zip(other.snapshots).All(static pair => pair.First.GetDifference(pair.Second) < MinChange);

        /// <summary>
        /// Returns the names of the sounds in this recording that another recording does not contain. A repeated sound must be repeated
        /// there too.
        /// </summary>
        public List<string> SoundsNotIn(Response other)
        {
            List<string> remaining = [.. sounds];
            foreach (string sound in other.sounds) remaining.Remove(sound);
            return remaining;
        }

        void AddSound(PlayingSound sound)
        {
            if (sound.IsAudible) sounds.Add(sound.Name);
        }
    }
}
