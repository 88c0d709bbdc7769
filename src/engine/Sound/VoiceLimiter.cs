namespace Toybox;

/// <summary>
/// Limits voices: keeps a place that nobody touches from chattering. Play asks for each sound as ever, and each takes its time; but a voice
/// that repeats itself is heard seldom and softer, all of them together say only so much, and what things do over and over sinks into the
/// background. The next touch ends all that. In play, steps are loud only for the one who is played with, and of a crowd that nobody has
/// asked only a few speak up at a time.
/// </summary>
sealed class VoiceLimiter
{
    /// <summary>Seconds after a touch in which all that is said may answer it.</summary>
    const double AnswerSeconds = 10;

    /// <summary>Seconds after a finger has come down or gone up in which whoever speaks means the child.</summary>
    const double Prompt = .3;

    /// <summary>Seconds until there is room for one more voice: that makes six in a minute, and in play eighteen unasked ones.⧉2</summary>
    const double VoiceInterval = 20;
    const double Turn = 4;

    /// <summary>How loud the others are in a crowd: music need not step back for them.</summary>
    const float CrowdGain = .5f;

    /// <summary>Whatever comes again is softer each time, down to this; so is what goes on for long, such as a snore.⧉2</summary>
    const float RepeatFactor = .7f;
    const float MinVoiceGain = .35f;

    /// <summary>Things sink deeper than voices: a horn that honks for ever is hardly heard in the end.</summary>
    const float MinEffectGain = .12f;

    /// <summary>Things begin above what can be heard: three or four knocks in a row are alike.</summary>
    const float InitialEffectGain = 3;

    readonly Dictionary<string, (double Last, float Level)> history = [];

    /// <summary>When each small talk was last heard in full; a touch does not end that.</summary>
    readonly Dictionary<string, double> lastSmallTalk = [];

    readonly TokenBucket quietBucket = new(VoiceInterval);
    readonly TokenBucket crowdBucket = new(Turn);
    SceneObject? touchedObject;
    double lastTouch = double.NegativeInfinity;
    double lastPrompt = double.NegativeInfinity;

    /// <summary>How loud all is that goes on without an end: a story becomes a murmur, and so do engines and feet.</summary>
    public float Level { get; private set; } = 1;

    /// <summary>A finger comes down or goes up.</summary>
    public void NotifyTouch(double now)
    {
        lastPrompt = now;
        Hold(now);
    }

    public void Step(double now)
    {
        if (Pointers.Fingers.Count > 0) Hold(now);
        bool isPlayed = now - lastTouch < AnswerSeconds;
        Level = isPlayed ? MathF.Min(1, Level + Time.Step / .1f) : MathF.Max(MinVoiceGain, Level - Time.Step / 20);
        if (!isPlayed || touchedObject is { IsAlive: false }) touchedObject = null;
    }

    /// <summary>How much is left of a short sound that begins now; nothing of a voice that has to rest.</summary>
    public float GainFor(PlayingSound sound, double now)
    {
        var clip = sound.Clip;
        // Each foot is heard, if softly.
        if (clip.IsFootstep) return IsPlayedWith(sound.Emitter) ? 1 : clip.BackgroundVolume * Level;
        string name = clip.BaseName;
        bool isVoice = clip.Cooldown > 0;
        bool isKnown = history.TryGetValue(name, out var before);
        float level = isVoice ? 1 : InitialEffectGain;
        if (now - lastTouch < AnswerSeconds)
        {
            history[name] = (now, level);
            return !isVoice || StandsOut(sound, now) ? 1 : MathF.Min(clip.BackgroundVolume, CrowdGain);
        }
        if (isVoice && (isKnown && now - before.Last < clip.Cooldown || !quietBucket.Take(now))) return 0;
        if (isKnown)
        {
            double rest = now - before.Last;
            // A thing that has been still for a while is news again, the more so the longer, and many that sound together are one.
            float news = isVoice ? 1 : MathF.Max(1, (float)(rest / VoiceInterval));
            level = rest < SoundGroup.MinInterval
                ? before.Level : Math.Clamp(before.Level * RepeatFactor * news, isVoice ? MinVoiceGain : MinEffectGain, level);
        }
        history[name] = (now, level);
        return MathF.Min(1, level);
    }

    /// <summary>It answers a finger, or there is room for it; but small talk that has been heard is no news for a while.</summary>
    bool StandsOut(PlayingSound sound, double now)
    {
        var clip = sound.Clip;
        if (now - lastPrompt >= Prompt && !IsPlayedWith(sound.Emitter))
        {
            if (clip.BackgroundVolume < 1 && lastSmallTalk.TryGetValue(clip.BaseName, out double last)
                && now - last < clip.Cooldown) return false;
            if (!crowdBucket.Take(now)) return false;
        }
        lastSmallTalk[clip.BaseName] = now;
        return true;
    }

    void Hold(double now)
    {
        lastTouch = now;
        quietBucket.Refill(now);
        history.Clear();
        for (int i = 0; i < Pointers.Fingers.Count; i++) touchedObject = Pointers.Fingers[i].Pressed ?? touchedObject;
    }

    bool IsPlayedWith(Transform? maker) =>
        touchedObject is { IsAlive: true } && maker.OrNull() is { } its
            && (HitTest.IsWithin(its.Object, touchedObject) || HitTest.IsWithin(touchedObject, its.Object));

    /// <summary>Three voices may come together, and one more each so many seconds.</summary>
    sealed class TokenBucket(double every)
    {
        const int Capacity = 3;

        double left = Capacity;
        double lastRefill;

        public void Refill(double now) => (left, lastRefill) = (Capacity, now);

        public bool Take(double now)
        {
            left = Math.Min(Capacity, left + (now - lastRefill) / every);
            lastRefill = now;
            if (left < 1) return false;
            left--;
            return true;
        }
    }
}
