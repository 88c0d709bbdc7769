namespace Toybox;

/// <summary>Resamples recorded sounds to the playback speed, and adds them to the mix.</summary>
static class AudioResampler
{
    /// <summary>Adds a section of a recorded sound to the output, resampled to the playback speed.</summary>
    /// <param name="output">Buffer of interleaved stereo samples.</param>
    /// <param name="position">Position of the first sample to play. May lie beyond the end of a loop.</param>
    /// <param name="rate">Playback speed, as a multiple of the normal speed.</param>
    public static void Mix(float[] samples, bool loops, Span<float> output, double position, double rate, GainRamp ramp)
    {
        double samplePosition = position % samples.Length;
        float sampleAfterEnd = loops && samples.Length > 0 ? samples[0] : 0;
        for (int i = 0; i < output.Length / 2; i++)
        {
            int index = (int)samplePosition;
            if (index >= samples.Length)
            {
                if (!loops) return;
                samplePosition -= samples.Length;
                index -= samples.Length;
            }
            float sample = samples[index];
            float fraction = (float)(samplePosition - index);
            if (fraction > 0)
            {
                int next = index + 1;
                float nextSample = next < samples.Length ? samples[next] : sampleAfterEnd;
                sample += fraction * (nextSample - sample);
            }
            ramp.Add(output, i, sample, sample);
            samplePosition += rate;
        }
    }
}
