namespace Mobbi;

/// <summary>Sets the minimum and maximum of a range field in editor tools.</summary>
public class MinMaxRangeAttribute : MobbiDrawableAttribute
{
    public readonly float MinValue;
    public readonly float MaxValue;

    /// <summary>Sets the minimum and maximum of a range field in editor tools.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The minimum is not less than the maximum.</exception>
    public MinMaxRangeAttribute(float minValue, float maxValue)
    {
        if (!(minValue < maxValue))
            throw new ArgumentOutOfRangeException(nameof(minValue), "[MinMaxRange] MaxValue cannot be less than or equal to MinValue");
        MinValue = minValue;
        MaxValue = maxValue;
    }
}
