namespace Mobbi.ConstructionSite;

/// <summary>
/// Rotation of the crane's cabin around its vertical axis. Unless the player is turning it, the cabin moves smoothly to a target yaw.
/// Angles are in degrees.
/// </summary>
sealed class CabinRotation
{
    /// <summary>Angle from the default yaw at which the cabin's resistance to a pull on the wrecking ball peaks, in degrees.</summary>
    const float FullPullAngle = 25;

    readonly Transform cabin;
    readonly float defaultYaw;
    float velocity;

    /// <summary>Uses the current yaw of a crane's cabin as its default yaw.</summary>
    public CabinRotation(Transform cabin)
    {
        this.cabin = cabin;
        defaultYaw = cabin.EulerAngles.Y;
        TargetYaw = defaultYaw;
        Yaw = defaultYaw;
    }

    /// <summary>Current yaw of the cabin, in degrees.</summary>
    public float Yaw
    {
        get;
        set
        {
            field = value;
            cabin.EulerAngles = new(0, value, 0);
        }
    }

    /// <summary>Yaw that the cabin moves smoothly towards, in degrees.</summary>
    public float TargetYaw { get; set; }

    /// <summary>Rotation speed of the cabin, in degrees per second.</summary>
    public float Velocity { get => velocity; set => velocity = value; }

    /// <summary>Rotation from the cabin's current yaw to its default yaw, in degrees.</summary>
    public float RotationToDefault => Angle.Difference(Yaw, defaultYaw);

    /// <summary>Whether the cabin is standing still near its default yaw.</summary>
    public bool IsAtRest => MathF.Abs(velocity) < .01f && MathF.Abs(RotationToDefault) < 5;

    public bool FacesCamera => cabin.Forward.Z < 0;

    /// <summary>Returns the yaw that makes the cabin face a point, in degrees.</summary>
    public float GetYawToward(Vector3 point) => Angle.LookRotation((point - cabin.Position).With(y: 0)).ToEuler().Y;

    /// <summary>Sets the target yaw of the cabin, relative to its default yaw, in degrees.</summary>
    public void SetTarget(float rotationFromDefault) => TargetYaw = defaultYaw + rotationFromDefault;

    /// <summary>
    /// Sets the target yaw so that the cabin follows the player's pull on the wrecking ball. The farther the pull is to the side, the more
    /// the cabin resists.
    /// </summary>
    public void FollowPull(Vector3 point)
    {
        float rotation = Angle.Difference(defaultYaw, GetYawToward(point));
        float resistance = .8f * MathF.Min(MathF.Abs(rotation) / FullPullAngle, 1);
        SetTarget(rotation * (1 - resistance));
    }

    /// <summary>Smoothly turns the cabin towards the target yaw. Called in each frame.</summary>
    public void MoveToTarget(float smoothTime) => Yaw = Smooth.DampAngle(Yaw, TargetYaw, ref velocity, smoothTime);
}
