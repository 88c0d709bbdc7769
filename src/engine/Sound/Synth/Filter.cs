namespace Toybox.Synth;

/// <summary>A state variable filter that stays calm while its cutoff moves.</summary>
static class Filter
{
    public enum Keep { Low, Band, High }

    /// <summary>The cutoff is read this often; finer steps are not heard.</summary>
    const int Step = 16;

    public static Audio Apply(Audio sound, Curve cutoff, double resonance, Keep keep)
    {
        var input = sound.Samples;
        var output = cutoff.ToSamples(input.Length);
        float damping = (float)(1 / resonance);
        float g = 0;
        float a = 0;
        float first = 0;
        float second = 0;
        for (int i = 0; i < input.Length; i++)
        {
            if (i % Step == 0)
            {
                g = (float)Math.Tan(Math.PI * Math.Clamp(output[i], 10, .45 * Audio.Rate) / Audio.Rate);
                a = 1 / (1 + g * (g + damping));
            }
            float height = (input[i] - (damping + g) * first - second) * a;
            float band = g * height + first;
            float low = g * band + second;
            first = g * height + band;
            second = g * band + low;
            output[i] = keep switch { Keep.Low => low, Keep.Band => band * damping, _ => height };
        }
        return new(output);
    }
}
