namespace Toybox;

/// <summary>
/// Range for random values, such as particle speeds. Converts implicitly from a single value or a tuple (minimum, maximum).
/// </summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public static implicit operator FloatRange(float value) => new(value, value);

    public static implicit operator FloatRange((float Min, float Max) range) => new(range.Min, range.Max);

    /// <summary>Interpolates linearly between the minimum (0) and the maximum (1).</summary>
    public float Lerp(float progress) => Min + (Max - Min) * progress;
}
