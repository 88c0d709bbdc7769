namespace Toybox;

/// <summary>
/// Range of random values, such as the speeds of particles. Converts implicitly from a single value, or from a pair of limits.
/// </summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public static implicit operator FloatRange(float value) => new(value, value);

    public static implicit operator FloatRange((float Min, float Max) range) => new(range.Min, range.Max);

    /// <summary>Interpolates between the minimum (0) and the maximum (1).</summary>
    public float Lerp(float progress) => Min + (Max - Min) * progress;
}
