namespace Mobbi;

/// <summary>Limits the acceleration of a physics body, so that collisions cannot fling it off-screen.</summary>
/// <param name="maxIncrease">Maximum increase in speed per physics step, in units per second.</param>
sealed class SpeedLimiter(float maxIncrease)
{
    float previousSpeed;

    /// <summary>Sets the reference speed for the next physics step, in units per second.</summary>
    public void Reset(float speed) => previousSpeed = speed;

    /// <summary>
    /// Slows down a body that has accelerated too much since the last physics step. Must be called once per physics step.
    /// </summary>
    public void Apply(PhysicsBody body)
    {
        float speed = body.Velocity.Length();
        float maxSpeed = previousSpeed + maxIncrease;
        if (speed > maxSpeed) body.Velocity *= maxSpeed / speed;
        previousSpeed = MathF.Min(speed, maxSpeed);
    }
}
