namespace Toybox;

/// <summary>Gain that changes linearly over a chunk of samples, since sudden changes would be audible as clicks.</summary>
struct GainRamp(StereoGain from, StereoGain to, int frames)
{
    readonly float leftStep = (to.Left - from.Left) * (1f / frames);
    readonly float rightStep = (to.Right - from.Right) * (1f / frames);
    float left = from.Left;
    float right = from.Right;

    /// <summary>Adds a sample to each channel of an output frame, then moves on to the gain of the next frame.</summary>
    /// <param name="output">Interleaved stereo samples.</param>
    public void Add(Span<float> output, int frame, float leftSample, float rightSample)
    {
        output[2 * frame] += leftSample * left;
        output[2 * frame + 1] += rightSample * right;
        left += leftStep;
        right += rightStep;
    }
}
