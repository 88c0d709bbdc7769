namespace Toybox;

/// <summary>Makes sounds quieter with each repetition. After a pause, effects become louder again.</summary>
sealed class RepetitionFader
{
    /// <summary>Factor by which the volume decreases with each repetition.</summary>
    const float RepeatFactor = .7f;

    /// <summary>Pause after which repeated effects begin to become louder again, in seconds.</summary>
    const double RecoveryInterval = 20;

    /// <summary>Minimum volume of repeated effects.</summary>
    const float MinEffectLevel = .12f;

    /// <summary>
    /// Volume factor of the first of several repeated effects. Each repeat is quieter, but as the factor starts above 1, the first three or
    /// four are equally loud.
    /// </summary>
    const float InitialEffectLevel = 3;

    // Time and volume of the last start of each sound, by name.
    readonly Dictionary<string, (double Time, float Level)> lastStarts = [];

    /// <summary>Forgets all sounds, so that each one starts at full volume again.</summary>
    public void Clear() => lastStarts.Clear();

    /// <summary>Whether a clip has been played so recently that it must not be repeated yet.</summary>
    public bool IsCoolingDown(SoundClip clip, double now) =>
        lastStarts.TryGetValue(clip.BaseName, out var last) && now - last.Time < clip.Cooldown;

    /// <summary>Registers the start of a sound at full volume.</summary>
    public void StartInFull(SoundClip clip, double now) => lastStarts[clip.BaseName] = (now, GetInitialLevel(clip));

    /// <summary>Registers the start of a sound, and returns its volume from 0 to 1.</summary>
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
        // The longer the pause, the louder the effect.
        float recovery = MathF.Max(1, (float)(pause / RecoveryInterval));
        return Math.Clamp(level * recovery, MinEffectLevel, GetInitialLevel(clip));
    }
}
