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
    readonly float[] gains = [.. Enumerable.Repeat(1f, LookAhead)];
    int index;

    // Gain that the loudest frame in the buffer requires.
    readonly SlidingMinimum neededGain = new(LookAhead, initialValue: 1);

    float currentGain = 1;
    double gainSum = LookAhead;

    /// <summary>Limits a buffer of interleaved stereo samples in place.</summary>
    public void Process(Span<float> stereo)
    {
        for (int i = 0; i + 1 < stereo.Length; i += 2)
        {
            float peak = Math.Max(Math.Abs(stereo[i]), Math.Abs(stereo[i + 1]));
            neededGain.Add(peak > ceiling ? ceiling / peak : 1);
            float target = neededGain.Value;
            currentGain = target < currentGain ? target : currentGain + releaseRate * (target - currentGain);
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
}
