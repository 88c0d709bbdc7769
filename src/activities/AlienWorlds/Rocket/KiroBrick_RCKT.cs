using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Brick for building rockets. Loose bricks are weightless and float beside the building, within the player's reach.</summary>
public sealed class KiroBrick_RCKT : KiroBrick
{
    /// <summary>
    /// Maximum spin of a brick that is pushed off the rocket, in degrees per second. Slow enough for the player to recognise its shape.
    /// </summary>
    const float MaxSpin = 40;

    /// <summary>Floating position of the brick while it is loose.</summary>
    public Vector3 floatPosition;

    public SinkingWrap wrap = null!;

    /// <summary>Flame particle system of an engine brick. Null for other bricks.</summary>
    public ParticleSystem? flame;

    readonly BrickDrift drift;

    public KiroBrick_RCKT() => drift = new(this);

    /// <summary>Attach points for astronauts to sit on the brick. Most bricks have none.</summary>
    public List<AttachPoint> RocketAttachPoints => attachpoints;

    internal PhysicsBody Body => field ??= this.Require<PhysicsBody>();

    bool IsLoose => Body.IsDynamic;

    protected override void OnStarted()
    {
        base.OnStarted();
        Body.UsesGravity = false;
        Body.MaxAngularVelocity = 3 * MaxSpin;
    }

    /// <summary>Attaches the brick to the flying rocket, and disables its collisions with other bricks.</summary>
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

    /// <summary>Moves the brick straight up, and lets it float down from there.</summary>
    /// <param name="height">Y coordinate from which the brick floats down.</param>
    public void FloatDown(float height)
    {
        Object.IsActive = true;
        Interactable = true;
        Transform.SetPose(floatPosition with { Y = height }, Quaternion.Identity);
        StartFall();
        Body.Velocity = default;
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!IsLoose) return;
        drift.Advance();
        MoveToFront();
        UpdateCollisions(drift.Distance);
        drift.Accelerate();
    }

    // Moves the brick gradually to the front, where no other object covers it.
    void MoveToFront()
    {
        var position = Transform.Position;
        if (position.Z == floatPosition.Z) return;
        Transform.Position = position with { Z = position.Z.MoveToward(floatPosition.Z, Time.PhysicsStep) };
    }

    /// <summary>
    /// Lets the brick pass through other bricks that block its way to its floating position. Otherwise, they could all get stuck in a heap.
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

    protected override void OnUpdate() => wrap.IsWorldWrapping = IsLoose && SceneController_RCKT.Instance.launcher.IsBuilding;

    // Makes a brick that was passing through other bricks solid again. Called when the player touches the brick.
    protected override void BlockCliked() => SetSolid(true);

    /// <summary>Does nothing. Other bricks are destroyed when they leave the screen, but no new brick would replace this one.</summary>
    protected override void OnBecameInvisible() { }
}
