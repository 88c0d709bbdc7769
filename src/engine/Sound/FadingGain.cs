namespace Toybox;

/// <summary>Gain that gradually approaches a target, so that the change is not noticeable.</summary>
/// <param name="initial">Initial value.</param>
/// <param name="range">Difference between the lowest and the highest target.</param>
struct FadingGain(float initial, float range)
{
    /// <summary>Current gain. 1 is the normal volume.</summary>
    public float Value { get; private set; } = initial;

    /// <summary>
    /// Moves the gain towards a target, by the step of one frame. A change over the whole range takes the given number of seconds.
    /// </summary>
    public void MoveTowards(float target, float seconds)
    {
        float step = range * Time.FrameSeconds / seconds;
        Value = Value > target ? MathF.Max(target, Value - step) : MathF.Min(target, Value + step);
    }
}
