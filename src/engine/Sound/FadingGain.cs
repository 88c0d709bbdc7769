namespace Toybox;

/// <summary>Volume factor that moves slowly towards a target, so that the change is not noticed.</summary>
/// <param name="initial">Initial value.</param>
/// <param name="range">Difference between the lowest and the highest target.</param>
struct FadingGain(float initial, float range)
{
    /// <summary>Current volume factor.</summary>
    public float Value { get; private set; } = initial;

    /// <summary>Moves the gain by one frame, at a speed that covers the whole range in the given time.</summary>
    public void MoveTowards(float target, float seconds)
    {
        float step = range * Time.FrameSeconds / seconds;
        Value = Value > target ? MathF.Max(target, Value - step) : MathF.Min(target, Value + step);
    }
}
