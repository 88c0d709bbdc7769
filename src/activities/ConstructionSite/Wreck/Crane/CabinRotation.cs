namespace Mobbi.ConstructionSite;

/// <summary>
/// Rotation of the crane's cabin about its vertical axis. Unless the player turns the cabin, it moves smoothly to a target yaw. Angles are
/// in degrees.
/// </summary>
sealed class CabinRotation
{
    /// <summary>Rotation from the default yaw beyond which a pull on the ball turns the cabin only a fifth as far.</summary>
    const float FullPullAngle = 25;

    readonly Transform cabin;
    readonly float defaultYaw;
    float velocity;

    /// <summary>Uses the current rotation of the cabin as its default.</summary>
    public CabinRotation(Transform cabin)
    {
        this.cabin = cabin;
        defaultYaw = cabin.EulerAngles.Y;
        TargetYaw = defaultYaw;
        Yaw = defaultYaw;
    }

    /// <summary>Current yaw of the cabin.</summary>
    public float Yaw
    {
        get;
        set
        {
            field = value;
            cabin.EulerAngles = new(0, value, 0);
        }
    }

    /// <summary>Yaw to which the cabin moves smoothly.</summary>
    public float TargetYaw { get; set; }

    /// <summary>Rotation speed of the cabin, in degrees per second.</summary>
    public float Velocity { get => velocity; set => velocity = value; }

    /// <summary>Rotation that returns the cabin to its default yaw.</summary>
    public float RotationToDefault => Angle.Difference(Yaw, defaultYaw);

    /// <summary>Whether the cabin stands still near its default yaw.</summary>
    public bool IsAtRest => MathF.Abs(velocity) < .01f && MathF.Abs(RotationToDefault) < 5;

    public bool FacesCamera => cabin.Forward.Z < 0;

    /// <summary>Returns the yaw at which the cabin faces a point.</summary>
    public float GetYawToward(Vector3 point) => Angle.LookRotation((point - cabin.Position).With(y: 0)).ToEuler().Y;

    /// <summary>Sets the target of the cabin relative to its default yaw.</summary>
    public void SetTarget(float rotationFromDefault) => TargetYaw = defaultYaw + rotationFromDefault;

    /// <summary>
    /// Makes the cabin follow the player's pull on the ball. The further the point is to the side, the less the cabin turns.
    /// </summary>
    public void FollowPull(Vector3 point)
    {
        float rotation = Angle.Difference(defaultYaw, GetYawToward(point));
        float resistance = .8f * MathF.Min(MathF.Abs(rotation) / FullPullAngle, 1);
        SetTarget(rotation * (1 - resistance));
    }

    /// <summary>Moves the cabin closer to its target. Called in each frame.</summary>
    public void MoveToTarget(float smoothTime) => Yaw = Smooth.DampAngle(Yaw, TargetYaw, ref velocity, smoothTime);
}
