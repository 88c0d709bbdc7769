namespace Toybox.Synth;

/// <summary>Minimum of the most recent values of a series.</summary>
/// <param name="length">Number of values that are taken into account.</param>
/// <param name="initialValue">Maximum of all values, from which the minimum starts.</param>
sealed class SlidingMinimum(int length, float initialValue)
{
    readonly float[] values = [.. Enumerable.Repeat(initialValue, length)];
    int index;
    int valuesUntilUpdate;

    public float Value { get; private set; } = initialValue;

    /// <summary>Adds a value, which replaces the oldest one.</summary>
    public void Add(float value)
    {
        values[index] = value;
        index = (index + 1) % length;
        if (value <= Value)
        {
            Value = value;
            valuesUntilUpdate = length;
            return;
        }
        valuesUntilUpdate--;
        if (valuesUntilUpdate != 0) return;
        // The minimum has been replaced.
        Value = values.Min();
        valuesUntilUpdate = 1;
    }
}
