namespace Toybox;

/// <summary>Linear gain ramp over a number of sample frames. Prevents the clicks that sudden volume changes would cause.</summary>
struct GainRamp(StereoGain from, StereoGain to, int frames)
{
    readonly float leftStep = (to.Left - from.Left) * (1f / frames);
    readonly float rightStep = (to.Right - from.Right) * (1f / frames);
    float left = from.Left;
    float right = from.Right;

    /// <summary>Mixes a stereo sample into the output at the current gain, and advances the ramp by one sample frame.</summary>
    /// <param name="output">Buffer of interleaved stereo samples.</param>
    /// <param name="frame">Index of the sample frame in the output.</param>
    public void Add(Span<float> output, int frame, float leftSample, float rightSample)
    {
        output[2 * frame] += leftSample * left;
        output[2 * frame + 1] += rightSample * right;
        left += leftStep;
        right += rightStep;
    }
}
