namespace Toybox;

/// <summary>Calculates how a <see cref="Walker"/> accelerates and turns.</summary>
static class Steering
{
    /// <summary>Returns the velocity from one position towards another at the given speed, or zero if they are the same.</summary>
    public static Vector2 GetVelocity(Vector2 from, Vector2 to, float speed)
    {
        const float MinDistance = 1e-6f;
        var offset = to - from;
        float distance = offset.Length();
        return distance < MinDistance ? default : offset / distance * speed;
    }

    /// <summary>Accelerates a velocity towards a target velocity, by at most the given change in units per second.</summary>
    public static Vector2 Accelerate(Vector2 velocity, Vector2 target, float maxChange)
    {
        var change = target - velocity;
        bool isReached = change.LengthSquared() <= maxChange * maxChange;
        return isReached ? target : velocity + Vector2.Normalize(change) * maxChange;
    }

    /// <summary>
    /// Turns an object about the vertical axis, towards a direction on the ground. The rotation is smoothed, so the object does not tremble
    /// if the direction alternates between left and right.
    /// </summary>
    /// <param name="turnSpeed">Maximum turning speed, in degrees per second.</param>
    public static void TurnTowards(Transform transform, Vector2 direction, float turnSpeed, float deltaTime)
    {
        const float SmoothTime = .1f;
        var forward = transform.Forward;
        float angle = MathF.Atan2(forward.X, forward.Z);
        float remainingRotation = MathF.IEEERemainder(MathF.Atan2(direction.X, direction.Y) - angle, MathF.Tau);
        float maxRotation = float.DegreesToRadians(turnSpeed) * deltaTime;
        float rotation = Math.Clamp(remainingRotation * (1 - MathF.Exp(-deltaTime / SmoothTime)), -maxRotation, maxRotation);
        transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle + rotation);
    }
}
