namespace Toybox.Synth;

/// <summary>
/// Small-room reverb: a feedback delay network of eight lines, which attenuate high frequencies. Their lengths have no common factor, so
/// that no note is much louder or quieter than others.
/// </summary>
public static class Reverb
{
    /// <summary>Lengths of the delay lines, in samples.</summary>
    static readonly int[] delays = [601, 743, 887, 1051, 1277, 1489, 1693, 1999];

    /// <summary>Adds reverb to a sound.</summary>
    /// <param name="amount">Level of the reverb relative to the dry sound: 0.1 is hardly noticeable, 0.5 sounds like a bathroom.</param>
    /// <param name="seconds">Reverb time (RT60), in which the reverb decays by 60 dB, in seconds.</param>
    public static Audio Apply(Audio dry, double amount, double seconds)
    {
        // The end of the reverb is hardly audible, and is cut off.
        const double AudibleFraction = .8;
        const double PowerFactor = .7;
        var output = new float[dry.Samples.Length + Audio.ToSampleCount(seconds * AudibleFraction)];
        var lines = Array.ConvertAll(delays, delay => new ReverbLine(delay, seconds));
        // A longer reverb accumulates more energy. This gain keeps its volume constant.
        float averageDecay = lines.Average(line => line.Decay);
        float gain = (float)(amount * Math.Sqrt((1 - averageDecay * averageDecay) * PowerFactor));
        for (int i = 0; i < output.Length; i++)
        {
            float input = i < dry.Samples.Length ? dry.Samples[i] : 0;
            output[i] = input + gain * AddReverb(lines, input);
        }
        return new(output);
    }

    // Feeds a sample into the delay lines, and mixes the output of each line into the others. Returns the next sample of the reverb.
    static float AddReverb(ReverbLine[] lines, float input)
    {
        float sum = 0;
        float reverb = 0;
        for (int i = 0; i < lines.Length; i++)
        {
            lines[i].Read();
            sum += lines[i].Output;
            reverb += i % 2 == 0 ? lines[i].Output : -lines[i].Output;
        }
        float shared = 2f / lines.Length * sum;
        foreach (var line in lines) line.Write(input + line.Decay * (line.Output - shared));
        return reverb;
    }
}
