namespace Toybox;

/// <summary>
/// Linear fade between two gains over a number of audio frames. Prevents the clicks that a sudden change of volume would cause.
/// </summary>
struct GainRamp(StereoGain from, StereoGain to, int frames)
{
    readonly float leftStep = (to.Left - from.Left) * (1f / frames);
    readonly float rightStep = (to.Right - from.Right) * (1f / frames);
    float left = from.Left;
    float right = from.Right;

    /// <summary>Adds a stereo sample to the output at the current gain, and advances the fade by one frame.</summary>
    /// <param name="output">Buffer of interleaved stereo samples.</param>
    public void Add(Span<float> output, int frame, float leftSample, float rightSample)
    {
        output[2 * frame] += leftSample * left;
        output[2 * frame + 1] += rightSample * right;
        left += leftStep;
        right += rightStep;
    }
}
