using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Resamples recorded sounds to the playback speed while mixing them.</summary>
static class AudioResampler
{
    /// <summary>Mixes a section of a recorded sound into the output, resampled to the playback speed.</summary>
    /// <param name="output">Buffer of interleaved stereo samples.</param>
    /// <param name="position">Position of the first sample to play. Can lie beyond the end of a loop.</param>
    /// <param name="rate">Playback speed, as a multiple of the normal speed.</param>
    public static void Mix(float[] samples, bool loops, Span<float> output, double position, double rate, GainRamp ramp)
    {
        if (samples.Length == 0) return;
        double samplePosition = position % samples.Length;
        for (int i = 0; i < output.Length / Mixer.ChannelCount; i++)
        {
            if (samplePosition >= samples.Length)
            {
                if (!loops) return;
                samplePosition -= samples.Length;
            }
            float sample = Interpolate(samples, samplePosition, sampleAfterEnd: loops ? samples[0] : 0);
            ramp.Add(output, i, sample, sample);
            samplePosition += rate;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static float Interpolate(float[] samples, double position, float sampleAfterEnd)
    {
        int index = (int)position;
        float sample = samples[index];
        float fraction = (float)(position - index);
        if (fraction <= 0) return sample;
        int next = index + 1;
        float nextSample = next < samples.Length ? samples[next] : sampleAfterEnd;
        return sample + fraction * (nextSample - sample);
    }
}
