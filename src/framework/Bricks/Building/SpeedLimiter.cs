namespace Mobbi;

/// <summary>Limits the acceleration of a physics body, so that a collision does not throw it out of view.</summary>
/// <param name="maxIncrease">Maximum increase in speed per physics step, in units per second.</param>
sealed class SpeedLimiter(float maxIncrease)
{
    float previousSpeed;

    /// <summary>Sets the speed with which the next physics step is compared, in units per second.</summary>
    public void Reset(float speed) => previousSpeed = speed;

    /// <summary>Reduces the speed of a body that has accelerated too much. Must be called once per physics step.</summary>
    public void Apply(PhysicsBody body)
    {
        float speed = body.Velocity.Length();
        float maxSpeed = previousSpeed + maxIncrease;
        if (speed > maxSpeed) body.Velocity *= maxSpeed / speed;
        previousSpeed = MathF.Min(speed, maxSpeed);
    }
}
