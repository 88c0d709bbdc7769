namespace Mobbi.TrainSetGo;

/// <summary>Trails when it is moved, and swings out.</summary>
public sealed class Swinging : Component
{
    // Degrees that it trails for each unit a second, and at most.
    const float Trail = 1.3f, MostLean = 40;

    const float Stiffness = 160, Damping = 5;

    /// <summary>Degrees that it is tipped away from the viewer while it is at rest.</summary>
    public float tilt;

    Vector3 seenAt;
    Vector2 lean, pace;

    protected override void OnEnabled() => seenAt = Transform.Position;

    protected override void OnLateUpdate()
    {
        if (Time.Delta == 0) return;
        var speed = (Transform.Position - seenAt) / Time.Delta;
        seenAt = Transform.Position;
        var wanted = Vector2.Clamp(new Vector2(speed.Z, speed.Y * .4f - speed.X) * Trail, new(-MostLean), new(MostLean));
        wanted.X += tilt;
        pace += ((wanted - lean) * Stiffness - pace * Damping) * Time.Delta;
        lean += pace * Time.Delta;
        Transform.Rotation = Angle.Euler(lean.X, 0, lean.Y);
    }
}
