using System.Runtime.CompilerServices;

namespace Toybox.Synth;

/// <summary>State variable filter, which remains stable while its cutoff frequency is modulated.</summary>
/// <param name="damping">Reciprocal of the resonance.</param>
struct StateVariableFilter(float damping)
{
    const double MinCutoff = 10;
    const double MaxCutoff = .45 * Audio.SampleRate;

    float cutoffGain;
    float feedbackScale;
    float bandState;
    float lowState;

    /// <summary>Sets the cutoff frequency, in hertz.</summary>
    public void Tune(double cutoff)
    {
        cutoffGain = (float)Math.Tan(Math.PI * Math.Clamp(cutoff, MinCutoff, MaxCutoff) / Audio.SampleRate);
        feedbackScale = 1 / (1 + cutoffGain * (cutoffGain + damping));
    }

    /// <summary>Filters the next sample. Returns the low-pass, band-pass and high-pass outputs.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public (float Low, float Band, float High) Process(float sample)
    {
        float high = (sample - (damping + cutoffGain) * bandState - lowState) * feedbackScale;
        float band = cutoffGain * high + bandState;
        float low = cutoffGain * band + lowState;
        bandState = cutoffGain * high + band;
        lowState = cutoffGain * band + low;
        return (low, band * damping, high);
    }
}
