namespace Mobbi.TrainSetGo;

/// <summary>Makes an object lean back as it moves, and swing when it stops.</summary>
public sealed class SwingOnMove : Component
{
    // Lean angle of the moving object for each unit of speed, in degrees per unit per second.
    const float TrailFactor = 1.3f;

    // Maximum lean angle of the moving object, in degrees.
    const float MaxLean = 40;

    const float Stiffness = 160;
    const float Damping = 5;

    /// <summary>Resting tilt of the object away from the camera, in degrees.</summary>
    public float tilt;

    Vector3 lastPosition;
    Vector2 lean;
    Vector2 leanVelocity;

    protected override void OnEnabled() => lastPosition = Transform.Position;

    protected override void OnLateUpdate()
    {
        if (Time.Delta == 0) return;
        var velocity = (Transform.Position - lastPosition) / Time.Delta;
        lastPosition = Transform.Position;
        var targetLean = new Vector2(velocity.Z, velocity.Y * .4f - velocity.X) * TrailFactor;
        targetLean = Vector2.Clamp(targetLean, new(-MaxLean), new(MaxLean));
        targetLean.X += tilt;
        leanVelocity += ((targetLean - lean) * Stiffness - leanVelocity * Damping) * Time.Delta;
        lean += leanVelocity * Time.Delta;
        Transform.Rotation = Angle.Euler(lean.X, 0, lean.Y);
    }
}
