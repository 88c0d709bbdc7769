namespace Toybox.Synth;

/// <summary>
/// Reverb of a small room: a network of eight feedback delay lines, which attenuate high frequencies. Their lengths have no common factor,
/// so that no note is much louder or quieter than others.
/// </summary>
public static class Reverb
{
    /// <summary>Lengths of the delay lines, in samples.</summary>
    static readonly int[] delays = [601, 743, 887, 1051, 1277, 1489, 1693, 1999];

    /// <summary>Adds reverb to a sound.</summary>
    /// <param name="amount">Level of the reverb relative to the dry sound: 0.1 is hardly noticeable, 0.5 sounds like a bathroom.</param>
    /// <param name="seconds">Reverb time (RT60): the time that the reverb takes to decay by 60 dB, in seconds.</param>
    public static Audio Apply(Audio dry, double amount, double seconds)
    {
        var output = new float[dry.Samples.Length + Audio.ToSampleCount(seconds * .8)];
        var lines = Array.ConvertAll(delays, delay => new float[delay]);
        var decays = Array.ConvertAll(delays, delay => (float)Math.Pow(.001, delay / (seconds * Audio.SampleRate)));
        var indices = new int[delays.Length];
        var filtered = new float[delays.Length];
        // A longer reverb accumulates more energy. This gain keeps its volume constant.
        float gain = (float)(amount * Math.Sqrt((1 - decays.Average() * decays.Average()) * .7));
        for (int i = 0; i < output.Length; i++)
        {
            float input = i < dry.Samples.Length ? dry.Samples[i] : 0;
            float sum = 0;
            float reverb = 0;
            for (int n = 0; n < lines.Length; n++)
            {
                filtered[n] += .45f * (lines[n][indices[n]] - filtered[n]);
                sum += filtered[n];
                reverb += n % 2 == 0 ? filtered[n] : -filtered[n];
            }
            for (int n = 0; n < lines.Length; n++)
            {
                lines[n][indices[n]] = input + decays[n] * (filtered[n] - .25f * sum);
                indices[n]++;
                if (indices[n] == lines[n].Length) indices[n] = 0;
            }
            output[i] = input + gain * reverb;
        }
        return new(output);
    }
}
