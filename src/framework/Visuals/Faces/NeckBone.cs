namespace Mobbi;

/// <summary>Neck bone that turns smoothly towards a target rotation.</summary>
sealed class NeckBone(Transform transform)
{
    readonly Quaternion restRotation = transform.LocalRotation;

    // Rotation in world space without the animation of the current frame.
    Quaternion smoothedRotation = transform.Rotation;

    // Local rotation at the end of the last frame.
    Quaternion shownRotation;

    float angularVelocity;

    /// <summary>Target rotation of the neck bone, in world space.</summary>
    public Quaternion TargetRotation { get; set; }

    public Quaternion Rotation => transform.Rotation;

    public bool IsAlive => transform.IsAlive;

    /// <summary>Whether the animation has left the bone unchanged since the last frame.</summary>
    public bool IsIdle => transform.LocalRotation == shownRotation;

    /// <summary>Angle between the current and the target rotation, in degrees.</summary>
    public float RemainingAngle => Angle.Between(smoothedRotation, TargetRotation);

    public void ApplyRestPose() => transform.LocalRotation = restRotation;

    public void SnapToRestPose()
    {
        ApplyRestPose();
        TargetRotation = transform.Rotation;
        smoothedRotation = TargetRotation;
        angularVelocity = 0;
    }

    public void TurnToTarget(float smoothTime)
    {
        smoothedRotation = GeometryClasses.SmoothDampRotation(smoothedRotation, TargetRotation, ref angularVelocity, smoothTime);
        transform.Rotation = smoothedRotation;
        shownRotation = transform.LocalRotation;
    }
}
