namespace Mobbi;

/// <summary>
/// Look-at controller for a character's head: smoothly turns a chain of neck bones towards a position. The head turns fully, within limits,
/// and each bone below it half as much as the one above.
/// </summary>
/// <param name="body">The character's body. The neck follows its fast rotations without smoothing.</param>
/// <param name="segments">Neck bones from the head down. The head faces along its z axis.</param>
public sealed class Neck(Transform body, IReadOnlyList<Transform> segments)
{
    // Maximum angle by which the neck turns the head up or down, in degrees.
    const float MaxTilt = 50;

    // Rotation of the character's body per frame, in degrees, above which the neck follows without smoothing.
    const float FastTurnAngle = 10;

    // Duration of a gradual decrease of the neck's smoothing time, in seconds.
    const float StiffenTime = .2f;

    // Neck bones, from the head down.
    readonly NeckBone[] neckBones = [.. segments.Select(static segment => new NeckBone(segment))];

    float bodyYaw = body.EulerAngles.Y;
    float smoothTime;
    float smoothTimeVelocity;

    /// <summary>
    /// Largest angle by which a neck bone was off its target before the last turn, in degrees. Near 0 once the head faces its target.
    /// </summary>
    public float RemainingAngle { get; private set; }

    /// <summary>Turns the neck smoothly towards a position. Call this once per frame, after the animation.</summary>
    /// <param name="position">Position to look at, in world space. Null to return to the animated pose.</param>
    /// <param name="maxAngle">Maximum angle to each side, in degrees.</param>
    /// <param name="targetSmoothTime">Smoothing time in seconds.</param>
    /// <param name="isSudden">Whether a shorter smoothing time takes effect immediately instead of gradually.</param>
    public void TurnTowards(Vector3? position, float maxAngle, float targetSmoothTime, bool isSudden = false)
    {
        SetTargetRotations(position, maxAngle);
        float previousBodyYaw = bodyYaw;
        bodyYaw = body.EulerAngles.Y;
        bool isBodyTurningFast = MathF.Abs(Angle.Difference(previousBodyYaw, bodyYaw)) > FastTurnAngle;
        bool mustFollowBody = position is null || isBodyTurningFast;
        UpdateSmoothTime(mustFollowBody ? 0 : targetSmoothTime, isSudden);
        RemainingAngle = GetMaxRemainingAngle();
        // The bones are rotated from the base to the head, because each bone moves the bones above it.
        for (int i = neckBones.Length - 1; i >= 0; i--) neckBones[i].TurnToTarget(smoothTime);
    }

    // The head turns to the position completely, and each bone below it half as much as the bone above.
    void SetTargetRotations(Vector3? position, float maxAngle)
    {
        foreach (var bone in neckBones) bone.TargetRotation = bone.Rotation;
        if (position is not { } point) return;
        var headRotation = GetRotationTowards(point, maxAngle);
        float weight = 1;
        foreach (var bone in neckBones)
        {
            bone.TargetRotation = Blend.Lerp(bone.TargetRotation, headRotation, weight);
            weight /= 2;
        }
    }

    /// <summary>Returns the rotation that makes the head look at a position, in world space.</summary>
    /// <param name="maxAngle">Maximum yaw to each side, in degrees.</param>
    public Quaternion GetRotationTowards(Vector3 position, float maxAngle)
    {
        var root = segments[^1];
        Vector3 offset = position - root.Position;
        Vector3 horizontalOffset = offset with { Y = 0 };
        Vector3 forward = root.Forward with { Y = 0 };
        float yawToTarget = Angle.Between(forward, horizontalOffset);
        float tilt = MathF.Min(Angle.Between(horizontalOffset, offset), MaxTilt);
        if (Vector3.Cross(forward, horizontalOffset).Y < 0) yawToTarget = -yawToTarget;
        var rotation = root.Rotation * Angle.Euler(0, Math.Clamp(yawToTarget, -maxAngle, maxAngle), 0);
        var axis = Vector3.Cross(horizontalOffset, offset).Normalized();
        return axis == Vector3.Zero ? rotation : Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(tilt)) * rotation;
    }

    // Increases of the smoothing time take effect immediately, decreases gradually.
    void UpdateSmoothTime(float targetSmoothTime, bool isSudden)
    {
        if (targetSmoothTime > smoothTime || isSudden)
        {
            smoothTime = targetSmoothTime;
            smoothTimeVelocity = 0;
        }
        else smoothTime = Smooth.Damp(smoothTime, targetSmoothTime, ref smoothTimeVelocity, StiffenTime);
    }

    float GetMaxRemainingAngle()
    {
        float maxAngle = 0;
        foreach (var bone in neckBones) maxAngle = MathF.Max(maxAngle, bone.RemainingAngle);
        return maxAngle;
    }

    /// <summary>
    /// Clamps a position to the space in front of the head. A position behind the head is moved forwards until it is beside it.
    /// </summary>
    public Vector3 ClampToFront(Vector3 position)
    {
        var eyes = segments[0].Position;
        var ahead = segments[0].Forward;
        float depth = Vector3.Dot(ahead, position - eyes);
        return depth < 0 ? position - ahead * depth : position;
    }

    /// <summary>Resets all neck bones to their rest pose. Call this before each turn if the neck is not animated.</summary>
    public void ApplyRestPose()
    {
        foreach (var bone in neckBones) bone.ApplyRestPose();
    }

    /// <summary>Resets neck bones to their rest pose if the animation has left them unchanged since the last frame.</summary>
    public void ResetIdleBones()
    {
        foreach (var bone in neckBones)
            if (bone.IsIdle) bone.ApplyRestPose();
    }

    /// <summary>Snaps all neck bones to their rest pose and stops their movement. Returns false if a bone has been destroyed.</summary>
    public bool TrySnapToRestPose()
    {
        foreach (var bone in neckBones)
        {
            if (!bone.IsAlive) return false;
            bone.SnapToRestPose();
        }
        return true;
    }
}
