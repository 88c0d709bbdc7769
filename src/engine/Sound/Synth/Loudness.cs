namespace Toybox.Synth;

/// <summary>
/// How loud a sound is to the ear, after the broadcasters' rule (ITU-R BS.1770), but through the speaker of a tablet,
/// which gives next to nothing below 250 Hz. A motor that only rumbles is silent there, and is measured so.
/// </summary>
public static class Loudness
{
    /// <summary>Short sounds are judged by their loudest fifth of a second.</summary>
    const double Window = .2;

    /// <summary>In LUFS: -20 is lively, -30 is quiet. Lowest is where the speaker begins to be heard.</summary>
    public static double Of(Audio sound, double lowest = 250)
    {
        // The ear's weight: the range around 3 kHz counts a little more.
        var heard = (sound + sound.HighPass(1700) * .58).HighPass(lowest).Samples;
        int window = Audio.Length(Window);
        double sum = 0, most = 1e-12;
        for (int i = 0; i < heard.Length; i++)
        {
            sum += heard[i] * heard[i];
            if (i >= window) sum -= heard[i - window] * heard[i - window];
            most = Math.Max(most, sum);
        }
        return -.691 + 10 * Math.Log10(most / window);
    }

    /// <summary>The sound at the wanted loudness, with its peak at half of full scale at most.</summary>
    public static Audio Normalize(Audio sound, double wanted)
    {
        float peak = sound.Samples.Max(Math.Abs);
        if (peak < 1e-5) return sound;
        return Scale(sound, Math.Min(Gain(wanted - Of(sound)), .5 / peak));
    }

    public static double Gain(double decibels) => Math.Pow(10, decibels / 20);

    public static Audio Scale(Audio sound, double gain) => sound.Map(x => (float)(x * gain));
}
