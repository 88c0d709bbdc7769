namespace Mobbi.RescueAdventure;

/// <summary>
/// Progress of the fire engine's trip to the finish. It advances faster with each tap, and slows down again without taps.
/// </summary>
sealed class TripProgress
{
    /// <summary>Trip progress per second at normal speed. The trip ends at a progress of 1.</summary>
    const float ProgressPerSecond = 1.45f / 100;

    const float MultiplierPerTap = .25f;
    const float MaxMultiplier = 3;

    /// <summary>Speed multiplier above which the trip slows down again when the player stops tapping.</summary>
    const float FastMultiplier = 2;

    /// <summary>Speed multiplier of a fast trip after it has slowed down.</summary>
    const float SlowedMultiplier = 1.75f;

    /// <summary>Trip progress at which the finish gate appears, from 0 to 1.</summary>
    const float FinishVisibleProgress = .95f;

    float multiplier;

    /// <summary>Progress of the trip, from 0 to 1.</summary>
    public float Value { get; private set; }

    public bool IsFinishVisible => Value > FinishVisibleProgress;

    public void Reset()
    {
        multiplier = 0;
        Value = 0;
    }

    public void SetOut() => multiplier = 1;

    public void SpeedUp() => multiplier = MathF.Min(multiplier + MultiplierPerTap, MaxMultiplier);

    public void SlowDown()
    {
        if (multiplier > FastMultiplier) multiplier = SlowedMultiplier;
    }

    /// <summary>Advances the trip progress. Must be called once per frame while the fire engine drives.</summary>
    public void Advance() => Value = MathF.Min(Value + ProgressPerSecond * multiplier * Time.Delta, 1);
}
