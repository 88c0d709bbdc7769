namespace Toybox;

/// <summary>Makes a sound quieter each time it is repeated. The volume of effects recovers after a pause.</summary>
sealed class RepetitionFader
{
    /// <summary>Volume multiplier for each repetition.</summary>
    const float RepeatFactor = .7f;

    /// <summary>Pause after which the volume of a repeated effect begins to recover, in seconds.</summary>
    const double RecoveryInterval = 20;

    /// <summary>Minimum volume of a repeated effect, where 1 is full volume.</summary>
    const float MinEffectLevel = .12f;

    /// <summary>
    /// Initial level of an effect, which each repetition reduces. It is above 1, so that the first few repetitions still have full volume.
    /// </summary>
    const float InitialEffectLevel = 3;

    // Time and volume of each sound when it last started, by sound name.
    readonly Dictionary<string, (double Time, float Level)> lastStarts = [];

    /// <summary>Restores the full volume of all sounds.</summary>
    public void Clear() => lastStarts.Clear();

    /// <summary>Whether a clip is on cooldown and must not be repeated yet.</summary>
    public bool IsCoolingDown(SoundClip clip, double now) =>
        lastStarts.TryGetValue(clip.BaseName, out var last) && now - last.Time < clip.Cooldown;

    /// <summary>Records the start of a sound at full volume, even if it is a repetition.</summary>
    public void StartInFull(SoundClip clip, double now) => lastStarts[clip.BaseName] = (now, GetInitialLevel(clip));

    /// <summary>Records the start of a sound, and returns its reduced volume, from 0 to 1.</summary>
    public float Start(SoundClip clip, double now)
    {
        float level = lastStarts.TryGetValue(clip.BaseName, out var last)
            ? GetRepeatedLevel(clip, last.Level, pause: now - last.Time)
            : GetInitialLevel(clip);
        lastStarts[clip.BaseName] = (now, level);
        return MathF.Min(1, level);
    }

    static float GetInitialLevel(SoundClip clip) => clip.HasCooldown ? 1 : InitialEffectLevel;

    static float GetRepeatedLevel(SoundClip clip, float lastLevel, double pause)
    {
        // Sounds that start at the same time are not treated as repetitions.
        if (pause < SoundGroup.MinInterval) return lastLevel;
        float level = lastLevel * RepeatFactor;
        if (clip.HasCooldown) return Math.Clamp(level, VoiceLimiter.MinLevel, GetInitialLevel(clip));
        // After a longer pause, the effect is louder again.
        float recovery = MathF.Max(1, (float)(pause / RecoveryInterval));
        return Math.Clamp(level * recovery, MinEffectLevel, GetInitialLevel(clip));
    }
}
