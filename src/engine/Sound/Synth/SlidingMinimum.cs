namespace Toybox.Synth;

/// <summary>Sliding window minimum: the lowest of the most recent values.</summary>
/// <param name="length">Window size: the number of values to consider.</param>
/// <param name="initialValue">Upper bound of all values, with which the window is filled at first.</param>
sealed class SlidingMinimum(int length, float initialValue)
{
    readonly float[] values = [.. Enumerable.Repeat(initialValue, length)];
    int index;
    int valuesUntilUpdate;

    public float Value { get; private set; } = initialValue;

    /// <summary>Adds a value to the window, replacing the oldest one.</summary>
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
