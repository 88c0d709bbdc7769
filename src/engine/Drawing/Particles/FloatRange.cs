namespace Toybox;

/// <summary>A number that is different each time: anything from one end to the other. A plain number is always the same.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public static implicit operator FloatRange(float always) => new(always, always);

    public static implicit operator FloatRange((float From, float To) ends) => new(ends.From, ends.To);

    public float Lerp(float progress) => Min + (Max - Min) * progress;
}
