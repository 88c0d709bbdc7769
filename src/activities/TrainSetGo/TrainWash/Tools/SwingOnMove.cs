namespace Mobbi.TrainSetGo;

/// <summary>Trails when it is moved, and swings out.</summary>
public sealed class SwingOnMove : Component
{
    // Degrees that it trails for each unit a second, and at most.
    const float TrailFactor = 1.3f;
    const float MaxLean = 40;

    const float Stiffness = 160;
    const float Damping = 5;

    /// <summary>Degrees that it is tipped away from the viewer while it is at rest.</summary>
    public float tilt;

    Vector3 lastPosition;
    Vector2 lean;
    Vector2 leanVelocity;

    protected override void OnEnabled() => lastPosition = Transform.Position;

    protected override void OnLateUpdate()
    {
        if (Time.Delta == 0) return;
        var speed = (Transform.Position - lastPosition) / Time.Delta;
        lastPosition = Transform.Position;
        var wanted = Vector2.Clamp(new Vector2(speed.Z, speed.Y * .4f - speed.X) * TrailFactor, new(-MaxLean), new(MaxLean));
        wanted.X += tilt;
        leanVelocity += ((wanted - lean) * Stiffness - leanVelocity * Damping) * Time.Delta;
        lean += leanVelocity * Time.Delta;
        Transform.Rotation = Angle.Euler(lean.X, 0, lean.Y);
    }
}
