namespace Toybox;

/// <summary>
/// Limits how often and how loudly characters speak. While the player does nothing, repeated voices and effects become rarer and quieter;
/// the next touch restores the full volume. While the player is active, only the touched character and a few others are heard at full
/// volume. Silenced sounds are still played, but inaudibly.
/// </summary>
sealed class VoiceLimiter
{
    /// <summary>Minimum volume of repeated voices and of continuous sounds, such as snoring.</summary>
    public const float MinLevel = .35f;

    /// <summary>Average time between two voices while the player does nothing, in seconds.</summary>
    const double IdleVoiceInterval = 20;

    /// <summary>Average time between two voice lines of characters that the player has not touched, in seconds.</summary>
    const double CrowdVoiceInterval = 4;

    /// <summary>
    /// Maximum volume of characters that the player has not touched, while the player is active. It is too low to duck the music.
    /// </summary>
    const float CrowdLevel = .5f;

    readonly PlayerAttention attention = new();
    readonly RepetitionFader repetitions = new();
    readonly TokenBucket idleVoices = new(IdleVoiceInterval);
    readonly TokenBucket crowdVoices = new(CrowdVoiceInterval);

    // Time at which each spoken remark last played at full volume, by sound name. A remark that is repeated too soon is quieter.
    readonly Dictionary<string, double> lastRemarks = [];

    /// <summary>
    /// Multiplier for the volume of continuous sounds, such as stories, engines and footsteps. It decreases slowly while the player does
    /// nothing.
    /// </summary>
    public float Level { get; private set; } = 1;

    /// <summary>Restores the full volume of all voices. Called when a finger touches or leaves the screen.</summary>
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

    void RestoreFullVolume(double now)
    {
        attention.NotifyTouch(now);
        idleVoices.Refill(now);
        repetitions.Clear();
    }

    /// <summary>Returns the volume multiplier for a short sound that starts now. Returns 0 for a voice that must remain silent.</summary>
    public float TakeGain(PlayingSound sound, double now)
    {
        var clip = sound.Clip;
        if (clip.IsFootstep) return attention.IsOn(sound.Emitter) ? 1 : clip.BackgroundVolume * Level;
        return attention.IsActive(now) ? StartWhileActive(sound, now) : StartWhileIdle(clip, now);
    }

    float StartWhileActive(PlayingSound sound, double now)
    {
        var clip = sound.Clip;
        repetitions.StartInFull(clip, now);
        bool isPlayedInFull = !clip.HasCooldown || TryPlayInFull(sound, now);
        return isPlayedInFull ? 1 : MathF.Min(clip.BackgroundVolume, CrowdLevel);
    }

    /// <summary>
    /// Decides whether a voice is heard at full volume while the player is active: because it responds to a touch, or because few other
    /// characters have spoken. A character that the player has not touched repeats a remark only after its cooldown.
    /// </summary>
    bool TryPlayInFull(PlayingSound sound, double now)
    {
        var clip = sound.Clip;
        bool isAllowed = attention.Caused(sound, now) || !IsRepeatedRemark(clip, now) && crowdVoices.TryTake(now);
        if (isAllowed) lastRemarks[clip.BaseName] = now;
        return isAllowed;
    }

    bool IsRepeatedRemark(SoundClip clip, double now) =>
        clip.IsRemark && lastRemarks.TryGetValue(clip.BaseName, out double last) && now - last < clip.Cooldown;

    // While the player is inactive, voices are rare and repeated sounds become quieter.
    float StartWhileIdle(SoundClip clip, double now)
    {
        bool isAllowed = !clip.HasCooldown || TryTakeIdleVoice(clip, now);
        return isAllowed ? repetitions.Start(clip, now) : 0;
    }

    bool TryTakeIdleVoice(SoundClip clip, double now) => !repetitions.IsCoolingDown(clip, now) && idleVoices.TryTake(now);
}
