namespace Toybox.Synth;

/// <summary>State variable filter, which remains stable while its cutoff frequency changes.</summary>
static class Filter
{
    public enum Keep { Low, Band, High }

    /// <summary>Interval at which the cutoff frequency is updated, in samples. Smaller intervals make no audible difference.</summary>
    const int Step = 16;

    public static Audio Apply(Audio sound, Curve cutoff, double resonance, Keep keep)
    {
        var input = sound.Samples;
        // The same array is used for the cutoff frequencies and the output. Each frequency is read before it is overwritten.
        var output = cutoff.ToSamples(input.Length);
        float damping = (float)(1 / resonance);
        float g = 0;
        float scale = 0;
        float state1 = 0;
        float state2 = 0;
        for (int i = 0; i < input.Length; i++)
        {
            if (i % Step == 0)
            {
                g = (float)Math.Tan(Math.PI * Math.Clamp(output[i], 10, .45 * Audio.SampleRate) / Audio.SampleRate);
                scale = 1 / (1 + g * (g + damping));
            }
            float high = (input[i] - (damping + g) * state1 - state2) * scale;
            float band = g * high + state1;
            float low = g * band + state2;
            state1 = g * high + band;
            state2 = g * band + low;
            output[i] = keep switch { Keep.Low => low, Keep.Band => band * damping, _ => high };
        }
        return new(output);
    }
}
