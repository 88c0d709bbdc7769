namespace Toybox;

/// <summary>
/// Loudness limiter for effects and voices: turns all of them down if their total loudness would exceed
/// <see cref="Sound.MaxTotalLoudness"/>.
/// </summary>
sealed class LoudnessLimiter
{
    const float FadeUpSeconds = .6f;

    static readonly double maxPower = Math.Pow(10, Sound.MaxTotalLoudness / 10);

    /// <summary>Volume multiplier for effects and voices. Below 1 while they are turned down.</summary>
    public float Gain { get; private set; } = 1;

    /// <summary>Updates the gain from the total loudness of the playing sounds. Called once per frame.</summary>
    public void Step(List<PlayingSound> playing)
    {
        double power = 0;
        foreach (var sound in playing)
            if (sound is { IsPlaying: true, IsSilencedByOthers: false, IsForeground: true })
                power += sound.Clip.Power * sound.CurrentGain * sound.CurrentGain;
        double unlimitedPower = power / (Gain * Gain);
        float neededGain = unlimitedPower > maxPower ? (float)Math.Sqrt(maxPower / unlimitedPower) : 1;
        // The gain drops immediately, before the sounds are heard, and rises slowly.
        Gain = MathF.Min(neededGain, Gain + Time.FrameSeconds / FadeUpSeconds);
    }
}
