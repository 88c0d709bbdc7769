namespace Toybox;

/// <summary>
/// Rigid body that combines all colliders on its object and descendants. A dynamic body is moved by physics. A kinematic body is moved by
/// code, and pushes dynamic bodies.
/// </summary>
public sealed class PhysicsBody : Component
{
    const float MinMass = 1e-4f;

    bool isDynamic = true;
    bool usesGravity = true;
    bool usesContinuousCollision;
    Vector3 velocity;
    Vector3 angularVelocity;
    float mass = 1;
    float drag = .1f;
    float angularDrag = .25f;
    Axes frozenAxes;

    internal override bool ReceivesUpdates => false;

    /// <summary>
    /// Counterpart of this body in the physics simulation, or null while this component is disabled. On a copy that has never been enabled,
    /// this is the counterpart of the original.
    /// </summary>
    internal SimulatedBody? Simulated { get; private set; }

    SimulatedBody? ActiveBody => IsActiveAndEnabled ? Simulated : null;

    SimulatedBody? DynamicBody => ActiveBody is { IsDynamic: true } body ? body : null;

    /// <summary>
    /// Whether the body is dynamic (moved by physics) or kinematic (moved by code only). Making it kinematic resets its velocity.
    /// </summary>
    public bool IsDynamic
    {
        get => isDynamic;
        set
        {
            if (isDynamic == value) return;
            isDynamic = value;
            if (!value)
            {
                velocity = default;
                angularVelocity = default;
            }
            ActiveBody?.UpdateMotionType(velocity, angularVelocity);
        }
    }

    /// <summary>
    /// Linear velocity in world space, in units per second. If set on a kinematic body, it takes effect when the body becomes dynamic.
    /// </summary>
    public Vector3 Velocity
    {
        get => DynamicBody?.Velocity ?? velocity;
        set
        {
            velocity = value;
            DynamicBody?.Velocity = value;
        }
    }

    /// <summary>Angular velocity about the world axes, in degrees per second.</summary>
    public Vector3 AngularVelocity
    {
        get => DynamicBody?.AngularVelocity ?? angularVelocity;
        set
        {
            angularVelocity = value;
            DynamicBody?.AngularVelocity = value;
        }
    }

    public bool UsesGravity
    {
        get => usesGravity;
        set => Set(ref usesGravity, value);
    }

    public float Mass
    {
        get => mass;
        set
        {
            mass = MathF.Max(value, MinMass);
            ActiveBody?.InvalidateMass();
        }
    }

    /// <summary>Linear damping: the approximate fraction of the velocity that is lost per second.</summary>
    public float Drag
    {
        get => drag;
        set => Set(ref drag, value);
    }

    /// <summary>Angular damping: the approximate fraction of the angular velocity that is lost per second.</summary>
    public float AngularDrag
    {
        get => angularDrag;
        set => Set(ref angularDrag, value);
    }

    /// <summary>Degrees of freedom that are locked for physics. Code can still move and rotate the object along them.</summary>
    public Axes FrozenAxes
    {
        get => frozenAxes;
        set => Set(ref frozenAxes, value);
    }

    /// <summary>
    /// Whether to use continuous collision detection (CCD), which prevents small, fast bodies from tunnelling through thin colliders.
    /// </summary>
    public bool UsesContinuousCollision
    {
        get => usesContinuousCollision;
        set => Set(ref usesContinuousCollision, value);
    }

    /// <summary>Constant force in world space, applied while the body is dynamic.</summary>
    public Vector3 Force { get; set; }

    /// <summary>Constant torque about the world axes, applied while the body is dynamic.</summary>
    public Vector3 Torque { get; set; }

    /// <summary>Maximum angular velocity, in degrees per second.</summary>
    public float MaxAngularVelocity { get; set; } = float.PositiveInfinity;

    /// <summary>Whether the body is asleep: at rest and excluded from the simulation until something wakes it.</summary>
    public bool IsAsleep => DynamicBody is { IsAwake: false };

    public void Wake() => ActiveBody?.SetAwake(true);

    public void Sleep() => ActiveBody?.SetAwake(false);

    /// <summary>Applies an impulse, which immediately changes the velocity by the impulse divided by the mass.</summary>
    /// <param name="point">World position where the impulse is applied. Null for the centre of mass, which causes no rotation.</param>
    public void AddImpulse(Vector3 impulse, Vector3? point = null)
    {
        if (DynamicBody is { } body) body.AddImpulse(impulse, point);
        else Velocity += impulse / mass;
    }

    /// <summary>Applies a force during the next physics step. Has no effect on a kinematic body.</summary>
    public void AddForce(Vector3 force) => ActiveBody?.AddForce(force, torque: default);

    /// <summary>Applies a torque during the next physics step. Has no effect on a kinematic body.</summary>
    public void AddTorque(Vector3 torque) => ActiveBody?.AddForce(force: default, torque);

    protected override void OnEnabled()
    {
        Simulated = new(this, velocity, angularVelocity);
        UpdateColliders();
    }

    protected override void OnDisabled()
    {
        velocity = default;
        angularVelocity = default;
        Simulated!.Remove();
        Simulated = null;
        UpdateColliders();
    }

    void Set<T>(ref T setting, T value)
    {
        setting = value;
        ActiveBody?.ApplySettings();
    }

    // Queues an update of all colliders on the object and its descendants, because they may belong to another body now.
    void UpdateColliders()
    {
        foreach (var collider in this.GetAllInChildren<Collider>(includeInactive: true))
            if (collider.IsActiveAndEnabled) ColliderRegistry.QueueUpdate(collider.Transform);
    }
}
