namespace Toybox;

/// <summary>
/// Range from which a random number is drawn for each particle. Converts implicitly from a number, which then always applies, and from a
/// pair.
/// </summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public static implicit operator FloatRange(float value) => new(value, value);

    public static implicit operator FloatRange((float Min, float Max) range) => new(range.Min, range.Max);

    /// <summary>Returns the number at a fraction of the range, from 0 (minimum) to 1 (maximum).</summary>
    public float Lerp(float progress) => Min + (Max - Min) * progress;
}
