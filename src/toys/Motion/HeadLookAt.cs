namespace Toybox.Toys.Motion;

/// <summary>Turns head and neck to what the toy looks at, softly, after its movement has posed them.</summary>
sealed class HeadLookAt
{
    // Degrees from straight ahead. Further off, the toy turns its head as far as it goes; behind its back, it gives up.
    const float MaxAngle = 55;
    const float GiveUpAngle = 1.6f * MaxAngle;
    const float BlinkAngle = 25;
    const float SmoothTime = .12f;

    float yaw;
    float elevation;
    float yawSpeed;
    float elevationSpeed;

    /// <summary>The head has a long way to go: a good moment to blink.</summary>
    public bool IsTurning { get; private set; }

    /// <param name="target">In the world; none looks ahead again.</param>
    public void Apply(RiggedModelRenderer toy, Vector3? target, float seconds)
    {
        bool rests = MathF.Abs(yaw) + MathF.Abs(elevation) < .05f;
        IsTurning = false;
        if (target is null && rests || toy[Joint.Head] is not { } head) return;
        float wantAside = 0, wantUp = 0;
        if (target is { } position && toy[Joint.Body] is { } body)
        {
            var direction = body.DirectionFromWorld(position - head.Position);
            wantAside = float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z));
            wantUp = float.RadiansToDegrees(MathF.Atan2(direction.Y, new Vector2(direction.X, direction.Z).Length()));
            if (MathF.Abs(wantAside) > GiveUpAngle)
            {
                wantAside = 0;
                wantUp = 0;
            }
            wantAside = Math.Clamp(wantAside, -MaxAngle, MaxAngle);
            wantUp = Math.Clamp(wantUp, -MaxAngle * .6f, MaxAngle * .6f);
        }
        IsTurning = MathF.Abs(wantAside - yaw) > BlinkAngle;
        yaw = Smooth.Damp(yaw, wantAside, ref yawSpeed, SmoothTime, seconds);
        elevation = Smooth.Damp(elevation, wantUp, ref elevationSpeed, SmoothTime, seconds);
        if (toy[Joint.Neck] is { } neck)
        {
            Turn(neck, .3f);
            Turn(head, .7f);
        }
        else Turn(head, 1);
    }

    void Turn(Transform joint, float progress) =>
        joint.LocalRotation = Quaternion.Concatenate(joint.LocalRotation, Angle.Euler(-elevation * progress, yaw * progress, 0));
}
