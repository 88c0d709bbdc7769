namespace Toybox.Synth;

/// <summary>Turns recorded or synthetic sounds into seamless loops.</summary>
public static class AudioLoop
{
    /// <summary>
    /// Makes a seamless loop by cross-fading the end of the sound into its beginning. The fade curve adapts to their similarity, so that
    /// both tones and noise keep a constant volume.
    /// </summary>
    /// <param name="fadeSeconds">Duration of the cross-fade, in seconds.</param>
    public static Audio MakeLoop(this Audio sound, double fadeSeconds = .25)
    {
        float[] samples = sound.Samples;
        int fadeLength = Math.Min(Audio.ToSampleCount(fadeSeconds), samples.Length / 2);
        int length = samples.Length - fadeLength;
        double correlation = Math.Clamp(GetCorrelation(samples, fadeLength), 0, 1);
        var loop = samples[..length];
        for (int i = 0; i < fadeLength; i++)
        {
            double fadeIn = (double)i / fadeLength;
            double fadeOut = 1 - fadeIn;
            double gain = 1 / Math.Sqrt(fadeIn * fadeIn + fadeOut * fadeOut + 2 * correlation * fadeIn * fadeOut);
            loop[i] = (float)(gain * (fadeIn * samples[i] + fadeOut * samples[length + i]));
        }
        return new Audio(loop) { Loops = true };
    }

    /// <summary>Returns the correlation between the start and the end of a sound: 1 if they are identical, about 0 for noise.</summary>
    static double GetCorrelation(float[] samples, int length)
    {
        double product = 0;
        const double MinPower = 1e-9;
        double startPower = MinPower;
        double endPower = MinPower;
        for (int i = 0; i < length; i++)
        {
            float start = samples[i];
            float end = samples[samples.Length - length + i];
            product += start * end;
            startPower += start * start;
            endPower += end * end;
        }
        return product / Math.Sqrt(startPower * endPower);
    }
}
