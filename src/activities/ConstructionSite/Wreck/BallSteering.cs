namespace Mobbi.ConstructionSite;

/// <summary>Steering that bends the path of a swinging ball towards a target in front of it, without increasing its speed.</summary>
static class BallSteering
{
    /// <summary>Distance from the target within which the ball is steered, in units.</summary>
    const float MaxDistance = 4;

    /// <summary>
    /// Minimum horizontal speed at which the ball is steered, in units per second. A ball that only bounces on the spot is not steered.
    /// </summary>
    const float MinSpeed = 4;

    /// <summary>Maximum acceleration with which the ball is steered, in units per second squared.</summary>
    const float MaxAcceleration = 150;

    /// <summary>Returns the acceleration with which the ball hits the target, or null if the ball is not steered.</summary>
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
