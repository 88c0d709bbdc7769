namespace Toybox;

/// <summary>Gains of the left and right stereo channels.</summary>
readonly record struct StereoGain(float Left, float Right)
{
    public static readonly StereoGain Full = new(1, 1);

    public static readonly StereoGain Silent = default;

    public static StereoGain operator *(float level, StereoGain gain) => new(level * gain.Left, level * gain.Right);

    /// <summary>Interpolates linearly between this gain and a target.</summary>
    public StereoGain MovedTowards(StereoGain target, float fraction) =>
        new(Left + fraction * (target.Left - Left), Right + fraction * (target.Right - Right));
}
