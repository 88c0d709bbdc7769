namespace Toybox.Synth;

/// <summary>Feedback delay line of a <see cref="Reverb"/>. High frequencies decay faster than low ones.</summary>
/// <param name="length">Delay, in samples.</param>
/// <param name="reverbSeconds">Time in which the feedback decays by 60 dB, in seconds.</param>
sealed class ReverbLine(int length, double reverbSeconds)
{
    const float LowPassSmoothing = .45f;

    readonly float[] samples = new float[length];
    int index;

    /// <summary>Feedback gain for each pass through the delay line.</summary>
    public float Decay { get; } = (float)Loudness.GainAfter(length, reverbSeconds);

    /// <summary>Current output sample, after the low-pass filter.</summary>
    public float Output { get; private set; }

    /// <summary>Reads the oldest sample in the line and updates <see cref="Output"/>.</summary>
    public void Read() => Output += LowPassSmoothing * (samples[index] - Output);

    /// <summary>Writes a new sample over the oldest one, and advances the line.</summary>
    public void Write(float sample)
    {
        samples[index] = sample;
        index++;
        if (index == samples.Length) index = 0;
    }
}
