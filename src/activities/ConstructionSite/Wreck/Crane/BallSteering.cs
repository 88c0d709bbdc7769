namespace Mobbi.ConstructionSite;

/// <summary>Steers the swinging wrecking ball towards a target in front of it.</summary>
static class BallSteering
{
    /// <summary>Maximum distance to the target at which the ball is steered, in units.</summary>
    const float MaxDistance = 4;

    /// <summary>
    /// Minimum horizontal speed at which the ball is steered, in units per second. Excludes a ball that only bounces up and down.
    /// </summary>
    const float MinSpeed = 4;

    /// <summary>Maximum steering acceleration, in units per second squared.</summary>
    const float MaxAcceleration = 150;

    /// <summary>
    /// Returns the acceleration that makes the ball hit its target, or null if the ball is too slow, too far away or already past the
    /// target.
    /// </summary>
    /// <param name="targetOffset">Vector from the ball to its target.</param>
    public static Vector3? GetAcceleration(Vector3 targetOffset, Vector3 velocity)
    {
        float secondsToTarget = Vector3.Dot(targetOffset, velocity) / velocity.LengthSquared();
        bool isTooSlow = velocity.With(y: 0).Length() < MinSpeed;
        if (isTooSlow || secondsToTarget < .01f || targetOffset.Length() > MaxDistance) return null;
        var deviation = targetOffset - velocity * secondsToTarget;
        return Vector3.Zero.MoveToward(2 * deviation / (secondsToTarget * secondsToTarget), MaxAcceleration);
    }
}
