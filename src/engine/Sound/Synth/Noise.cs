namespace Toybox.Synth;

/// <summary>Noise generators for sound effects, such as air, water, friction and crumbling.</summary>
public static class Noise
{
    /// <summary>Coefficients of a one-pole low-pass filter for noise.</summary>
    /// <param name="Feedback">Multiplier for the previous output.</param>
    /// <param name="Gain">Multiplier for the input.</param>
    readonly record struct NoiseFilter(float Feedback, float Gain);

    // The sum of these filters loses about 3 dB per octave.
    static readonly NoiseFilter[] pinkFilters = [new(.99765f, .099046f), new(.963f, .2965164f), new(.57f, 1.0526913f)];

    public static Audio White(double seconds, SeededRandom random)
    {
        var noise = new float[Audio.ToSampleCount(seconds)];
        for (int i = 0; i < noise.Length; i++) noise[i] = random.NextSigned();
        return new(noise);
    }

    /// <summary>
    /// Returns pink noise, like wind or water. Weaker high frequencies make it more pleasant for children than white noise.
    /// </summary>
    public static Audio Pink(double seconds, SeededRandom random)
    {
        const float WhiteGain = .1848f;
        const float Volume = .3f;
        var noise = new float[Audio.ToSampleCount(seconds)];
        Span<float> outputs = stackalloc float[pinkFilters.Length];
        for (int i = 0; i < noise.Length; i++)
        {
            float white = random.NextSigned();
            float sum = 0;
            for (int k = 0; k < outputs.Length; k++)
            {
                outputs[k] = pinkFilters[k].Feedback * outputs[k] + white * pinkFilters[k].Gain;
                sum += outputs[k];
            }
            noise[i] = (sum + white * WhiteGain) * Volume;
        }
        return new(noise);
    }

    /// <summary>Granular synthesis: mixes short sounds at random times, for example for bubbles, crumbs, sparks or drops.</summary>
    /// <param name="density">Average number of sounds per second.</param>
    /// <param name="grain">Creates a sound for a normalised time, from 0 (start) to 1 (end).</param>
    public static Audio Grains(double seconds, double density, SeededRandom random, Func<double, Audio> grain)
    {
        // Limits of the interval between two grains, relative to the average interval.
        const double MinInterval = .3;
        const double MaxInterval = 1.7;
        var grains = new List<(double, Audio)>();
        for (double time = 0; time < seconds; time += random.Range(MinInterval, MaxInterval) / density)
            grains.Add((time, grain(time / seconds)));
        return Audio.Mix(grains);
    }
}
