using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// Brick from which rockets are built. Loose bricks are weightless and float next to the building, so that the player always finds them.
/// </summary>
public sealed class KiroBrick_RCKT : KiroBrick
{
    /// <summary>
    /// Stiffness of the spring that pulls a loose brick to its floating position: acceleration per unit of distance, in units per second
    /// squared.
    /// </summary>
    const float Attraction = .5f;

    /// <summary>Damping of a floating brick's movement, as the fraction of its speed that it loses per second.</summary>
    const float Damping = .7f;

    /// <summary>Maximum distance by which a brick drifts around its floating position, in units.</summary>
    const float DriftRadius = .15f;

    /// <summary>
    /// Maximum rotation speed of a brick that is pushed off the rocket, in degrees per second. Low enough for the shape to stay
    /// recognisable.
    /// </summary>
    const float MaxSpin = 40;

    /// <summary>Position at which the brick floats while it is not attached to others.</summary>
    public Vector3 floatPosition;

    public SinkingWrap wrap = null!;

    /// <summary>Particle system for the flame of an engine brick. Null for other bricks.</summary>
    public ParticleSystem? flame;

    /// <summary>Seats for astronauts on the brick. Most bricks have none.</summary>
    public List<AttachPoint> RocketAttachPoints => attachpoints;

    PhysicsBody Body => field ??= this.Require<PhysicsBody>();

    bool IsLoose => Body.IsDynamic;

    protected override void OnStarted()
    {
        base.OnStarted();
        Body.UsesGravity = false;
        Body.MaxAngularVelocity = 3 * MaxSpin;
    }

    /// <summary>Attaches the brick to the flying rocket, and stops it from colliding with other bricks.</summary>
    public void AttachToRocket(Transform rocket)
    {
        Transform.SetParent(rocket, keepWorld: true);
        SetSolid(false);
    }

    /// <summary>Detaches the brick from the rocket and pushes it away.</summary>
    /// <param name="push">Initial velocity of the brick, in units per second.</param>
    public void ThrowOff(Vector3 push)
    {
        Transform.SetParent(newParent: null, keepWorld: true);
        Building.ReleaseBrick(this);
        velocity = default;
        StartFall();
        Interactable = true;
        Body.Velocity = push;
        Body.AngularVelocity = MaxSpin * GameRandom.PointOnSphere();
    }

    /// <summary>Moves the brick straight up to a given height, and lets it float down from there.</summary>
    /// <param name="height">Y coordinate at which the brick starts.</param>
    public void FloatDown(float height)
    {
        Object.IsActive = true;
        Transform.SetPose(floatPosition with { Y = height }, Quaternion.Identity);
        StartFall();
        Body.Velocity = default;
    }

    protected override void OnPhysicsStep()
    {
        // Period of the floating brick's drift, in seconds.
        const float DriftPeriod = 7;
        // Maximum angle by which a floating brick rocks to each side, in degrees.
        const float RockingDegrees = 9;
        base.OnPhysicsStep();
        if (!IsLoose) return;
        float phase = (float)Time.Now * MathF.Tau / DriftPeriod + floatPosition.X + floatPosition.Y;
        var offset = floatPosition + GetDriftOffset(phase) - Transform.Position;
        MoveToFront();
        UpdateCollisions(distance: offset.Length());
        PullBack(offset);
        TurnUpright(targetAngle: RockingDegrees * MathF.Sin(phase));
    }

    static Vector3 GetDriftOffset(float phase) => DriftRadius * new Vector3(MathF.Sin(phase), MathF.Cos(.8f * phase), 0);

    // Moves the brick gradually to the front, where no other object covers it.
    void MoveToFront()
    {
        var position = Transform.Position;
        if (position.Z == floatPosition.Z) return;
        Transform.Position = position with { Z = position.Z.MoveToward(floatPosition.Z, Time.PhysicsStep) };
    }

    /// <summary>
    /// Disables collisions with other bricks while they block the brick's way. Otherwise, all of them could get stuck in a heap.
    /// </summary>
    /// <param name="distance">Distance from the floating position, in units.</param>
    void UpdateCollisions(float distance)
    {
        // Distance from its floating position within which a brick counts as having arrived, in units.
        const float ArrivalDistance = .3f;
        // Speed below which a brick on the way to its floating position counts as blocked by other bricks, in units per second.
        const float BlockedSpeed = .1f;
        bool isSolid = !this.Require<BoxCollider>().IsTrigger;
        bool hasArrived = distance < ArrivalDistance;
        bool isBlocked = !hasArrived && Body.Velocity.Length() < BlockedSpeed;
        if (isSolid && isBlocked) SetSolid(false);
        else if (!isSolid && hasArrived) SetSolid(true);
    }

    /// <summary>Pulls the brick towards its floating position like a damped spring.</summary>
    /// <param name="offset">Offset from the brick to its floating position.</param>
    void PullBack(Vector3 offset) => Body.Velocity += (Attraction * offset - Damping * Body.Velocity).With(z: 0) * Time.PhysicsStep;

    /// <summary>Rotates the floating brick towards an almost upright angle. Tilted bricks would look like a heap in the air.</summary>
    void TurnUpright(float targetAngle)
    {
        // Angular acceleration of a floating brick towards the upright position, per degree of tilt.
        const float UprightStrength = 3;
        float tilt = GeometryClasses.SignedAngle(Transform.EulerAngles.Z) - targetAngle;
        Body.AngularVelocity -= new Vector3(0, 0, UprightStrength * tilt + 2 * Body.AngularVelocity.Z) * Time.PhysicsStep;
    }

    protected override void OnUpdate() => wrap.IsWorldWrapping = IsLoose && SceneController_RCKT.Instance.launcher.IsBuilding;

    // Makes a brick that was passing through other bricks solid again. Called when the player touches the brick.
    protected override void BlockCliked() => SetSolid(true);

    /// <summary>
    /// Does nothing. Unlike other bricks, this brick is not destroyed when it leaves the screen, because no new brick would replace it.
    /// </summary>
    protected override void OnBecameInvisible() { }
}
