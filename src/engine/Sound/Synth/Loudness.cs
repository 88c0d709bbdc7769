namespace Toybox.Synth;

/// <summary>
/// Measures the perceived loudness of sounds according to ITU-R BS.1770. Simulates the speaker of a tablet, which reproduces hardly
/// anything below 250 Hz.
/// </summary>
public static class Loudness
{
    /// <summary>
    /// Length of the sliding window in which the loudness is measured, in seconds. The loudest window determines the result.
    /// </summary>
    const double Window = .2;

    /// <summary>Returns the perceived loudness in LUFS. -20 is loud, -30 is quiet.</summary>
    /// <param name="cutoffFrequency">Lowest frequency that the speaker reproduces, in hertz.</param>
    public static double Measure(Audio sound, double cutoffFrequency = 250)
    {
        // Frequencies around 3 kHz are perceived as slightly louder.
        var heard = (sound + sound.HighPass(1700) * .58).HighPass(cutoffFrequency).Samples;
        int window = Audio.ToSampleCount(Window);
        double power = 0;
        double maxPower = 1e-12;
        for (int i = 0; i < heard.Length; i++)
        {
            power += heard[i] * heard[i];
            if (i >= window) power -= heard[i - window] * heard[i - window];
            maxPower = Math.Max(maxPower, power);
        }
        return -.691 + 10 * Math.Log10(maxPower / window);
    }

    /// <summary>
    /// Scales a sound to the given loudness, in LUFS. The result is quieter if its peak would otherwise exceed half of full scale.
    /// </summary>
    public static Audio Normalize(Audio sound, double lufs)
    {
        const double MaxPeak = .5;
        float peak = sound.Samples.Max(Math.Abs);
        if (peak < 1e-5) return sound;
        return Scale(sound, Math.Min(Gain(lufs - Measure(sound)), MaxPeak / peak));
    }

    /// <summary>Converts decibels to a linear gain.</summary>
    public static double Gain(double decibels) => Math.Pow(10, decibels / 20);

    /// <summary>Multiplies a sound by a linear gain.</summary>
    public static Audio Scale(Audio sound, double gain) => sound.Map(sample => (float)(sample * gain));
}
