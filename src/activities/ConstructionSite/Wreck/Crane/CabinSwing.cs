namespace Mobbi.ConstructionSite;

/// <summary>
/// Keeps the crane's cabin swinging with its own momentum after the player releases it, and finally returns it to its default rotation.
/// </summary>
sealed class CabinSwing(WreckingCrane crane)
{
    /// <summary>Maximum rotation speed of the swinging cabin, in degrees per second.</summary>
    const float MaxSpeed = 270;

    /// <summary>Minimum rotation speed at which the cabin keeps swinging wherever it points, in degrees per second.</summary>
    const float FastSpeed = 40;

    /// <summary>
    /// Minimum rotation speed at which the cabin keeps swinging until it is near its default rotation, in degrees per second.
    /// </summary>
    const float SlowSpeed = 25;

    /// <summary>
    /// Coroutine that keeps the released cabin turning until it has slowed down, or until the player pulls the wrecking ball.
    /// </summary>
    /// <param name="velocity">Initial rotation speed of the cabin, in degrees per second.</param>
    public IEnumerator<Wait> SwingCabinCoroutine(float velocity)
    {
        var cabin = crane.Rotation;
        velocity = Math.Clamp(velocity, -MaxSpeed, MaxSpeed);
        try
        {
            while (!crane.wreckingBall.IsPulled && IsStillSwinging(velocity))
            {
                float yaw = (cabin.Yaw + velocity * Time.Delta).Wrapped(360);
                cabin.TargetYaw = yaw;
                cabin.Yaw = yaw;
                // The cabin only slows down while it faces the camera.
                if (MathF.Abs(velocity) > FastSpeed && cabin.FacesCamera)
                    velocity = velocity.MoveToward(0, crane.cabinAngularFriction * Time.Delta);
                cabin.Velocity = velocity;
                yield return Wait.NextFrame;
            }
        }
        finally { cabin.SetTarget(0); }
    }

    bool IsStillSwinging(float velocity)
    {
        float speed = MathF.Abs(velocity);
        bool isTurnedAway = MathF.Abs(crane.Rotation.RotationToDefault) > 15;
        return speed > FastSpeed || speed > SlowSpeed && isTurnedAway;
    }
}
