namespace Toybox.Synth;

/// <summary>
/// Peak limiter for the final mix. It looks ahead by 3 ms, and smoothly reduces the volume before a peak, so that many simultaneous sounds
/// neither clip nor become too loud.
/// </summary>
/// <param name="ceiling">Maximum level of the output, from 0 to 1.</param>
public sealed class Limiter(float ceiling = .7f)
{
    /// <summary>Delay of the output, in sample frames.</summary>
    const int LookAhead = 144;

    // Smoothing factor per sample frame. After a peak, the volume recovers within 150 ms.
    static readonly float releaseRate = (float)(1 - Math.Exp(-1 / (.15 * Audio.SampleRate)));

    // Ring buffers for the most recent sample frames. All of them use the same index.
    readonly float[] delayed = new float[2 * LookAhead];
    readonly float[] neededGains = [.. Enumerable.Repeat(1f, LookAhead)];
    readonly float[] gains = [.. Enumerable.Repeat(1f, LookAhead)];
    int index;

    // Minimum gain that any frame in the buffer requires, and the number of frames until it must be determined again.
    float minGain = 1;
    int minGainFrames;

    float currentGain = 1;
    double gainSum = LookAhead;

    /// <summary>Limits a buffer of interleaved stereo samples in place.</summary>
    public void Process(Span<float> stereo)
    {
        for (int i = 0; i + 1 < stereo.Length; i += 2)
        {
            float peak = Math.Max(Math.Abs(stereo[i]), Math.Abs(stereo[i + 1]));
            float neededGain = peak > ceiling ? ceiling / peak : 1;
            neededGains[index] = neededGain;
            UpdateMinGain(neededGain);
            currentGain = minGain < currentGain ? minGain : currentGain + releaseRate * (minGain - currentGain);
            // The moving average over the buffer turns a sudden drop of the gain into a ramp, which ends when the peak is played.
            gainSum += currentGain - gains[index];
            gains[index] = currentGain;
            float gain = (float)Math.Min(1, gainSum / LookAhead);
            stereo[i] = Delay(stereo[i], 2 * index) * gain;
            stereo[i + 1] = Delay(stereo[i + 1], 2 * index + 1) * gain;
            index = (index + 1) % LookAhead;
        }
    }

    // Stores a sample and returns the one that it replaces in the delay line.
    float Delay(float sample, int slot)
    {
        float oldest = delayed[slot];
        delayed[slot] = sample;
        return oldest;
    }

    void UpdateMinGain(float neededGain)
    {
        if (neededGain <= minGain)
        {
            minGain = neededGain;
            minGainFrames = LookAhead;
            return;
        }
        minGainFrames--;
        if (minGainFrames != 0) return;
        // The highest peak has left the buffer.
        minGain = neededGains.Min();
        minGainFrames = 1;
    }
}
