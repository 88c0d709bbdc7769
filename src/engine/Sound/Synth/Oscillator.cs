namespace Toybox.Synth;

/// <summary>Oscillators. All of them start at zero, so that nothing clicks.</summary>
public static class Oscillator
{
    public static Audio Sine(double seconds, Curve pitch) => Generate(seconds, pitch, (phase, _) => MathF.Sin(MathF.Tau * phase));

    /// <summary>A sine with a little body: the voice of most toys here. Body 0 is a whistle, 1 a recorder.</summary>
    public static Audio WarmSine(double seconds, Curve pitch, double body = .4)
    {
        float second = (float)(.35 * body);
        float third = (float)(.18 * body);
        return Generate(seconds, pitch, (phase, _) =>
        {
            float angle = MathF.Tau * phase;
            return MathF.Sin(angle) + second * MathF.Sin(2 * angle) + third * MathF.Sin(3 * angle);
        });
    }

    /// <summary>A saw without the harmonics that would fold back. Always put a <see cref="Audio.LowPass"/> behind it.</summary>
    public static Audio Saw(double seconds, Curve pitch) => Generate(seconds, pitch, (phase, step) =>
    {
        float shifted = phase + .5f;
        shifted -= MathF.Floor(shifted);
        return 2 * shifted - 1 - PolyBlep(shifted, step);
    });

    /// <summary>A square with soft corners, hollow like a small horn.</summary>
    public static Audio Square(double seconds, Curve pitch) => Generate(seconds, pitch, (phase, step) =>
    {
        float half = phase + .5f;
        half -= MathF.Floor(half);
        return (phase < .5f ? 1 : -1) + PolyBlep(phase, step) - PolyBlep(half, step);
    });

    /// <summary>The nearest pitch with whole cycles in a loop of so many seconds, so that it joins up in phase.</summary>
    public static double LoopPitch(double pitch, double seconds) => Math.Max(1, Math.Round(pitch * seconds)) / seconds;

    static Audio Generate(double seconds, Curve pitch, Func<float, float, float> shape)
    {
        var wave = pitch.ToSamples(Audio.Length(seconds));
        double phase = 0;
        for (int i = 0; i < wave.Length; i++)
        {
            float step = wave[i] / Audio.Rate;
            wave[i] = shape((float)phase, step);
            phase += step;
            phase -= Math.Floor(phase);
        }
        return new(wave);
    }

    /// <summary>Rounds the jump of a wave over two samples (a polynomial band-limited step).</summary>
    static float PolyBlep(float phase, float step)
    {
        if (phase < step)
        {
            float t = phase / step;
            return t + t - t * t - 1;
        }
        if (phase > 1 - step)
        {
            float t = (phase - 1) / step;
            return t * t + t + t + 1;
        }
        return 0;
    }
}
