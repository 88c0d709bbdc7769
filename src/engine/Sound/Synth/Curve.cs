namespace Toybox.Synth;

/// <summary>A value that changes over the time of a sound: a pitch, a loudness, a filter's cutoff.</summary>
public sealed class Curve(Func<int, float[]> trace)
{
    /// <summary>The values for a sound of so many samples.</summary>
    public float[] ToSamples(int length) => trace(length);

    public static implicit operator Curve(double value) => new(length =>
    {
        var values = new float[length];
        Array.Fill(values, (float)value);
        return values;
    });

    /// <summary>Straight lines between points; held before the first and after the last.</summary>
    public static Curve Line(params (double At, double Value)[] points) => Interpolate(points, even: false);

    /// <summary>As <see cref="Line"/>, but with equal ratios in equal times, which the ear hears as an even slide.</summary>
    public static Curve Glide(params (double At, double Value)[] points) => Interpolate(points, even: true);

    /// <summary>Something struck: up at once, then a natural decay that has lost 60 dB after <paramref name="decay"/> seconds.</summary>
    public static Curve Strike(double decay, double attack = .002) => new(length =>
    {
        var values = new float[length];
        double level = 1;
        double fall = Math.Pow(.001, 1 / (decay * Audio.Rate));
        int rise = Math.Max(1, (int)(attack * Audio.Rate));
        for (int i = 0; i < length; i++)
            values[i] = (float)(i < rise ? Smooth((double)i / rise) : level *= fall);
        return values;
    });

    /// <summary>Something blown or sung: fades in, holds, fades out, all rounded. The hold fills what the two leave.</summary>
    public static Curve Swell(double fadeIn, double fadeOut) => new(length =>
    {
        var values = new float[length];
        double rise = Math.Max(1, fadeIn * Audio.Rate);
        double fall = Math.Max(1, fadeOut * Audio.Rate);
        for (int i = 0; i < length; i++)
            values[i] = (float)(Smooth(Math.Min(1, i / rise)) * Smooth(Math.Min(1, (length - 1 - i) / fall)));
        return values;
    });

    /// <summary>Vibrato or tremolo around the curve; depth 0.05 is five per cent up and down.</summary>
    public Curve Wobble(double rate, double depth, double phase = 0) => new(length =>
    {
        var values = ToSamples(length);
        for (int i = 0; i < length; i++)
            values[i] *= (float)(1 + depth * Math.Sin(Math.Tau * (phase + rate * i / Audio.Rate)));
        return values;
    });

    public static Curve operator *(Curve a, Curve b) => new(length =>
    {
        float[] values = a.ToSamples(length);
        float[] others = b.ToSamples(length);
        for (int i = 0; i < length; i++) values[i] *= others[i];
        return values;
    });

    static double Smooth(double t) => t * t * (3 - 2 * t);

    static Curve Interpolate((double At, double Value)[] points, bool even) => new(length =>
    {
        var values = new float[length];
        int done = 0;
        for (int p = 0; p < points.Length && done < length; p++)
        {
            var (at, value) = points[p];
            int end = Math.Clamp((int)(at * Audio.Rate), done, length);
            double last = p == 0 ? value : points[p - 1].Value;
            double count = Math.Max(1, end - done);
            double step = even ? Math.Pow(value / last, 1 / count) : (value - last) / count;
            for (double now = last; done < end; done++)
            {
                values[done] = (float)now;
                now = even ? now * step : now + step;
            }
        }
        Array.Fill(values, (float)points[^1].Value, done, length - done);
        return values;
    });
}
