namespace Toybox.Playthroughs;

/// <summary>
/// Checks that rapid taps on an object do not postpone its response. A sound that a single tap causes after a while must also be heard
/// while the object is tapped five times a second.
/// </summary>
static class RapidTapCheck
{
    // Number of randomly chosen objects that are tapped rapidly.
    const int TestedTargets = 8;

    // Time from one rapid tap to the next, in seconds.
    const float TapInterval = .2f;

    // Minimum delay of the tested sounds after a single tap, in seconds. Earlier sounds belong to the touch itself: a brick that is picked
    // up again before it lands makes no landing sound.
    const float MinSoundDelay = .3f;

    // Period after a single tap in which its sounds are recorded, in seconds.
    const float ResponseSeconds = 6;

    // Period in which the sounds of the untouched scene are recorded, in seconds. They have other causes, even if the first tap happens to
    // bring them forward.
    const float UntouchedSeconds = 60;

    // Maximum time by which rapid taps may delay a sound, in seconds.
    const float MaxDelay = 3;

    // The rapid taps are repeated with these additional durations, in seconds. Objects that each tap switches on or off are only silent
    // during some of them. The last one is so long that a sound that has another cause, and came soon after the first taps, is now heard
    // during the taps.
    static readonly float[] additionalDurations = [0, TapInterval, 1.1f, ResponseSeconds];

    /// <summary>Taps a few random objects rapidly, and returns a fault for each one whose response only comes after the last tap.</summary>
    /// <param name="except">Names of objects to skip.</param>
    public static List<TapFault> FindFaults(TrialOptions options, ICollection<string> except)
    {
        except = [.. except, .. options.CreatePlaythrough().PostponesSoundsOnPurpose.Keys];
        TapTarget[] targets;
        using (var run = TapTestScene.Open(options, TapResponseTrial.FirstTapDelay)) targets = [.. TapTarget.FindAll(run.Navigator)];
        new Random(options.Seed).Shuffle(targets);
        var untouched = Record(options, tapPosition: null, tapSeconds: 0, UntouchedSeconds);
        List<TapFault> faults = [];
        foreach (var target in targets.Where(target => !target.IsDisabled && !except.Contains(target.Object.Name)).Take(TestedTargets))
        {
            var response = Record(options, target.Position, tapSeconds: 0, ResponseSeconds);
            var lateSounds = response.Where(sound => sound.Seconds > MinSoundDelay && !untouched.Exists(sound.HasSameName));
            if (FindPostponed(options, target.Position, [.. lateSounds]) is not { } postponed) continue;
            string description = $"does not get to the sound \"{postponed.Name}\" while it is tapped five times a second at "
                + $"{target.Position / Screen.Size:F2}. After a single tap, the sound comes after {postponed.Seconds:F1} s";
            faults.Add(new(target.Object.Name, description, TapResponseTrial.FirstTapDelay));
        }
        return faults;
    }

    // Returns the first of the given sounds that is never heard during rapid taps, but soon after them. Returns null if there is none.
    static TimedSound? FindPostponed(TrialOptions options, Vector2 position, List<TimedSound> lateSounds)
    {
        foreach (float additionalDuration in additionalDurations)
        {
            if (lateSounds.Count == 0) return null;
            float tapSeconds = lateSounds.Max(static sound => sound.Seconds) + MaxDelay + additionalDuration;
            var sounds = Record(options, position, tapSeconds, tapSeconds + ResponseSeconds);
            lateSounds.RemoveAll(late => !sounds.Exists(late.HasSameName) || sounds.Find(late.HasSameName).Seconds < tapSeconds);
        }
        return lateSounds.Count > 0 ? lateSounds[0] : null;
    }

    // Records the sounds of the scene. If there is a position, taps the object there once, and again until the given time has passed.
    static List<TimedSound> Record(TrialOptions options, Vector2? tapPosition, float tapSeconds, float totalSeconds)
    {
        using var run = TapTestScene.Open(options, TapResponseTrial.FirstTapDelay);
        TapTestScene.DisableTouchFeedback();
        List<TimedSound> sounds = [];
        double start = Time.UnscaledNow;
        Sound.SoundStarted += AddSound;
        if (tapPosition is { } position && Visibility.FindListenerAt(position) is { } target)
        {
            do Tap(run, target);
            while (GetElapsed() < tapSeconds);
        }
        run.Simulate(totalSeconds - GetElapsed());
        Sound.SoundStarted -= AddSound;
        return sounds;

        float GetElapsed() => (float)(Time.UnscaledNow - start);

        void AddSound(PlayingSound sound)
        {
            // Voices are limited, so other voices may delay them. Footsteps come whenever somebody walks by.
            bool isIncidental = sound.Clip.HasCooldown || sound.Clip.Kind == SoundKind.Voice || sound.Clip.IsFootstep;
            if (!isIncidental && !IsPhotosLeaving(sound.Clip)) sounds.Add(new(sound.Clip.BaseName, GetElapsed()));
        }
    }

    // Whether a sound accompanies photos that leave the screen. They stay for a few seconds after the last one was taken, so that the
    // player can look at them, and every tap on a photographer takes another one.
    static bool IsPhotosLeaving(SoundClip clip) => clip.BaseName.EndsWith("photo_swish", StringComparison.Ordinal);

    // Taps an object if it can be touched, and waits until the next tap is due.
    static void Tap(TrialRun run, SceneObject target)
    {
        double nextTap = Time.UnscaledNow + TapInterval;
        if (target.IsAlive) run.TryTap(target);
        run.Simulate((float)(nextTap - Time.UnscaledNow));
    }

    /// <summary>Sound that has started during a recording.</summary>
    /// <param name="Name">Name of the sound without the number of its variant.</param>
    /// <param name="Seconds">Time since the first tap, in seconds.</param>
    readonly record struct TimedSound(string Name, float Seconds)
    {
        public bool HasSameName(TimedSound other) => other.Name == Name;
    }
}
