namespace Toybox;

/// <summary>
/// Limits how often and how loudly characters speak. While the player is idle, repeated voices and effects become rarer and quieter; the
/// next touch restores the full volume. While the player is active, only the touched character and a few others are heard at full volume.
/// Silenced sounds keep playing inaudibly.
/// </summary>
sealed class VoiceLimiter
{
    /// <summary>Minimum volume multiplier for repeated voices and for continuous sounds, such as snoring.</summary>
    public const float MinLevel = .35f;

    /// <summary>Average interval between voices while the player is idle, in seconds.</summary>
    const double IdleVoiceInterval = 20;

    /// <summary>Maximum volume of untouched characters while the player is active. Too low to duck the music.</summary>
    const float CrowdLevel = .5f;

    readonly PlayerAttention attention = new();
    readonly RepetitionFader repetitions = new();
    readonly TokenBucket idleVoices = new(IdleVoiceInterval);
    readonly CrowdVoices crowdVoices = new();

    /// <summary>
    /// Volume multiplier for continuous sounds, such as stories, engines and footsteps. Decreases slowly while the player is idle.
    /// </summary>
    public float Level { get; private set; } = 1;

    /// <summary>Restores the full volume of all voices. Must be called when a finger touches or leaves the screen.</summary>
    public void NotifyTouch(double now)
    {
        attention.NotifyPressOrRelease(now);
        RestoreFullVolume(now);
    }

    public void Step(double now)
    {
        const float FadeUpSeconds = .1f;
        const float FadeDownSeconds = 20;
        if (Pointers.Fingers.Count > 0) RestoreFullVolume(now);
        if (attention.IsActive(now)) Level = MathF.Min(1, Level + Time.FrameSeconds / FadeUpSeconds);
        else Level = MathF.Max(MinLevel, Level - Time.FrameSeconds / FadeDownSeconds);
        attention.Step(now);
    }

    /// <summary>Returns the volume multiplier for a short sound that is about to start, or 0 for a voice that must remain silent.</summary>
    public float TakeGain(PlayingSound sound, double now)
    {
        var clip = sound.Clip;
        if (clip.IsFootstep) return attention.IsOn(sound.Emitter) ? 1 : clip.BackgroundVolume * Level;
        return attention.IsActive(now) ? TakeGainWhileActive(sound, now) : TakeGainWhileIdle(clip, now);
    }

    void RestoreFullVolume(double now)
    {
        attention.NotifyTouch(now);
        idleVoices.Refill(now);
        repetitions.Clear();
    }

    float TakeGainWhileActive(PlayingSound sound, double now)
    {
        var clip = sound.Clip;
        repetitions.StartInFull(clip, now);
        bool isPlayedInFull = !clip.HasCooldown || TryPlayInFull(sound, now);
        return isPlayedInFull ? 1 : MathF.Min(clip.BackgroundVolume, CrowdLevel);
    }

    // A voice is heard at full volume if it responds to a touch, or if few other characters have spoken.
    bool TryPlayInFull(PlayingSound sound, double now)
    {
        bool isAllowed = attention.Caused(sound, now) || crowdVoices.TryTake(sound.Clip, now);
        if (isAllowed) crowdVoices.StartCooldown(sound.Clip, now);
        return isAllowed;
    }

    // While the player is inactive, voices are rare and repeated sounds become quieter.
    float TakeGainWhileIdle(SoundClip clip, double now)
    {
        bool isAllowed = !clip.HasCooldown || TryTakeIdleVoice(clip, now);
        return isAllowed ? repetitions.Start(clip, now) : 0;
    }

    bool TryTakeIdleVoice(SoundClip clip, double now) => !repetitions.IsCoolingDown(clip, now) && idleVoices.TryTake(now);
}
