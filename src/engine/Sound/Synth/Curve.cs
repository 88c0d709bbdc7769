namespace Toybox.Synth;

/// <summary>
/// Automation curve for a sound parameter that changes over time, such as the pitch, the volume or a filter's cutoff frequency.
/// </summary>
public sealed class Curve(Func<int, float[]> createSamples)
{
    /// <summary>Evaluates the curve at each sample of a sound with the given length.</summary>
    public float[] ToSamples(int length) => createSamples(length);

    /// <summary>Creates a constant curve.</summary>
    public static implicit operator Curve(double value) => new(length =>
    {
        var values = new float[length];
        Array.Fill(values, (float)value);
        return values;
    });

    /// <summary>Creates a constant curve. Only needed where a plain number is not converted implicitly.</summary>
    public static Curve Constant(double value) => value;

    /// <summary>Creates a piecewise linear curve, which is constant before the first and after the last point.</summary>
    /// <param name="points">Control points: times in seconds, and values.</param>
    public static Curve Linear(params (double Time, double Value)[] points) => Interpolate(points, isExponential: false);

    /// <summary>Creates a curve with exponential interpolation between points, for example for an even pitch glide.</summary>
    /// <param name="points">Control points: times in seconds, and values above 0.</param>
    public static Curve Exponential(params (double Time, double Value)[] points) => Interpolate(points, isExponential: true);

    /// <summary>Creates a pitch glide between two frequencies, over the whole length of the sound.</summary>
    public static Curve Glide(double from, double to) =>
        new(length => Exponential((0, from), ((double)length / Audio.SampleRate, to)).ToSamples(length));

    /// <summary>Creates a percussive volume envelope: a sharp attack followed by an exponential decay.</summary>
    /// <param name="decaySeconds">Time to decay by 60 dB, in seconds.</param>
    /// <param name="attackSeconds">Attack time, in seconds.</param>
    public static Curve Decay(double decaySeconds, double attackSeconds = .002) => new(length =>
    {
        var values = new float[length];
        double level = 1;
        double decayPerSample = Loudness.GainAfter(sampleCount: 1, decaySeconds);
        int attackLength = Math.Max(1, (int)(attackSeconds * Audio.SampleRate));
        for (int i = 0; i < attackLength && i < length; i++) values[i] = (float)Smooth((double)i / attackLength);
        for (int i = attackLength; i < length; i++)
        {
            level *= decayPerSample;
            values[i] = (float)level;
        }
        return values;
    });

    /// <summary>Creates a volume envelope with a fade-in, a sustained level and a fade-out, as for a blown or sung tone.</summary>
    /// <param name="fadeInSeconds">Duration of the fade-in, in seconds.</param>
    /// <param name="fadeOutSeconds">Duration of the fade-out, in seconds.</param>
    public static Curve FadeInOut(double fadeInSeconds, double fadeOutSeconds) => new(length =>
    {
        var values = new float[length];
        double fadeInLength = Math.Max(1, fadeInSeconds * Audio.SampleRate);
        double fadeOutLength = Math.Max(1, fadeOutSeconds * Audio.SampleRate);
        for (int i = 0; i < length; i++)
        {
            double fadeInLevel = Smooth(Math.Min(1, i / fadeInLength));
            double fadeOutLevel = Smooth(Math.Min(1, (length - 1 - i) / fadeOutLength));
            values[i] = (float)(fadeInLevel * fadeOutLevel);
        }
        return values;
    });

    /// <summary>Adds a periodic oscillation to the curve, for vibrato or tremolo.</summary>
    /// <param name="rate">Oscillation frequency, in hertz.</param>
    /// <param name="depth">Relative amplitude, for example 0.05 for ±5 %.</param>
    /// <param name="phase">Initial phase, from 0 to 1.</param>
    public Curve WithVibrato(double rate, double depth, double phase = 0) => new(length =>
    {
        var values = ToSamples(length);
        for (int i = 0; i < length; i++)
            values[i] *= (float)(1 + depth * Math.Sin(Math.Tau * (phase + rate * i / Audio.SampleRate)));
        return values;
    });

    /// <summary>Multiplies two curves.</summary>
    public static Curve operator *(Curve a, Curve b) => new(length =>
    {
        float[] values = a.ToSamples(length);
        float[] others = b.ToSamples(length);
        for (int i = 0; i < length; i++) values[i] *= others[i];
        return values;
    });

    static double Smooth(double t) => t * t * (3 - 2 * t);

    static Curve Interpolate((double Time, double Value)[] points, bool isExponential) => new(length =>
    {
        var values = new float[length];
        int start = 0;
        double startValue = points[0].Value;
        foreach (var (time, value) in points)
        {
            int end = Math.Clamp((int)(time * Audio.SampleRate), start, length);
            FillSegment(values.AsSpan(start..end), startValue, value, isExponential);
            start = end;
            startValue = value;
        }
        values.AsSpan(start).Fill((float)startValue);
        return values;
    });

    static void FillSegment(Span<float> segment, double from, double to, bool isExponential)
    {
        double sampleCount = Math.Max(1, segment.Length);
        double step = isExponential ? Math.Pow(to / from, 1 / sampleCount) : (to - from) / sampleCount;
        double current = from;
        for (int i = 0; i < segment.Length; i++)
        {
            segment[i] = (float)current;
            current = isExponential ? current * step : current + step;
        }
    }
}
