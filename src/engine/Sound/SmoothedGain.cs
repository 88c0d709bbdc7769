namespace Toybox;

/// <summary>
/// Smoothed volume of a sound in the mixer. It approaches its target in each chunk of samples, because sudden changes would be audible as
/// clicks.
/// </summary>
sealed class SmoothedGain
{
    /// <summary>Smoothing factor: the fraction of a volume change that is applied per chunk, which lasts about 5 milliseconds.</summary>
    const float Smoothing = .4f;

    /// <summary>Volume below which a sound is inaudible.</summary>
    const float Silence = 1e-5f;

    // Volume at the end of the last chunk.
    StereoGain current;

    volatile float targetLeft;
    volatile float targetRight;

    /// <summary>Target volume, which the mixer approaches smoothly. Can be set on any thread.</summary>
    public StereoGain Target
    {
        get => new(targetLeft, targetRight);
        set
        {
            targetLeft = value.Left;
            targetRight = value.Right;
        }
    }

    /// <summary>Starts the next chunk in silence, so that the sound fades in.</summary>
    public void StartSilent() => current = StereoGain.Silent;

    /// <summary>Starts the next chunk at the target volume, without a fade-in.</summary>
    public void StartAtTarget() => current = Target;

    /// <summary>Returns the gain ramp for the next chunk of samples, or null if the sound is inaudible.</summary>
    /// <param name="frames">Length of the chunk, in sample frames.</param>
    /// <param name="fadesOut">Whether the chunk ends in silence.</param>
    public GainRamp? Advance(int frames, bool fadesOut)
    {
        var previous = current;
        current = fadesOut ? StereoGain.Silent : previous.MovedTowards(Target, Smoothing);
        bool isAudible = previous.Left + previous.Right + current.Left + current.Right > Silence;
        return isAudible ? new(previous, current, frames) : null;
    }
}
