namespace Toybox.Synth;

/// <summary>
/// Measures the perceived loudness of sounds according to ITU-R BS.1770, as heard through a tablet speaker, which reproduces hardly
/// anything below 250 Hz.
/// </summary>
public static class Loudness
{
    /// <summary>Length of the sliding measurement window, in seconds. The loudest window determines the result.</summary>
    const double WindowSeconds = .2;

    // Gain of a decay by 60 dB.
    const double DecayedGain = .001;

    /// <summary>Returns the perceived loudness in LUFS. -20 is loud, -30 is quiet.</summary>
    /// <param name="cutoffFrequency">Lowest frequency that the speaker reproduces, in hertz.</param>
    public static double Measure(Audio sound, double cutoffFrequency = 250)
    {
        // Frequencies around 3 kHz are perceived as slightly louder.
        const double BoostedFrequency = 1700;
        const double Boost = .58;
        // Compensates for the boost at 1 kHz, as the standard defines.
        const double LufsOffset = -.691;
        const double MinPower = 1e-12;
        var heard = (sound + sound.HighPass(BoostedFrequency) * Boost).HighPass(cutoffFrequency).Samples;
        int window = Audio.ToSampleCount(WindowSeconds);
        double power = 0;
        double maxPower = MinPower;
        for (int i = 0; i < heard.Length; i++)
        {
            power += heard[i] * heard[i];
            if (i >= window) power -= heard[i - window] * heard[i - window];
            maxPower = Math.Max(maxPower, power);
        }
        return LufsOffset + 10 * Math.Log10(maxPower / window);
    }

    /// <summary>
    /// Normalises a sound to the given loudness, in LUFS. The result is quieter if its peak would otherwise exceed half of full scale.
    /// </summary>
    public static Audio Normalize(Audio sound, double lufs)
    {
        const double MaxPeak = .5;
        const double SilentPeak = 1e-5;
        float peak = sound.Samples.Max(Math.Abs);
        if (peak < SilentPeak) return sound;
        return Scale(sound, Math.Min(Gain(lufs - Measure(sound)), MaxPeak / peak));
    }

    /// <summary>Converts decibels to a linear gain.</summary>
    public static double Gain(double decibels) => Math.Pow(10, decibels / 20);

    /// <summary>Returns the gain of an exponentially decaying sound after the given number of samples.</summary>
    /// <param name="decaySeconds">Time to decay by 60 dB, in seconds.</param>
    public static double GainAfter(double sampleCount, double decaySeconds) =>
        Math.Pow(DecayedGain, sampleCount / (decaySeconds * Audio.SampleRate));

    /// <summary>Applies a linear gain to a sound.</summary>
    public static Audio Scale(Audio sound, double gain) => sound.Map(sample => (float)(sample * gain));
}
