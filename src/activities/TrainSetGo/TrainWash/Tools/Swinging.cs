namespace Mobbi.TrainSetGo;

/// <summary>Hangs down however its parent is turned, trails when it is moved, and swings out.</summary>
public sealed class Swinging : Component
{
    const float Damping = 5, MostLean = 40;

    /// <summary>How hard it is pulled back: more swings faster.</summary>
    public float stiffness = 60;

    /// <summary>Degrees that it trails for each unit a second.</summary>
    public float trail = 4;

    Vector3 seenAt;
    Vector2 lean, pace;

    protected override void OnEnabled() => seenAt = Transform.Position;

    protected override void OnLateUpdate()
    {
        if (Time.Delta == 0) return;
        var speed = (Transform.Position - seenAt) / Time.Delta;
        seenAt = Transform.Position;
        var wanted = Vector2.Clamp(new Vector2(speed.Z, speed.Y * .4f - speed.X) * trail, new(-MostLean), new(MostLean));
        pace += ((wanted - lean) * stiffness - pace * Damping) * Time.Delta;
        lean += pace * Time.Delta;
        Transform.Rotation = Angle.Turn(lean.X, 0, lean.Y);
    }
}
