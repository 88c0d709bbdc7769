namespace Mobbi.SpaceShuttle;

/// <summary>Moves a prop while the player is not holding it. The prop floats in zero gravity, and has a speed limit otherwise.</summary>
sealed class PropMotion(PhysicsBody body, GravityPropData throwData)
{
    /// <summary>Rate at which a floating prop approaches its target velocity, per second.</summary>
    const float Responsiveness = 1.6f;

    /// <summary>Maximum horizontal speed, in units per second.</summary>
    const float MaxSideSpeed = 7;

    /// <summary>Maximum height that a prop can rise after a throw or hop, in units. Limits its upward speed.</summary>
    const float MaxRiseHeight = 3.2f;

    /// <summary>Minimum height of a floating prop, in units. High enough for the player to reach it.</summary>
    const float MinHeight = 1;

    /// <summary>Maximum height of a floating prop, in units. Low enough to stay below the buttons.</summary>
    const float MaxHeight = 4.1f;

    public FloatingHeight Height { get; } = new(MinHeight, MaxHeight, maxDifference: 1.5f);

    /// <summary>Picks a random height for the prop to float at.</summary>
    public void ChooseFloatHeight() => Height.Target = GameRandom.Range(MinHeight + 1, MaxHeight - .6f);

    /// <summary>
    /// Accelerates the weightless prop towards its target velocity and height. A throw also changes the target height. Must be called every
    /// physics step.
    /// </summary>
    public void Float()
    {
        var targetVelocity = Height.Steer(throwData.TargetVelocity, body.Transform.Position.Y, Time.PhysicsStep);
        body.Velocity += (targetVelocity - body.Velocity) * (Responsiveness * Time.PhysicsStep);
    }

    /// <summary>Clamps the prop's velocity, so that overlapping props cannot push each other out of the scene.</summary>
    public void LimitSpeed()
    {
        var velocity = body.Velocity;
        float maxRiseSpeed = MathF.Sqrt(2 * MaxRiseHeight * MathF.Abs(Toybox.Physics.Gravity.Y));
        bool isTooFast = MathF.Abs(velocity.X) > MaxSideSpeed || velocity.Y > maxRiseSpeed;
        if (!isTooFast) return;
        body.Velocity = velocity with
        {
            X = Math.Clamp(velocity.X, -MaxSideSpeed, MaxSideSpeed),
            Y = MathF.Min(velocity.Y, maxRiseSpeed),
        };
    }
}
