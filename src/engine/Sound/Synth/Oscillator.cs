namespace Toybox.Synth;

/// <summary>Generators for basic waveforms. All waveforms start at zero, to avoid clicks. Pitches are in hertz.</summary>
public static class Oscillator
{
    public static Audio Sine(double seconds, Curve pitch) => Generate(seconds, pitch, (phase, _) => MathF.Sin(MathF.Tau * phase));

    /// <summary>Returns a sine wave with two soft overtones.</summary>
    /// <param name="overtones">Volume of the overtones: 0 sounds like a whistle, 1 like a recorder.</param>
    public static Audio WarmSine(double seconds, Curve pitch, double overtones = .4)
    {
        const double SecondHarmonic = .35;
        const double ThirdHarmonic = .18;
        float second = (float)(SecondHarmonic * overtones);
        float third = (float)(ThirdHarmonic * overtones);
        return Generate(seconds, pitch, (phase, _) =>
        {
            float angle = MathF.Tau * phase;
            return MathF.Sin(angle) + second * MathF.Sin(2 * angle) + third * MathF.Sin(3 * angle);
        });
    }

    /// <summary>Returns a band-limited sawtooth wave. It sounds harsh, so apply a <see cref="AudioEffects.LowPass"/> filter.</summary>
    public static Audio Saw(double seconds, Curve pitch) => Generate(seconds, pitch, (phase, step) =>
    {
        float oppositePhase = Wrap(phase + .5f);
        return 2 * oppositePhase - 1 - PolyBlep(oppositePhase, step);
    });

    /// <summary>Returns a band-limited square wave. It sounds hollow, like a small horn.</summary>
    public static Audio Square(double seconds, Curve pitch) => Generate(seconds, pitch, (phase, step) =>
    {
        float oppositePhase = Wrap(phase + .5f);
        return (phase < .5f ? 1 : -1) + PolyBlep(phase, step) - PolyBlep(oppositePhase, step);
    });

    /// <summary>Rounds a pitch so that a loop of the given length has a whole number of cycles, and is seamless.</summary>
    public static double RoundToWholeCycles(double pitch, double seconds) => Math.Max(1, Math.Round(pitch * seconds)) / seconds;

    static float Wrap(float phase) => phase - MathF.Floor(phase);

    static Audio Generate(double seconds, Curve pitch, Func<float, float, float> shape)
    {
        var wave = pitch.ToSamples(Audio.ToSampleCount(seconds));
        double phase = 0;
        for (int i = 0; i < wave.Length; i++)
        {
            float step = wave[i] / Audio.SampleRate;
            wave[i] = shape((float)phase, step);
            phase += step;
            phase -= Math.Floor(phase);
        }
        return new(wave);
    }

    /// <summary>
    /// Polynomial band-limited step (PolyBLEP): returns the correction that smooths a jump in a waveform over two samples, to avoid
    /// aliasing.
    /// </summary>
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
