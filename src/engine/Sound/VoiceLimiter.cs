namespace Toybox;

/// <summary>
/// Limits how often and how loudly characters speak. While the player does nothing, repeated voices and effects become rarer and quieter;
/// the next touch restores the full volume. While the player is active, only the touched character and a few others are heard at full
/// volume. Silenced sounds are still played, but inaudibly.
/// </summary>
sealed class VoiceLimiter
{
    /// <summary>Time after a touch during which the player counts as active, in seconds.</summary>
    const double AnswerSeconds = 10;

    /// <summary>
    /// Time after a finger touches or leaves the screen during which every new voice counts as a response to it, in seconds.
    /// </summary>
    const double DirectAnswerSeconds = .3;

    /// <summary>Average time between two voices while the player does nothing, in seconds.</summary>
    const double IdleVoiceInterval = 20;

    /// <summary>Pause after which repeated effects begin to become louder again, in seconds.</summary>
    const double RecoveryInterval = 20;

    /// <summary>Average time between two voice lines of characters that the player has not touched, in seconds.</summary>
    const double CrowdVoiceInterval = 4;

    /// <summary>
    /// Maximum volume of characters that the player has not touched, while the player is active. It is too low to duck the music.
    /// </summary>
    const float CrowdGain = .5f;

    /// <summary>Factor by which the volume decreases with each repetition.</summary>
    const float RepeatFactor = .7f;

    /// <summary>Minimum volume of repeated voices and of continuous sounds, such as snoring.</summary>
    const float MinVoiceGain = .35f;

    /// <summary>Minimum volume of repeated effects.</summary>
    const float MinEffectGain = .12f;

    /// <summary>
    /// Volume factor of the first of several repeated effects. Each repeat is quieter, but as the factor starts above 1, the first three or
    /// four are equally loud.
    /// </summary>
    const float InitialEffectGain = 3;

    // Time and volume of the last start of each sound since the last touch, by name.
    readonly Dictionary<string, (double Time, float Level)> lastStarts = [];

    /// <summary>
    /// Time at which each spoken remark last played at full volume, by sound name. A remark that is repeated soon plays more quietly.
    /// </summary>
    readonly Dictionary<string, double> lastRemarks = [];

    readonly TokenBucket idleVoices = new(IdleVoiceInterval);
    readonly TokenBucket crowdVoices = new(CrowdVoiceInterval);
    SceneObject? touchedObject;
    // Time at which a finger last touched the screen. It advances as long as the finger stays there.
    double lastTouch = double.NegativeInfinity;
    // Time at which a finger last began or ended a touch.
    double lastPressOrRelease = double.NegativeInfinity;

    /// <summary>
    /// Multiplier for the volume of continuous sounds, such as stories, engines and footsteps. It decreases slowly while the player does
    /// nothing.
    /// </summary>
    public float Level { get; private set; } = 1;

    /// <summary>Called when a finger touches or leaves the screen.</summary>
    public void NotifyTouch(double now)
    {
        lastPressOrRelease = now;
        RestoreFullVolume(now);
    }

    public void Step(double now)
    {
        const float FadeUpSeconds = .1f;
        const float FadeDownSeconds = 20;
        if (Pointers.Fingers.Count > 0) RestoreFullVolume(now);
        bool isPlayerActive = now - lastTouch < AnswerSeconds;
        if (isPlayerActive) Level = MathF.Min(1, Level + Time.FrameSeconds / FadeUpSeconds);
        else Level = MathF.Max(MinVoiceGain, Level - Time.FrameSeconds / FadeDownSeconds);
        if (!isPlayerActive || touchedObject is { IsAlive: false }) touchedObject = null;
    }

    /// <summary>Returns the volume multiplier for a short sound that starts now. Returns 0 for a voice that must remain silent.</summary>
    public float TakeGain(PlayingSound sound, double now)
    {
        var clip = sound.Clip;
        if (clip.IsQuietRepeatable) return IsTouched(sound.Emitter) ? 1 : clip.BackgroundVolume * Level;
        bool isPlayerActive = now - lastTouch < AnswerSeconds;
        return isPlayerActive ? StartWhileActive(sound, now) : StartWhileIdle(clip, now);
    }

    static float GetInitialLevel(SoundClip clip) => IsVoice(clip) ? 1 : InitialEffectGain;

    static bool IsVoice(SoundClip clip) => clip.Cooldown > 0;

    float StartWhileActive(PlayingSound sound, double now)
    {
        var clip = sound.Clip;
        lastStarts[clip.BaseName] = (now, GetInitialLevel(clip));
        return !IsVoice(clip) || TryPlayInFull(sound, now) ? 1 : MathF.Min(clip.BackgroundVolume, CrowdGain);
    }

    // While the player is inactive, voices are rare and repeated sounds become quieter.
    float StartWhileIdle(SoundClip clip, double now)
    {
        bool isVoice = IsVoice(clip);
        bool isRepeated = lastStarts.TryGetValue(clip.BaseName, out var previous);
        double pause = now - previous.Time;
        if (isVoice)
        {
            bool isTooSoon = isRepeated && pause < clip.Cooldown;
            if (isTooSoon || !idleVoices.TryTake(now)) return 0;
        }
        float level = isRepeated ? GetRepeatedLevel(clip, previous.Level, pause) : GetInitialLevel(clip);
        lastStarts[clip.BaseName] = (now, level);
        return MathF.Min(1, level);
    }

    static float GetRepeatedLevel(SoundClip clip, float previousLevel, double pause)
    {
        // Sounds that start at the same time are not treated as repetitions.
        if (pause < SoundGroup.MinInterval) return previousLevel;
        float repeatedLevel = previousLevel * RepeatFactor;
        if (IsVoice(clip)) return Math.Clamp(repeatedLevel, MinVoiceGain, GetInitialLevel(clip));
        // An effect becomes louder again after a pause. The longer the pause, the louder it is.
        float recovery = MathF.Max(1, (float)(pause / RecoveryInterval));
        return Math.Clamp(repeatedLevel * recovery, MinEffectGain, GetInitialLevel(clip));
    }

    /// <summary>
    /// Decides whether a voice is heard at full volume while the player is active: because it responds to a touch, or because few other
    /// characters have spoken. A character that the player has not touched repeats a remark only after its cooldown.
    /// </summary>
    bool TryPlayInFull(PlayingSound sound, double now)
    {
        var clip = sound.Clip;
        bool isAnswer = now - lastPressOrRelease < DirectAnswerSeconds || IsTouched(sound.Emitter);
        if (!isAnswer)
        {
            bool isRemark = clip.BackgroundVolume < 1;
            if (isRemark && lastRemarks.TryGetValue(clip.BaseName, out double last) && now - last < clip.Cooldown) return false;
            if (!crowdVoices.TryTake(now)) return false;
        }
        lastRemarks[clip.BaseName] = now;
        return true;
    }

    void RestoreFullVolume(double now)
    {
        lastTouch = now;
        idleVoices.Refill(now);
        lastStarts.Clear();
        for (int i = 0; i < Pointers.Fingers.Count; i++) touchedObject = Pointers.Fingers[i].Pressed ?? touchedObject;
    }

    /// <summary>Whether a sound comes from the most recently touched object, one of its descendants or one of its ancestors.</summary>
    bool IsTouched(Transform? emitter)
    {
        if (touchedObject is not { IsAlive: true } || emitter.AliveOrNull() is not { } alive) return false;
        return HitTest.IsWithin(alive.Object, touchedObject) || HitTest.IsWithin(touchedObject, alive.Object);
    }

    /// <summary>Token bucket that limits the rate of voices. It allows three voices at once, and one more after each interval.</summary>
    sealed class TokenBucket(double interval)
    {
        const int Capacity = 3;

        double tokens = Capacity;
        double lastRefill;

        public void Refill(double now)
        {
            tokens = Capacity;
            lastRefill = now;
        }

        /// <summary>Takes a token from the bucket. Returns false if it is empty.</summary>
        public bool TryTake(double now)
        {
            tokens = Math.Min(Capacity, tokens + (now - lastRefill) / interval);
            lastRefill = now;
            if (tokens < 1) return false;
            tokens--;
            return true;
        }
    }
}
