namespace Toybox.Synth;

/// <summary>Audio effects for synthetic sounds, such as filters and reverb. Each returns a new sound.</summary>
public static class AudioEffects
{
    /// <summary>Applies a low-pass filter.</summary>
    /// <param name="cutoff">Cutoff frequency, in hertz.</param>
    /// <param name="resonance">0.7 is neutral; 4 strongly emphasises the cutoff frequency.</param>
    public static Audio LowPass(this Audio sound, Curve cutoff, double resonance = .7) =>
        Filter.Apply(sound, cutoff, resonance, Filter.Keep.Low);

    /// <summary>Applies a high-pass filter.</summary>
    /// <param name="cutoff">Cutoff frequency, in hertz.</param>
    public static Audio HighPass(this Audio sound, Curve cutoff, double resonance = .7) =>
        Filter.Apply(sound, cutoff, resonance, Filter.Keep.High);

    /// <summary>Applies a band-pass filter.</summary>
    /// <param name="centre">Centre frequency, in hertz.</param>
    /// <param name="resonance">Higher values narrow the band.</param>
    public static Audio BandPass(this Audio sound, Curve centre, double resonance = 2) =>
        Filter.Apply(sound, centre, resonance, Filter.Keep.Band);

    /// <summary>Applies soft saturation, which rounds off the peaks and makes the sound warmer and denser.</summary>
    public static Audio Saturate(this Audio sound, double amount) =>
        sound.Map(x => (float)(Math.Tanh(x * amount) / Math.Tanh(amount)));

    /// <summary>Adds small-room reverb.</summary>
    /// <param name="amount">Level of the reverb relative to the dry sound: 0.1 is hardly noticeable, 0.5 sounds like a bathroom.</param>
    /// <param name="seconds">Reverb time (RT60), in which the reverb decays by 60 dB, in seconds.</param>
    public static Audio Reverb(this Audio sound, double amount = .15, double seconds = .25) => Synth.Reverb.Apply(sound, amount, seconds);

    /// <summary>
    /// Changes the playback speed by resampling, which also changes the pitch. A factor above 1 makes the sound shorter and higher.
    /// </summary>
    public static Audio SpeedUp(this Audio sound, double factor)
    {
        float[] samples = sound.Samples;
        var result = new float[Math.Max(1, (int)(samples.Length / factor))];
        for (int i = 0; i < result.Length; i++)
        {
            double position = i * factor;
            int index = (int)position;
            float t = (float)(position - index);
            // Linear interpolation would attenuate high frequencies.
            result[i] = InterpolateCatmullRom(SampleAt(index - 1), SampleAt(index), SampleAt(index + 1), SampleAt(index + 2), t);
        }
        return new(result);

        float SampleAt(int i) => i >= 0 && i < samples.Length ? samples[i] : 0;
    }

    // Interpolates between the two middle samples.
    static float InterpolateCatmullRom(float a, float b, float c, float d, float t) =>
        b + .5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
}
