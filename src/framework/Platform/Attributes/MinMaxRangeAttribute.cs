namespace Mobbi;

/// <summary>The field is a range within these bounds.</summary>
public class MinMaxRangeAttribute : MobbiDrawableAttribute
{
    public readonly float MinValue;
    public readonly float MaxValue;

    /// <exception cref="ArgumentOutOfRangeException">The range is empty.</exception>
    public MinMaxRangeAttribute(float minValue, float maxValue)
    {
        if (!(minValue < maxValue))
            throw new ArgumentOutOfRangeException(nameof(minValue), "[MinMaxRange] MaxValue cannot be less than or equal to MinValue");
        MinValue = minValue;
        MaxValue = maxValue;
    }
}
