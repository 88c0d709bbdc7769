namespace Toybox.Synth;

/// <summary>A string that is plucked: a short wave runs up and down it and loses its edge (Karplus and Strong).</summary>
/// <param name="DecaySeconds">Seconds until a string at 220 Hz has faded by 60 dB.</param>
/// <param name="Brightness">0 nylon and thumb, 1 steel and nail.</param>
/// <param name="PluckPosition">Where along the string it is plucked: 0.5 is the middle and sounds hollow.</param>
public sealed record PluckedString(double DecaySeconds, double Brightness, double PluckPosition)
{
    public static readonly PluckedString Guitar = new(2.4, .4, .2);
    public static readonly PluckedString Harp = new(2.6, .3, .4);
    public static readonly PluckedString Bass = new(1.8, .16, .3);

    public Audio Pluck(double pitch, double seconds)
    {
        double period = Audio.Rate / pitch;
        // The loss filter below delays by a part of a sample, which is taken off the string.
        float blur = (float)(.5 - .42 * Brightness);
        double delay = period - blur;
        int whole = (int)(delay - .3);
        // An all-pass filter supplies the part of a sample that a whole delay cannot.
        float part = (float)(delay - whole);
        float tune = (1 - part) / (1 + part);
        float keep = (float)Math.Pow(.001, period / (DecaySeconds * Math.Pow(220 / pitch, .6) * Audio.Rate));

        var wire = Excite(whole, (uint)(pitch * 8));
        var output = new float[Audio.Length(seconds)];
        float last = 0;
        float tuned = 0;
        float before = 0;
        for (int i = 0, at = 0; i < output.Length; i++)
        {
            float now = wire[at];
            float lossy = keep * ((1 - blur) * now + blur * last);
            last = now;
            tuned = tune * (lossy - tuned) + before;
            before = lossy;
            wire[at] = tuned;
            output[i] = now;
            if (++at == whole) at = 0;
        }
        return new Audio(output).LowPass(4500) * Curve.Swell(.001, Math.Min(.08, seconds / 3));
    }

    float[] Excite(int length, uint seed)
    {
        var random = new SeededRandom(seed);
        var burst = new float[length];
        float soft = 0;
        float take = (float)(.12 + .5 * Brightness);
        for (int lap = 0; lap < 2; lap++)
        {
            for (int i = 0; i < length; i++)
            {
                // Half a shaped pulse, half noise: each pluck has a tone from the first moment.
                float pulse = i < length * PluckPosition
                    ? (float)(i / (length * PluckPosition)) : (float)((length - i) / (length * (1 - PluckPosition)));
                soft += take * ((random.Next() - .5f) * .7f + pulse - .5f - soft);
                burst[i] = soft;
            }
        }
        var shifted = new float[length];
        int comb = Math.Max(1, (int)(length * PluckPosition));
        for (int i = 0; i < length; i++) shifted[i] = burst[i] - .6f * burst[(i + comb) % length];
        float mean = shifted.Average();
        float top = shifted.Max(x => Math.Abs(x - mean));
        for (int i = 0; i < length; i++) shifted[i] = (shifted[i] - mean) / top;
        return shifted;
    }
}
