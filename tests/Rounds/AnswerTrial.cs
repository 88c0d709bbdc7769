namespace Toybox.Rounds;

/// <summary>
/// Taps each thing that answers fingers in a world of its own, and compares that with the twin in which nobody taps. Finds what a child
/// taps in vain: an answer is seen and heard at once, and is more than the <see cref="TouchFeedback"/> that all things have. And finds who
/// has had enough of it: whoever has answered two taps in a row still answers half a minute later.
/// </summary>
static class AnswerTrial
{
    // Seconds after arrival at which all are tapped; and later those again who had no answer, as they may only have been busy.
    const float First = 6;
    const float Second = 20;

    // Seconds of a tap, and from its beginning until the answer is there; one of its own may take longer.
    const float Tap = .1f;
    const float AnswerTime = .3f;
    const float SlowAnswerTime = 1.1f;

    // Things that are tapped so often, others with each seed, and seconds from one tap to the next.
    const int RepeatedThings = 4;
    static readonly float[] pauses = [.25f, .5f, .8f, 1.2f, 2];

    // Seconds later at which they are tapped once more: who is busy at one of these times is not at the next.
    static readonly float[] rests = [20, 26, 33];

    const int FingerId = 0;

    // Rows of taps that are tried. What only one of them hits is too small.
    const int Rows = 36;

    // A share of the picture's height. What moves or changes less is not seen.
    const float MinChange = .004f;

    public static void Run(TrialOptions setting)
    {
        var faults = FindSilent(setting, First);
        if (faults.Count > 0) faults = FindSilent(setting, Second, faults.Keys);
        var round = setting.NewRound();
        foreach (var (name, fault) in FindSpent(setting, [.. faults.Keys, .. round.SpentOnPurpose.Keys])) faults.TryAdd(name, fault);
        var excuses = round.SilentOnPurpose;
        foreach (string name in excuses.Keys.Except(faults.Keys))
            Console.WriteLine($"Unseen in {round.Place}: \"{name}\" answers a tap, and needs no excuse any more.");
        string[] told = [.. faults.Keys.Except(excuses.Keys).Select(name => $"\"{name}\" {faults[name]}.")];
        if (told.Length > 0) throw new RoundException($"{setting.Title}, at {Second:F1} s:\n{string.Join("\n", told)}");
    }

    /// <param name="among">Only these names.</param>
    static Dictionary<string, string> FindSilent(TrialOptions setting, float after, ICollection<string>? among = null)
    {
        List<(SceneObject Thing, Vector2 Spot, bool IsAsleep)> things;
        using (var run = Open(setting, after)) things = [.. FindTappable(run.Tour)];
        things.RemoveAll(one => among?.Contains(one.Thing.Name) == false);
        Dictionary<string, string> faults = [];
        if (things.Count == 0) return faults;
        var still = RecordReply(setting, after, AnswerTime);
        Reply? stillAlone = null;
        foreach (var (sceneObject, position, isAsleep) in things)
        {
            var reply = RecordReply(setting, after, AnswerTime, position);
            var sounds = reply.SoundsNotIn(still);
            string where = $"tapped at {position / Screen.Size:F2}";
            if (!reply.LooksLike(still) && sounds.Count > 0 && (isAsleep || sounds.Exists(static sound => sound != TouchFeedback.Tap)))
                continue;
            if (reply.LooksLike(still)) faults[sceneObject.Name] = $"is not seen to answer, {where}";
            else if (sounds.Count == 0) faults[sceneObject.Name] = $"is not heard to answer, {where}";
            else
            {
                stillAlone ??= RecordReply(setting, after, SlowAnswerTime, isAlone: true);
                reply = RecordReply(setting, after, SlowAnswerTime, position, isAlone: true);
                if (reply.LooksLike(stillAlone) && reply.SoundsNotIn(stillAlone).Count == 0)
                    faults[sceneObject.Name] = $"has no answer of its own, {where}";
            }
        }
        return faults;
    }

    static List<(string Name, string Fault)> FindSpent(TrialOptions setting, ICollection<string> except)
    {
        (SceneObject Thing, Vector2 Spot, bool IsAsleep)[] things;
        using (var run = Open(setting, First)) things = [.. FindTappable(run.Tour)];
        Random random = new(setting.Seed);
        random.Shuffle(things);
        List<(string, string)> faults = [];
        foreach (var (sceneObject, position, _) in things.Where(one => !one.IsAsleep
            && !except.Contains(one.Thing.Name)).Take(RepeatedThings))
        {
            float pause = random.GetItems(pauses, 1)[0];
            if (rests.All(rest => IsSpent(setting, sceneObject.Name, position, pause, rest)))
                faults.Add((sceneObject.Name,
                    $"does not answer any more, tapped at {position / Screen.Size:F2} and again {pause} s later"));
        }
        return faults;
    }

    static bool IsSpent(TrialOptions setting, string name, Vector2 position, float pause, float rest)
    {
        Vector2? now = null;
        var still = RecordReply(isTapped: false);
        // What has gone has had its turn.
        if (now is null) return false;
        var reply = RecordReply(isTapped: true);
        return reply.LooksLike(still) && reply.SoundsNotIn(still).Count == 0;

        Reply RecordReply(bool isTapped)
        {
            using var run = Open(setting, First);
            foreach (float after in (float[])[pause, rest])
            {
                Pointers.Press(FingerId, position);
                run.Run(Tap);
                Pointers.Release(FingerId);
                run.Run(after);
            }
            // It may have gone elsewhere, and what has its name may be nearer now.
            var here = FindTappable(run.Tour).Where(one => one.Thing.Name == name).Select(static one => one.Spot).ToList();
            if (here.Count > 0) now ??= here.MinBy(one => Vector2.DistanceSquared(one, position));
            DisableTouchFeedback();
            return new(run, isTapped ? now : null, Tap, SlowAnswerTime);
        }
    }

    // Leaves to each thing only the answer of its own.
    static void DisableTouchFeedback()
    {
        foreach (var soft in Scenes.FindAll<TouchFeedback>()) soft.IsEnabled = false;
    }

    static TrialRun Open(TrialOptions setting, float after)
    {
        var run = new TrialRun(setting);
        run.Tour.Arrive();
        if (setting.ChildSeconds != TrialOptions.DefaultChildSeconds)
            LetPlay(run, new(setting.Seed) { Avoids = run.Tour.IsWayOut }, setting.ChildSeconds);
        run.Run(after);
        return run;
    }

    static void LetPlay(TrialRun run, TouchFuzzer child, int seconds)
    {
        for (int second = 0; second < seconds; second++)
        {
            Pointers.Simulator = child;
            run.Run(1);
            if (run.Tour.IsHere) continue;
            child.Stop();
            run.Tour.Arrive();
        }
        child.Stop();
    }

    // Each with the place in its midst, and whether it is switched off just now.
    static IEnumerable<(SceneObject Thing, Vector2 Spot, bool IsAsleep)> FindTappable(Tour tour)
    {
        float step = Screen.Height / (float)Rows;
        var spots = from row in Enumerable.Range(0, Rows)
                    from column in Enumerable.Range(0, (int)(Screen.Width / step))
                    let spot = new Vector2(column + .5f, row + .5f) * step
                    let thing = Visibility.ListenerAt(spot)
                    where thing is not null && IsTappable(thing) && !tour.IsWayOut(thing)
                    group spot by thing;
        return from spotsOnIt in spots
               where spotsOnIt.Skip(1).Any()
               let middle = spotsOnIt.Aggregate(static (sum, position) => sum + position) / spotsOnIt.Count()
               select (spotsOnIt.Key, spotsOnIt.MinBy(position => Vector2.DistanceSquared(position, middle)), IsAsleep(spotsOnIt.Key));
    }

    // Lists and panels only move under a finger.
    static bool IsTappable(SceneObject sceneObject) => !Pointers.IsBackdrop(sceneObject) && sceneObject.Get<UiScrollView>() is null
        && sceneObject.GetAll<IPointerListener>().Exists(static listener => listener is IPointerDown or IPointerClick or IPointerUp);

    static bool IsAsleep(SceneObject sceneObject) => sceneObject.Get<UiControl>() is { CanInteract: false }
        || sceneObject.Get<MobbiTouchInput>() is { IsTappable: false, IsLongPressable: false, IsDraggable: false, IsSwipeable: false };

    /// <param name="position">Nobody taps if there is none.</param>
    /// <param name="isAlone">Without the answer that all things have.</param>
    static Reply RecordReply(TrialOptions setting, float after, float seconds, Vector2? position = null, bool isAlone = false)
    {
        using var run = Open(setting, after);
        if (isAlone) DisableTouchFeedback();
        return new(run, position, Tap, seconds);
    }

    /// <summary>What is seen and heard within some seconds, with a tap or without.</summary>
    sealed class Reply
    {
        // Frames between two looks.
        const int FrameInterval = 3;

        readonly List<SceneSnapshot> snapshots = [];
        readonly List<string> sounds = [];

        public Reply(TrialRun run, Vector2? position, float tap, float seconds)
        {
            Sound.Began += AddSound;
            if (position is { } point) Pointers.Press(FingerId, point);
            for (int frame = 0; frame < TrialRun.FramesIn(seconds); frame++)
            {
                if (frame == TrialRun.FramesIn(tap) && position is not null) Pointers.Release(FingerId);
                run.Step();
                if (frame % FrameInterval == 0) snapshots.Add(new());
            }
            Sound.Began -= AddSound;
        }

        public bool LooksLike(Reply twin) => snapshots.Zip(twin.snapshots).All(static pair => pair.First.Compare(pair.Second) < MinChange);

        /// <summary>Those that the twin did not make.</summary>
        public List<string> SoundsNotIn(Reply twin)
        {
            List<string> own = [.. sounds];
            foreach (string sound in twin.sounds) own.Remove(sound);
            return own;
        }

        void AddSound(PlayingSound sound)
        {
            if (sound.IsAudible) sounds.Add(sound.Name);
        }
    }
}
