namespace Toybox.Synth;

/// <summary>Filters a sound with a cutoff frequency that changes over time.</summary>
static class Filter
{
    public enum Keep { Low, Band, High }

    /// <summary>Interval between updates of the cutoff frequency, in samples. Shorter intervals make no audible difference.</summary>
    const int UpdateInterval = 16;

    public static Audio Apply(Audio sound, Curve cutoff, double resonance, Keep keep)
    {
        float[] cutoffs = cutoff.ToSamples(sound.Samples.Length);
        var output = new float[sound.Samples.Length];
        var filter = new StateVariableFilter(damping: (float)(1 / resonance));
        for (int i = 0; i < output.Length; i++)
        {
            if (i % UpdateInterval == 0) filter.Tune(cutoffs[i]);
            var (low, band, high) = filter.Process(sound.Samples[i]);
            output[i] = keep switch { Keep.Low => low, Keep.Band => band, _ => high };
        }
        return new(output);
    }
}
