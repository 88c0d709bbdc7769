namespace Mobbi.RacingCars;

/// <summary>Hopping walk of a <see cref="BrickHead"/>, turned towards the camera as far as possible.</summary>
sealed class BrickHeadWalk
{
    const float Speed = 3;
    const float JumpHeight = .5f;
    const float StepLength = 1;
    const float RollAngle = 10;

    /// <summary>Maximum angle by which the brick head turns towards the camera, in degrees.</summary>
    const float MaxTurnAngle = 70;

    readonly BrickHead head;
    readonly Vector3 start;
    readonly Vector3 target;
    readonly int stepCount;
    readonly float stepSeconds;

    /// <summary>Creates a walk from the brick head's current position to a target.</summary>
    public BrickHeadWalk(BrickHead head, Vector3 target)
    {
        this.head = head;
        this.target = target;
        start = head.Transform.Position;
        float distance = Vector3.Distance(start, target);
        stepCount = (int)MathF.Ceiling(distance / StepLength);
        stepSeconds = stepCount == 0 ? 0 : distance / Speed / stepCount;
    }

    public void AppendStepsTo(TweenSequence sequence)
    {
        float yaw = head.Transform.EulerAngles.Y;
        float turnAngle = GetTurnAngleToCamera(yaw);
        for (int i = 0; i < stepCount; i++)
        {
            float roll = i % 2 == 0 ? -RollAngle : RollAngle;
            var stepTarget = Vector3.Lerp(start, target, (i + 1) / (float)stepCount);
            sequence.Join(head.Transform.RotateTo(new Vector3(0, yaw + turnAngle, roll), stepSeconds / 2).WithEase(Ease.Linear));
            sequence.Append(head.Transform.JumpTo(stepTarget, JumpHeight, stepSeconds));
        }
    }

    /// <summary>Appends the last hop of the walk, in which the brick head turns forward again.</summary>
    public void AppendLastJumpTo(TweenSequence sequence) => sequence
        .Append(head.Transform.RotateLocalTo(Vector3.Zero, seconds: .5f).WithEase(Ease.Linear))
        .Join(head.Transform.JumpTo(head.Transform.Position, JumpHeight, stepSeconds));

    /// <summary>
    /// Returns how far the brick head can turn towards the camera, in degrees. Its face points along the negative z axis.
    /// </summary>
    float GetTurnAngleToCamera(float yaw)
    {
        var offset = Camera.GetCameraOf(head).Transform.Position - head.Transform.Position;
        float cameraYaw = float.RadiansToDegrees(MathF.Atan2(offset.X, offset.Z));
        return Math.Clamp(Angle.Difference(yaw + 180, cameraYaw), -MaxTurnAngle, MaxTurnAngle);
    }
}
