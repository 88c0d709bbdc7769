namespace Toybox.Synth;

/// <summary>State variable filter, which remains stable while its cutoff frequency changes.</summary>
static class Filter
{
    public enum Keep { Low, Band, High }

    /// <summary>Interval at which the cutoff frequency is updated, in samples. Smaller intervals make no audible difference.</summary>
    const int UpdateInterval = 16;

    public static Audio Apply(Audio sound, Curve cutoff, double resonance, Keep keep)
    {
        var input = sound.Samples;
        // The same array is used for the cutoff frequencies and the output. Each frequency is read before it is overwritten.
        var output = cutoff.ToSamples(input.Length);
        float damping = (float)(1 / resonance);
        float cutoffGain = 0;
        float feedbackScale = 0;
        float bandState = 0;
        float lowState = 0;
        for (int i = 0; i < input.Length; i++)
        {
            if (i % UpdateInterval == 0)
            {
                cutoffGain = (float)Math.Tan(Math.PI * Math.Clamp(output[i], 10, .45 * Audio.SampleRate) / Audio.SampleRate);
                feedbackScale = 1 / (1 + cutoffGain * (cutoffGain + damping));
            }
            float high = (input[i] - (damping + cutoffGain) * bandState - lowState) * feedbackScale;
            float band = cutoffGain * high + bandState;
            float low = cutoffGain * band + lowState;
            bandState = cutoffGain * high + band;
            lowState = cutoffGain * band + low;
            output[i] = keep switch { Keep.Low => low, Keep.Band => band * damping, _ => high };
        }
        return new(output);
    }
}
