namespace Toybox;

/// <summary>
/// Rate limiter for the voices of characters that the player has not touched: only some of their lines play at full volume. Each remark
/// also has a cooldown.
/// </summary>
sealed class CrowdVoices
{
    /// <summary>Average time between two voice lines at full volume, in seconds.</summary>
    const double Interval = 4;

    readonly TokenBucket tokens = new(Interval);

    // Time at which each spoken remark last played at full volume, by sound name.
    readonly Dictionary<string, double> lastRemarks = [];

    /// <summary>Whether a voice line may play at full volume now. If so, it counts towards the limit.</summary>
    public bool TryTake(SoundClip clip, double now) => !IsRepeatedRemark(clip, now) && tokens.TryTake(now);

    /// <summary>Starts the cooldown of a voice line. Called for every line that plays at full volume.</summary>
    public void StartCooldown(SoundClip clip, double now) => lastRemarks[clip.BaseName] = now;

    bool IsRepeatedRemark(SoundClip clip, double now) =>
        clip.IsRemark && lastRemarks.TryGetValue(clip.BaseName, out double last) && now - last < clip.Cooldown;
}
