namespace Toybox.Synth;

/// <summary>Feedback delay line of a <see cref="Reverb"/>. High frequencies decay faster than low ones.</summary>
/// <param name="length">Delay, in samples.</param>
/// <param name="reverbSeconds">Time that the feedback takes to decay by 60 dB, in seconds.</param>
sealed class ReverbLine(int length, double reverbSeconds)
{
    const float LowPassSmoothing = .45f;

    readonly float[] samples = new float[length];
    int index;

    /// <summary>Factor by which the feedback decays each time it passes through the line.</summary>
    public float Decay { get; } = (float)Loudness.GainAfter(length, reverbSeconds);

    /// <summary>The most recent sample that left the line, after the low-pass filter.</summary>
    public float Output { get; private set; }

    /// <summary>Updates the output with the oldest sample in the line.</summary>
    public void Read() => Output += LowPassSmoothing * (samples[index] - Output);

    /// <summary>Replaces the oldest sample in the line.</summary>
    public void Write(float sample)
    {
        samples[index] = sample;
        index++;
        if (index == samples.Length) index = 0;
    }
}
