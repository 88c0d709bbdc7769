namespace Toybox.Synth;

/// <summary>
/// Perceived loudness of sounds according to ITU-R BS.1770, but as heard through the speaker of a tablet, which reproduces hardly anything
/// below 250 Hz.
/// </summary>
public static class Loudness
{
    /// <summary>Length of the loudest part, which decides about short sounds, in seconds.</summary>
    const double Window = .2;

    /// <summary>Returns the loudness in LUFS: -20 is lively, -30 is quiet.</summary>
    /// <param name="lowest">Lowest frequency that the speaker reproduces, in hertz.</param>
    public static double Of(Audio sound, double lowest = 250)
    {
        // Frequencies around 3 kHz sound a little louder than others.
        var heard = (sound + sound.HighPass(1700) * .58).HighPass(lowest).Samples;
        int window = Audio.Length(Window);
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
    /// Returns the sound at a given loudness. It may be quieter, so that its peak does not exceed half of the full level.
    /// </summary>
    public static Audio Normalize(Audio sound, double lufs)
    {
        const double MaxPeak = .5;
        float peak = sound.Samples.Max(Math.Abs);
        if (peak < 1e-5) return sound;
        return Scale(sound, Math.Min(Gain(lufs - Of(sound)), MaxPeak / peak));
    }

    /// <summary>Converts decibels to a volume factor.</summary>
    public static double Gain(double decibels) => Math.Pow(10, decibels / 20);

    /// <summary>Returns the sound multiplied by a volume factor.</summary>
    public static Audio Scale(Audio sound, double gain) => sound.Map(sample => (float)(sample * gain));
}
