namespace Toybox.Rounds;

/// <summary>
/// Taps each thing that answers fingers in a world of its own, and compares that with the twin in which nobody taps. Finds what a child
/// taps in vain: an answer is seen and heard at once, and is more than the <see cref="SoftTouch"/> that all things have.
/// </summary>
static class AnswerTrial
{
    // Seconds after arrival at which all are tapped; and later those again who had no answer, as they may only have been busy.
    const float First = 6, Second = 20;

    // Seconds of a tap, and from its beginning until the answer is there; one of its own may take longer.
    const float Tap = .1f, AtOnce = .3f, AtLast = 1.1f;

    // Rows of taps that are tried. What only one of them hits is too small.
    const int Rows = 36;

    // A share of the picture's height. What moves or changes less is not seen.
    const float Least = .004f;

    public static void Run(Setting setting)
    {
        var faults = FindMute(setting, First);
        if (faults.Count > 0) faults = FindMute(setting, Second, faults.Keys);
        var excuses = setting.NewRound().Mute;
        foreach (string name in excuses.Keys.Except(faults.Keys))
            Console.WriteLine($"Unseen in {setting.NewRound().Place}: \"{name}\" answers a tap, and needs no excuse any more.");
        string[] told = [.. faults.Keys.Except(excuses.Keys).Select(name => $"\"{name}\" {faults[name]}.")];
        if (told.Length > 0) throw new RoundFault($"{setting.Title}, at {Second:F1} s:\n{string.Join("\n", told)}");
    }

    /// <param name="among">Only these names.</param>
    static Dictionary<string, string> FindMute(Setting setting, float after, ICollection<string>? among = null)
    {
        List<(SceneObject Thing, Vector2 Spot, bool IsAsleep)> things;
        using (var sitting = Open(setting, after)) things = [.. FindTappable(sitting.Tour)];
        things.RemoveAll(one => among?.Contains(one.Thing.Name) == false);
        Dictionary<string, string> faults = [];
        if (things.Count == 0) return faults;
        var still = Watch(setting, after, AtOnce);
        Reply? stillAlone = null;
        foreach (var (thing, spot, isAsleep) in things)
        {
            var reply = Watch(setting, after, AtOnce, spot);
            var sounds = reply.SoundsBeside(still);
            string where = $"tapped at {spot / Screen.Size:F2}";
            if (!reply.LooksLike(still) && sounds.Count > 0 && (isAsleep || sounds.Exists(static sound => sound != SoftTouch.Tap)))
                continue;
            if (reply.LooksLike(still)) faults[thing.Name] = $"is not seen to answer, {where}";
            else if (sounds.Count == 0) faults[thing.Name] = $"is not heard to answer, {where}";
            else
            {
                stillAlone ??= Watch(setting, after, AtLast, isAlone: true);
                reply = Watch(setting, after, AtLast, spot, isAlone: true);
                if (reply.LooksLike(stillAlone) && reply.SoundsBeside(stillAlone).Count == 0)
                    faults[thing.Name] = $"has no answer of its own, {where}";
            }
        }
        return faults;
    }

    static Sitting Open(Setting setting, float after)
    {
        var sitting = new Sitting(setting);
        sitting.Tour.Arrive();
        if (setting.Spell != Setting.UsualSpell) LetPlay(sitting, new(setting.Seed) { Shuns = sitting.Tour.IsWayOut }, setting.Spell);
        sitting.Run(after);
        return sitting;
    }

    static void LetPlay(Sitting sitting, Child child, int seconds)
    {
        for (int second = 0; second < seconds; second++)
        {
            Pointers.Player = child;
            sitting.Run(1);
            if (sitting.Tour.IsHere) continue;
            child.Stop();
            sitting.Tour.Arrive();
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
                    let thing = Looks.ListenerAt(spot)
                    where thing is not null && IsTappable(thing) && !tour.IsWayOut(thing)
                    group spot by thing;
        return from spotsOnIt in spots
               where spotsOnIt.Skip(1).Any()
               let middle = spotsOnIt.Aggregate(static (sum, spot) => sum + spot) / spotsOnIt.Count()
               select (spotsOnIt.Key, spotsOnIt.MinBy(spot => Vector2.DistanceSquared(spot, middle)), IsAsleep(spotsOnIt.Key));
    }

    // Lists and panels only move under a finger.
    static bool IsTappable(SceneObject thing) => !Pointers.IsBackdrop(thing) && thing.Get<UiScroll>() is null
        && thing.GetAll<IPointerListener>().Exists(static one => one is IPointerDown or IPointerClick or IPointerUp);

    static bool IsAsleep(SceneObject thing) => thing.Get<UiControl>() is { CanAnswer: false }
        || thing.Get<MobbiTouchInput>() is { IsTappable: false, IsLongPressable: false, IsDraggable: false, IsSwipeable: false };

    /// <param name="spot">Nobody taps if there is none.</param>
    /// <param name="isAlone">Without the answer that all things have.</param>
    static Reply Watch(Setting setting, float after, float seconds, Vector2? spot = null, bool isAlone = false)
    {
        using var sitting = Open(setting, after);
        if (isAlone)
            foreach (var soft in Scenes.FindAll<SoftTouch>()) soft.IsEnabled = false;
        return new(sitting, spot, Tap, seconds);
    }

    /// <summary>What is seen and heard within some seconds, with a tap or without.</summary>
    sealed class Reply
    {
        // Frames between two looks.
        const int Every = 3;

        readonly List<Glance> looks = [];
        readonly List<string> sounds = [];

        public Reply(Sitting sitting, Vector2? spot, float tap, float seconds)
        {
            const int Finger = 0;
            Sound.Began += Hear;
            if (spot is { } at) Pointers.Press(Finger, at);
            for (int frame = 0; frame < Sitting.FramesIn(seconds); frame++)
            {
                if (frame == Sitting.FramesIn(tap) && spot is not null) Pointers.Release(Finger);
                sitting.Step();
                if (frame % Every == 0) looks.Add(new());
            }
            Sound.Began -= Hear;
        }

        public bool LooksLike(Reply twin) => looks.Zip(twin.looks).All(static pair => pair.First.Compare(pair.Second) < Least);

        /// <summary>Those that the twin did not make.</summary>
        public List<string> SoundsBeside(Reply twin)
        {
            List<string> own = [.. sounds];
            foreach (string sound in twin.sounds) own.Remove(sound);
            return own;
        }

        void Hear(PlayingSound sound)
        {
            if (sound.IsInEarshot) sounds.Add(sound.Name);
        }
    }
}
