namespace Toybox;

/// <summary>Gain that moves gradually towards a target, so that volume changes are not noticeable.</summary>
/// <param name="initial">Initial gain.</param>
/// <param name="range">Difference between the lowest and the highest target.</param>
struct FadingGain(float initial, float range)
{
    /// <summary>Current gain, where 1 is the normal volume.</summary>
    public float Value { get; private set; } = initial;

    /// <summary>Moves the gain towards a target by one frame's step.</summary>
    /// <param name="seconds">Time for a change over the whole range, in seconds.</param>
    public void MoveTowards(float target, float seconds)
    {
        float step = range * Time.FrameSeconds / seconds;
        Value = Value > target ? MathF.Max(target, Value - step) : MathF.Min(target, Value + step);
    }
}
