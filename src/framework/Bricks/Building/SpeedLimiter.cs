namespace Mobbi;

/// <summary>
/// Limits how much faster a physics body can become within one physics step, so that a collision does not throw it out of view.
/// </summary>
/// <param name="maxIncrease">Maximum increase in speed per physics step, in units per second.</param>
sealed class SpeedLimiter(float maxIncrease)
{
    float previousSpeed;

    /// <summary>Sets the speed from which the next physics step starts, in units per second.</summary>
    public void Reset(float speed) => previousSpeed = speed;

    /// <summary>Slows the body down if it has become too fast. Must be called once per physics step.</summary>
    public void Apply(PhysicsBody body)
    {
        float speed = body.Velocity.Length();
        float maxSpeed = previousSpeed + maxIncrease;
        if (speed > maxSpeed) body.Velocity *= maxSpeed / speed;
        previousSpeed = MathF.Min(speed, maxSpeed);
    }
}
