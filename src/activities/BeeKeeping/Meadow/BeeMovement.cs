namespace Mobbi.BeeKeeping;

/// <summary>Moves and rotates the flying bee. Methods that move the bee are called once per frame.</summary>
sealed class BeeMovement(BeeKeepingBee_BFLY bee)
{
    // Fraction of the remaining distance and angle that the bee covers per second while it follows a pointer.
    const float FollowRate = 1.5f;

    // Speed of the bee's flight to a tapped position, in units per second.
    const float FreeFlightSpeed = 3;

    // Speed of the bee's flight to a landing point, in units per second.
    const float ApproachSpeed = 1.5f;

    // Rotation speed of the bee during the flight to a tapped position, in degrees per second.
    const float TurnSpeed = 90;

    const float PullTime = .2f;
    const float HoverHeight = .15f;
    const float HoverSpeed = 4;

    Vector3 positionVelocity;
    float rotationVelocity;
    float bobTime;
    float startBobY;

    Transform Transform => bee.Transform;

    static float FollowFraction => MathF.Min(Time.Delta * FollowRate, 1);

    /// <summary>Moves the bee towards the pointer, slowing down as it gets closer.</summary>
    public void FollowSmoothly(Vector3 target, Quaternion rotation) =>
        Transform.SetPose(Vector3.Lerp(Transform.Position, target, FollowFraction), GetSmoothedRotation(rotation));

    Quaternion GetSmoothedRotation(Quaternion rotation) => Quaternion.Lerp(Transform.Rotation, rotation, FollowFraction);

    /// <summary>Moves the bee towards a tapped position at a constant speed.</summary>
    public void FlySteadily(Vector3 target, Quaternion rotation)
    {
        float angle = Angle.Between(Transform.Rotation, rotation);
        float turnFraction = angle > 0 ? MathF.Min(Time.Delta * TurnSpeed / angle, 1) : 1;
        Transform.SetPose(Transform.Position.MoveToward(target, Time.Delta * FreeFlightSpeed),
            Quaternion.Slerp(Transform.Rotation, rotation, turnFraction));
    }

    /// <summary>Moves the bee slowly towards a landing point.</summary>
    public void Approach(Vector3 target, Quaternion rotation) =>
        Transform.SetPose(Transform.Position.MoveToward(target, Time.Delta * ApproachSpeed), GetSmoothedRotation(rotation));

    /// <summary>Moves the bee smoothly to a position just above a nearby landing point.</summary>
    public void GlideTo(AttachPoint point)
    {
        var target = point.Transform;
        var hoverPosition = target.Position.Add(y: point.snapHeight);
        var position = Smooth.Damp(Transform.Position, hoverPosition, ref positionVelocity, PullTime);
        var rotation = GeometryClasses.SmoothDampRotation(Transform.Rotation, target.Rotation, ref rotationVelocity, PullTime);
        Transform.SetPose(position, rotation);
    }

    /// <summary>Resets the velocity of the glide to a landing point. Called when the bee lands.</summary>
    public void ResetVelocity()
    {
        positionVelocity = default;
        rotationVelocity = 0;
    }

    /// <summary>Makes the idle bee hover up and down, and turns it towards the camera.</summary>
    public void Hover(Camera camera)
    {
        var position = Transform.Position with { Y = startBobY + HoverHeight * MathF.Sin(bobTime) };
        Transform.SetPose(position, GetSmoothedRotation(Angle.LookRotation(camera.Transform.Position - Transform.Position)));
        bobTime += HoverSpeed * Time.Delta;
    }

    /// <summary>Restarts the hovering from the bee's current height.</summary>
    public void RestartBob()
    {
        bobTime = 0;
        startBobY = Transform.Position.Y;
    }
}
