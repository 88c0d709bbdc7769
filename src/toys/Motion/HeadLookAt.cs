namespace Toybox.Toys.Motion;

/// <summary>Turns a toy's head and neck smoothly towards a point, on top of its animation.</summary>
sealed class HeadLookAt
{
    /// <summary>Maximum head rotation to each side, in degrees.</summary>
    const float MaxYaw = 55;

    const float MaxElevation = MaxYaw * .6f;

    /// <summary>
    /// Angle from the toy's forward direction beyond which a target counts as behind it, in degrees. The toy ignores such targets.
    /// </summary>
    const float MinBehindAngle = 1.6f * MaxYaw;

    /// <summary>Minimum head turn that triggers a blink, in degrees.</summary>
    const float BlinkAngle = 25;
    const float SmoothTime = .12f;

    float yaw;
    float elevation;
    float yawSpeed;
    float elevationSpeed;

    /// <summary>Whether the head still has to turn by a large angle. Used to trigger a blink.</summary>
    public bool IsTurning { get; private set; }

    /// <summary>Turns the toy's head towards a target by one frame.</summary>
    /// <param name="target">World position to look at, or null to look straight ahead.</param>
    /// <param name="seconds">Time since the last frame, in seconds.</param>
    public void Apply(RiggedModelRenderer toy, Vector3? target, float seconds)
    {
        bool isLookingAhead = MathF.Abs(yaw) + MathF.Abs(elevation) < .05f;
        IsTurning = false;
        if (target is null && isLookingAhead || toy[Joint.Head] is not { } head) return;
        var (targetYaw, targetElevation) = target is { } position && toy[Joint.Body] is { } body
            ? GetTargetAngles(body, head, position)
            : default;
        IsTurning = MathF.Abs(targetYaw - yaw) > BlinkAngle;
        yaw = Smooth.Damp(yaw, targetYaw, ref yawSpeed, SmoothTime, seconds);
        elevation = Smooth.Damp(elevation, targetElevation, ref elevationSpeed, SmoothTime, seconds);
        TurnHead(toy[Joint.Neck], head);
    }

    // Returns the head angles for looking at a position, clamped to the range of the neck. Both are 0 for a position behind the toy.
    static (float Yaw, float Elevation) GetTargetAngles(Transform body, Transform head, Vector3 position)
    {
        var direction = body.DirectionFromWorld(position - head.Position);
        float yaw = float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z));
        if (MathF.Abs(yaw) > MinBehindAngle) return default;
        float elevation = float.RadiansToDegrees(MathF.Atan2(direction.Y, new Vector2(direction.X, direction.Z).Length()));
        return (Math.Clamp(yaw, -MaxYaw, MaxYaw), Math.Clamp(elevation, -MaxElevation, MaxElevation));
    }

    // Distributes the rotation over the neck and the head. A toy without a neck only turns its head.
    void TurnHead(Transform? neck, Transform head)
    {
        const float NeckWeight = .3f, HeadWeight = .7f;
        if (neck is null)
        {
            Turn(head, weight: 1);
            return;
        }
        Turn(neck, NeckWeight);
        Turn(head, HeadWeight);
    }

    void Turn(Transform joint, float weight) =>
        joint.LocalRotation = Quaternion.Concatenate(joint.LocalRotation, Angle.Euler(-elevation * weight, yaw * weight, 0));
}
