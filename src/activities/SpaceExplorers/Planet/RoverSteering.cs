namespace Mobbi.SpaceExplorers;

/// <summary>Speed control for the rover when it drives to a position on its own and slows down on arrival.</summary>
sealed class RoverSteering
{
    const float MaxSpeed = 3;
    const float MaxSpeedOffscreen = 8;
    const float Acceleration = 6;
    const float AccelerationOffscreen = 20;

    /// <summary>
    /// Minimum remaining distance for a stopped rover to start driving, in units. Keeps it from reacting to every step of the astronaut.
    /// </summary>
    const float MinStartDistance = .8f;

    bool isSteering;

    /// <summary>Returns the rover's velocity for the next frame, in units per second.</summary>
    /// <param name="offset">Signed distance to the target position, in units.</param>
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
