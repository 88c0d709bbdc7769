namespace Toybox.Synth;

/// <summary>Two-pole resonant filter, for example for a formant of a voice.</summary>
struct Resonance
{
    float inputGain;
    float previousGain;
    float beforePreviousGain;
    float previous;
    float beforePrevious;

    /// <summary>Sets the frequency and bandwidth of the resonance, in hertz.</summary>
    public void Tune(double frequency, double bandwidth)
    {
        double radius = Math.Exp(-Math.PI * bandwidth / Audio.SampleRate);
        beforePreviousGain = (float)(-radius * radius);
        previousGain = (float)(2 * radius * Math.Cos(Math.Tau * frequency / Audio.SampleRate));
        inputGain = 1 - previousGain - beforePreviousGain;
    }

    /// <summary>Returns the gain of the filter at a given frequency.</summary>
    public readonly double Gain(double frequency)
    {
        double angle = Math.Tau * frequency / Audio.SampleRate;
        double real = 1 - previousGain * Math.Cos(angle) - beforePreviousGain * Math.Cos(2 * angle);
        double imaginary = previousGain * Math.Sin(angle) + beforePreviousGain * Math.Sin(2 * angle);
        return inputGain / Math.Sqrt(real * real + imaginary * imaginary);
    }

    public float Process(float input)
    {
        float output = inputGain * input + previousGain * previous + beforePreviousGain * beforePrevious;
        beforePrevious = previous;
        previous = output;
        return output;
    }
}
