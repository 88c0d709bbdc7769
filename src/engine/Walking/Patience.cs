namespace Toybox;

/// <summary>
/// Patience of a <see cref="Walker"/> with other walkers, from 1 down to -1. Decreases while the walker is stuck. An impatient walker takes
/// right of way and keeps less distance. At -1, it passes through walkers that block it.
/// </summary>
struct Patience()
{
    const float Full = 1;

    // Time in which the patience of a stuck walker drops from 1 to 0, in seconds.
    const float SecondsToImpatience = 2;

    // Time in which the patience of a stuck walker drops from 0 to -1, in seconds.
    const float SecondsToSlipThrough = 4;

    // Time in which the patience of a moving walker increases by 1, in seconds.
    const float SecondsToRecover = 4;

    public float Value { get; private set; } = Full;

    public readonly bool IsFull => Value >= Full;

    public void Reset() => Value = Full;

    /// <summary>Updates the patience. Must be called once per frame.</summary>
    /// <param name="isStuck">Whether the walker makes no progress towards its destination.</param>
    /// <param name="isBlocked">Whether another walker is in the way.</param>
    public void Update(bool isStuck, bool isBlocked, float deltaTime)
    {
        if (isStuck && Value > 0) Value = MathF.Max(Value - deltaTime / SecondsToImpatience, 0);
        else if (isStuck && isBlocked) Value = MathF.Max(Value - deltaTime / SecondsToSlipThrough, -1);
        else if (!isStuck && !isBlocked) Value = MathF.Min(Value + deltaTime / SecondsToRecover, Full);
    }
}
