namespace Toybox.Synth;

/// <summary>
/// Look-ahead peak limiter for the final mix. Smoothly reduces the volume 3 ms ahead of each peak, so that many simultaneous sounds neither
/// clip nor become too loud.
/// </summary>
/// <param name="ceiling">Maximum output level, from 0 to 1.</param>
public sealed class Limiter(float ceiling = .7f)
{
    /// <summary>Look-ahead time, by which the output is delayed, in sample frames.</summary>
    const int LookAhead = 144;

    /// <summary>Release time: how long the volume takes to recover after a peak, in seconds.</summary>
    const double ReleaseSeconds = .15;

    // Smoothing factor for the recovery, per sample frame.
    static readonly float releaseRate = (float)(1 - Math.Exp(-1 / (ReleaseSeconds * Audio.SampleRate)));

    // Ring buffers for the most recent sample frames. All of them use the same index.
    readonly float[] delayed = new float[Mixer.ChannelCount * LookAhead];
    readonly float[] gains = [.. Enumerable.Repeat(1f, LookAhead)];
    int index;

    // Gain that the loudest frame in the buffer requires.
    readonly SlidingMinimum neededGain = new(LookAhead, initialValue: 1);

    float currentGain = 1;
    double gainSum = LookAhead;

    /// <summary>Limits a buffer of interleaved stereo samples in place.</summary>
    public void Process(Span<float> stereo)
    {
        for (int i = 0; i + 1 < stereo.Length; i += Mixer.ChannelCount)
        {
            float peak = Math.Max(Math.Abs(stereo[i]), Math.Abs(stereo[i + 1]));
            float gain = UpdateGain(peak);
            int slot = Mixer.ChannelCount * index;
            stereo[i] = Delay(stereo[i], slot) * gain;
            stereo[i + 1] = Delay(stereo[i + 1], slot + 1) * gain;
            index = (index + 1) % LookAhead;
        }
    }

    // Adds the peak of the newest frame, and returns the gain for the oldest one.
    float UpdateGain(float peak)
    {
        neededGain.Add(peak > ceiling ? ceiling / peak : 1);
        float target = neededGain.Value;
        currentGain = target < currentGain ? target : currentGain + releaseRate * (target - currentGain);
        // The moving average over the buffer turns a sudden drop of the gain into a ramp, which ends when the peak is played.
        gainSum += currentGain - gains[index];
        gains[index] = currentGain;
        return (float)Math.Min(1, gainSum / LookAhead);
    }

    // Stores a sample and returns the one that it replaces in the delay line.
    float Delay(float sample, int slot)
    {
        float oldest = delayed[slot];
        delayed[slot] = sample;
        return oldest;
    }
}
