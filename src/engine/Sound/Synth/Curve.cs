namespace Toybox.Synth;

/// <summary>Value that changes in the course of a sound, such as its pitch, its volume or the cutoff of a filter.</summary>
public sealed class Curve(Func<int, float[]> trace)
{
    /// <summary>Returns the value at each sample of a sound.</summary>
    public float[] ToSamples(int length) => trace(length);

    /// <summary>Creates a constant curve.</summary>
    public static implicit operator Curve(double value) => new(length =>
    {
        var values = new float[length];
        Array.Fill(values, (float)value);
        return values;
    });

    /// <summary>
    /// Creates a curve of straight lines between points. Before the first and after the last point, the value is constant.
    /// </summary>
    /// <param name="points">Times in seconds, and values.</param>
    public static Curve Line(params (double Time, double Value)[] points) => Interpolate(points, isExponential: false);

    /// <summary>Creates a curve that changes by the same ratio in equal times, which sounds like an even slide in pitch.</summary>
    /// <param name="points">Times in seconds, and values above 0.</param>
    public static Curve Glide(params (double Time, double Value)[] points) => Interpolate(points, isExponential: true);

    /// <summary>Creates the volume curve of a struck object: a sudden start, and an exponential decay.</summary>
    /// <param name="decay">Time in which the volume decreases by 60 dB, in seconds.</param>
    /// <param name="attack">Time until the full volume, in seconds.</param>
    public static Curve Strike(double decay, double attack = .002) => new(length =>
    {
        var values = new float[length];
        double level = 1;
        double decayPerSample = Math.Pow(.001, 1 / (decay * Audio.Rate));
        int attackLength = Math.Max(1, (int)(attack * Audio.Rate));
        for (int i = 0; i < length; i++)
        {
            if (i < attackLength)
            {
                values[i] = (float)Smooth((double)i / attackLength);
                continue;
            }
            level *= decayPerSample;
            values[i] = (float)level;
        }
        return values;
    });

    /// <summary>Creates the volume curve of a blown or sung tone: a smooth rise, a constant part, and a smooth fall.</summary>
    /// <param name="fadeIn">Duration of the rise, in seconds.</param>
    /// <param name="fadeOut">Duration of the fall, in seconds.</param>
    public static Curve Swell(double fadeIn, double fadeOut) => new(length =>
    {
        var values = new float[length];
        double fadeInLength = Math.Max(1, fadeIn * Audio.Rate);
        double fadeOutLength = Math.Max(1, fadeOut * Audio.Rate);
        for (int i = 0; i < length; i++)
            values[i] = (float)(Smooth(Math.Min(1, i / fadeInLength)) * Smooth(Math.Min(1, (length - 1 - i) / fadeOutLength)));
        return values;
    });

    /// <summary>Adds vibrato or tremolo to the curve.</summary>
    /// <param name="rate">Oscillations per second.</param>
    /// <param name="depth">Relative change: 0.05 is five per cent up and down.</param>
    /// <param name="phase">Phase at the start, from 0 to 1.</param>
    public Curve Wobble(double rate, double depth, double phase = 0) => new(length =>
    {
        var values = ToSamples(length);
        for (int i = 0; i < length; i++)
            values[i] *= (float)(1 + depth * Math.Sin(Math.Tau * (phase + rate * i / Audio.Rate)));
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
        int index = 0;
        for (int p = 0; p < points.Length && index < length; p++)
        {
            var (time, value) = points[p];
            int end = Math.Clamp((int)(time * Audio.Rate), index, length);
            double current = p == 0 ? value : points[p - 1].Value;
            double count = Math.Max(1, end - index);
            double step = isExponential ? Math.Pow(value / current, 1 / count) : (value - current) / count;
            for (; index < end; index++)
            {
                values[index] = (float)current;
                current = isExponential ? current * step : current + step;
            }
        }
        Array.Fill(values, (float)points[^1].Value, index, length - index);
        return values;
    });
}
