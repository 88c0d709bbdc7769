namespace Toybox.Synth;

/// <summary>Applies a filter with a changing cutoff frequency to a sound.</summary>
static class Filter
{
    public enum Keep { Low, Band, High }

    /// <summary>Interval at which the cutoff frequency is updated, in samples. Smaller intervals make no audible difference.</summary>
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
