namespace Toybox;

/// <summary>
/// Animation curve: a value over time, interpolated between keyframes. It is constant before the first and after the last keyframe.
/// </summary>
public sealed class KeyframeCurve : ISharedOnCopy
{
    readonly Keyframe[] keys;

    /// <summary>Creates a curve from keyframes with explicit slopes.</summary>
    public KeyframeCurve(params ReadOnlySpan<Keyframe> keys)
    {
        this.keys = keys.ToArray();
        Array.Sort(this.keys, static (a, b) => a.Time.CompareTo(b.Time));
    }

    /// <summary>Creates a smooth curve through the given points, with automatic slopes.</summary>
    public KeyframeCurve(params ReadOnlySpan<(float Time, float Value)> points) : this(CreateKeys(points, isLinear: false)) { }

    public IReadOnlyList<Keyframe> Keys => keys;

    /// <summary>Creates a piecewise linear curve through the given points.</summary>
    public static KeyframeCurve Linear(params ReadOnlySpan<(float Time, float Value)> points) => new(CreateKeys(points, isLinear: true));

    /// <summary>Creates a curve that eases in and out between two values.</summary>
    public static KeyframeCurve EaseInOut(float from = 0, float to = 1, float seconds = 1) =>
        new(new Keyframe(0, from), new Keyframe(seconds, to));

    public float Evaluate(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        for (int i = 1; i < keys.Length; i++)
        {
            bool isPassed = time >= keys[i].Time;
            if (!isPassed) return Interpolate(keys[i - 1], keys[i], time);
        }
        return keys[^1].Value;
    }

    /// <summary>Interpolates between two keyframes with a cubic Hermite spline.</summary>
    static float Interpolate(in Keyframe start, in Keyframe end, float time)
    {
        float length = end.Time - start.Time;
        float t = (time - start.Time) / length;
        float remaining = 1 - t;
        float startPart = remaining * remaining * ((1 + 2 * t) * start.Value + t * length * start.SlopeOut);
        float endPart = t * t * ((3 - 2 * t) * end.Value - remaining * length * end.SlopeIn);
        return startPart + endPart;
    }

    // For a linear curve, the slopes follow the straight lines between the points. Otherwise, each point has a single slope.
    static Keyframe[] CreateKeys(ReadOnlySpan<(float Time, float Value)> points, bool isLinear)
    {
        var sorted = points.ToArray();
        Array.Sort(sorted, static (a, b) => a.Time.CompareTo(b.Time));
        var keys = new Keyframe[sorted.Length];
        for (int i = 0; i < keys.Length; i++)
        {
            int previous = Math.Max(i - 1, 0);
            int next = Math.Min(i + 1, keys.Length - 1);
            float slopeIn = isLinear ? Slope(previous, i) : Slope(previous, next);
            float slopeOut = isLinear ? Slope(i, next) : slopeIn;
            keys[i] = new(sorted[i].Time, sorted[i].Value, slopeIn, slopeOut);
        }
        return keys;

        float Slope(int a, int b) =>
            sorted[b].Time > sorted[a].Time ? (sorted[b].Value - sorted[a].Value) / (sorted[b].Time - sorted[a].Time) : 0;
    }
}
