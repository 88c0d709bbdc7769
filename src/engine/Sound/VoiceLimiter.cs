namespace Toybox;

/// <summary>
/// Keeps characters from chattering while the player does nothing. Voices that repeat themselves are then heard rarely and more softly,
/// there is a limit for all voices together, and repeated effects fade into the background. The next touch restores the full volume. While
/// the player is active, only the character that was touched is heard in full, and just a few others at a time. Silenced sounds still take
/// their time.
/// </summary>
sealed class VoiceLimiter
{
    /// <summary>Time after a touch during which all sounds can be answers to it, in seconds.</summary>
    const double AnswerSeconds = 10;

    /// <summary>Time after a finger touches or leaves the screen during which any voice counts as a direct answer, in seconds.</summary>
    const double DirectAnswerSeconds = .3;

    /// <summary>Average time between two voices while the player does nothing, in seconds.</summary>
    const double IdleVoiceInterval = 20;

    /// <summary>Average time between two voices of characters that the player has not touched, in seconds.</summary>
    const double CrowdVoiceInterval = 4;

    /// <summary>Volume of the remaining voices in a crowd. It is too low for the music to be turned down.</summary>
    const float CrowdGain = .5f;

    /// <summary>Factor by which the volume decreases with each repetition.</summary>
    const float RepeatFactor = .7f;

    /// <summary>Lowest volume of repeated voices, and of sounds that go on for long, such as snoring.</summary>
    const float MinVoiceGain = .35f;

    /// <summary>Lowest volume of repeated effects. A horn that never stops can hardly be heard in the end.</summary>
    const float MinEffectGain = .12f;

    /// <summary>
    /// Volume with which the decrease of repeated effects starts. It is above 1, so that the first three or four are equally loud.
    /// </summary>
    const float InitialEffectGain = 3;

    // Last start and volume of each sound since the last touch, by name.
    readonly Dictionary<string, (double Time, float Level)> history = [];

    /// <summary>Time at which each remark of an untouched character was last heard in full. It is not reset by a touch.</summary>
    readonly Dictionary<string, double> lastRemarks = [];

    readonly TokenBucket idleVoices = new(IdleVoiceInterval);
    readonly TokenBucket crowdVoices = new(CrowdVoiceInterval);
    SceneObject? touchedObject;
    double lastTouch = double.NegativeInfinity;
    double lastTouchChange = double.NegativeInfinity;

    /// <summary>
    /// Volume of all sounds without an end, such as stories, engines and footsteps. It decreases slowly while the player does nothing.
    /// </summary>
    public float Level { get; private set; } = 1;

    /// <summary>Called when a finger touches or leaves the screen.</summary>
    public void NotifyTouch(double now)
    {
        lastTouchChange = now;
        RestoreFullVolume(now);
    }

    public void Step(double now)
    {
        const float FadeUpSeconds = .1f;
        const float FadeDownSeconds = 20;
        if (Pointers.Fingers.Count > 0) RestoreFullVolume(now);
        bool isPlayerActive = now - lastTouch < AnswerSeconds;
        if (isPlayerActive) Level = MathF.Min(1, Level + Time.Step / FadeUpSeconds);
        else Level = MathF.Max(MinVoiceGain, Level - Time.Step / FadeDownSeconds);
        if (!isPlayerActive || touchedObject is { IsAlive: false }) touchedObject = null;
    }

    /// <summary>Returns the volume factor of a short sound that starts now. It is 0 for a voice that has to keep silent.</summary>
    public float GainFor(PlayingSound sound, double now)
    {
        var clip = sound.Clip;
        if (clip.IsFootstep) return IsTouched(sound.Emitter) ? 1 : clip.BackgroundVolume * Level;
        string name = clip.BaseName;
        bool isVoice = clip.Cooldown > 0;
        bool isRepeated = history.TryGetValue(name, out var previous);
        float level = isVoice ? 1 : InitialEffectGain;
        bool isPlayerActive = now - lastTouch < AnswerSeconds;
        if (isPlayerActive)
        {
            history[name] = (now, level);
            return !isVoice || IsHeardInFull(sound, now) ? 1 : MathF.Min(clip.BackgroundVolume, CrowdGain);
        }
        double pause = now - previous.Time;
        if (isVoice && (isRepeated && pause < clip.Cooldown || !idleVoices.Take(now))) return 0;
        if (isRepeated)
        {
            // Sounds at the same moment count as one.
            if (pause < SoundGroup.MinInterval) level = previous.Level;
            else
            {
                // An effect becomes louder again after a pause, the more so the longer it was.
                float recovery = isVoice ? 1 : MathF.Max(1, (float)(pause / IdleVoiceInterval));
                level = Math.Clamp(previous.Level * RepeatFactor * recovery, isVoice ? MinVoiceGain : MinEffectGain, level);
            }
        }
        history[name] = (now, level);
        return MathF.Min(1, level);
    }

    /// <summary>
    /// Whether a voice is heard in full while the player is active: as an answer to a touch, or because few others have spoken. The same
    /// remark of an untouched character has to wait for its cooldown.
    /// </summary>
    bool IsHeardInFull(PlayingSound sound, double now)
    {
        var clip = sound.Clip;
        bool isAnswer = now - lastTouchChange < DirectAnswerSeconds || IsTouched(sound.Emitter);
        if (!isAnswer)
        {
            bool isRemark = clip.BackgroundVolume < 1;
            if (isRemark && lastRemarks.TryGetValue(clip.BaseName, out double last) && now - last < clip.Cooldown) return false;
            if (!crowdVoices.Take(now)) return false;
        }
        lastRemarks[clip.BaseName] = now;
        return true;
    }

    void RestoreFullVolume(double now)
    {
        lastTouch = now;
        idleVoices.Refill(now);
        history.Clear();
        for (int i = 0; i < Pointers.Fingers.Count; i++) touchedObject = Pointers.Fingers[i].Pressed ?? touchedObject;
    }

    /// <summary>Whether a sound comes from the object that the player touched last, or from a part of it.</summary>
    bool IsTouched(Transform? emitter)
    {
        if (touchedObject is not { IsAlive: true } || emitter.OrNull() is not { } alive) return false;
        return HitTest.IsWithin(alive.Object, touchedObject) || HitTest.IsWithin(touchedObject, alive.Object);
    }

    /// <summary>Token bucket: allows three voices at once, and one more after each interval.</summary>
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

        /// <summary>Takes a token. Returns false if there is none left.</summary>
        public bool Take(double now)
        {
            tokens = Math.Min(Capacity, tokens + (now - lastRefill) / interval);
            lastRefill = now;
            if (tokens < 1) return false;
            tokens--;
            return true;
        }
    }
}
