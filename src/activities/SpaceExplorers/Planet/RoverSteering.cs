namespace Mobbi.SpaceExplorers;

/// <summary>Speed control of the planet rover when it drives to a position on its own. It slows down before it arrives.</summary>
sealed class RoverSteering
{
    const float MaxSpeed = 3;
    const float MaxSpeedOffscreen = 8;
    const float Acceleration = 6;
    const float AccelerationOffscreen = 20;

    /// <summary>
    /// Remaining distance below which a stopped rover does not start to drive, in units. This dead zone keeps it from following every step
    /// of the astronaut.
    /// </summary>
    const float MinStartDistance = .8f;

    bool isSteering;

    /// <summary>Returns the velocity of the rover for the next frame, in units per second.</summary>
    /// <param name="offset">Signed distance from the rover to its target position, in units.</param>
    /// <param name="stopDistance">Distance from the target position at which the rover stops, in units.</param>
    public float Steer(float velocity, float offset, float stopDistance, bool isOnScreen)
    {
        float remainingDistance = MathF.Abs(offset) - stopDistance;
        isSteering = remainingDistance > (isSteering ? 0 : MinStartDistance);
        float targetSpeed = 0;
        if (isSteering) targetSpeed = MathF.Min(isOnScreen ? MaxSpeed : MaxSpeedOffscreen, .3f + 1.5f * remainingDistance);
        float acceleration = isOnScreen ? Acceleration : AccelerationOffscreen;
        return velocity.MoveToward(MathF.Sign(offset) * targetSpeed, acceleration * Time.Delta);
    }
}
