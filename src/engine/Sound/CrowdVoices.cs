namespace Toybox;

/// <summary>
/// Limits how often characters that the player has not touched speak at full volume. Each of them repeats a remark only after its cooldown.
/// </summary>
sealed class CrowdVoices
{
    /// <summary>Average time between two voice lines, in seconds.</summary>
    const double Interval = 4;

    readonly TokenBucket tokens = new(Interval);

    // Time at which each spoken remark last played at full volume, by sound name.
    readonly Dictionary<string, double> lastRemarks = [];

    /// <summary>Whether a voice may play at full volume now. If so, counts it.</summary>
    public bool TryTake(SoundClip clip, double now) => !IsRepeatedRemark(clip, now) && tokens.TryTake(now);

    /// <summary>Starts the cooldown of a voice that plays at full volume, for whatever reason.</summary>
    public void StartCooldown(SoundClip clip, double now) => lastRemarks[clip.BaseName] = now;

    bool IsRepeatedRemark(SoundClip clip, double now) =>
        clip.IsRemark && lastRemarks.TryGetValue(clip.BaseName, out double last) && now - last < clip.Cooldown;
}
