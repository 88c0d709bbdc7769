namespace Toybox;

/// <summary>
/// Makes an object move with the colliders on it and below it. A free body falls, bumps and rolls; else it goes only where code puts it,
/// and pushes others out of its way. Code may also put a free body somewhere: there it stays for that step and falls on from rest, unless
/// it was given a velocity too.
/// </summary>
public sealed class PhysicsBody : Component
{
    bool isFree = true, hasGravity = true, isFast;
    Vector3 velocity, spin;
    float mass = 1, drag = .1f, turnDrag = .25f;
    Axes frozen;

    internal override bool Ticks => false;

    /// <summary>What the simulation knows of it, while it is switched on.</summary>
    internal SimulatedBody? Twin { get; private set; }

    SimulatedBody? Live => IsActiveAndEnabled ? Twin : null;

    /// <summary>Whether physics moves it, or only code does. Held still, it loses its velocity.</summary>
    public bool IsDynamic
    {
        get => isFree;
        set
        {
            if (isFree == value) return;
            isFree = value;
            if (!value) (velocity, spin) = (default, default);
            Live?.Switch(velocity, spin);
        }
    }

    /// <summary>Units a second. Given to a body that is not free, it counts from the moment when it is.</summary>
    public Vector3 Velocity
    {
        get => Live is { IsFree: true } twin ? twin.Velocity : velocity;
        set
        {
            velocity = value;
            if (Live is { IsFree: true } twin) twin.Velocity = value;
        }
    }

    /// <summary>How fast it turns about each axis of the world, in degrees a second.</summary>
    public Vector3 AngularVelocity
    {
        get => Live is { IsFree: true } twin ? twin.Spin : spin;
        set
        {
            spin = value;
            if (Live is { IsFree: true } twin) twin.Spin = value;
        }
    }

    public bool HasGravity
    {
        get => hasGravity;
        set
        {
            hasGravity = value;
            Live?.Adjust();
        }
    }

    public float Mass
    {
        get => mass;
        set
        {
            mass = MathF.Max(value, 1e-4f);
            Live?.Rebalance();
        }
    }

    /// <summary>The share of its speed that it loses in a second, about.</summary>
    public float Drag
    {
        get => drag;
        set
        {
            drag = value;
            Live?.Adjust();
        }
    }

    /// <summary>The share of its spin that it loses in a second, about.</summary>
    public float AngularDrag
    {
        get => turnDrag;
        set
        {
            turnDrag = value;
            Live?.Adjust();
        }
    }

    /// <summary>Ways in which physics does not move it. Code still can.</summary>
    public Axes FrozenAxes
    {
        get => frozen;
        set
        {
            frozen = value;
            Live?.Adjust();
        }
    }

    /// <summary>Set for small things that fly fast, so that they do not slip through walls.</summary>
    public bool UsesContinuousCollision
    {
        get => isFast;
        set
        {
            isFast = value;
            Live?.Adjust();
        }
    }

    /// <summary>Pushes it steadily while it is free, along the axes of the world: wind, a propeller.</summary>
    public Vector3 Force { get; set; }

    /// <summary>Turns it steadily while it is free, about the axes of the world.</summary>
    public Vector3 Torque { get; set; }

    /// <summary>Degrees a second beyond which it does not spin, whatever it is given.</summary>
    public float MaxAngularVelocity { get; set; } = float.PositiveInfinity;

    /// <summary>It has come to rest, and costs nothing until something touches it.</summary>
    public bool IsAsleep => Live is { IsFree: true, IsAwake: false };

    public void Wake() => Live?.Wake(true);

    public void Sleep() => Live?.Wake(false);

    /// <summary>Gives it a knock: half the speed for twice the mass.</summary>
    /// <param name="at">Where it is hit, in the world; off its middle, it begins to spin.</param>
    public void AddImpulse(Vector3 impulse, Vector3? at = null)
    {
        if (Live is { IsFree: true } twin) twin.Push(impulse, at);
        else Velocity += impulse / mass;
    }

    /// <summary>A <see cref="Force"/> for the next physics step alone. A body that is not free does not feel it.</summary>
    public void AddForce(Vector3 force) => Live?.Add(force, default);

    /// <summary>A <see cref="Torque"/> for the next physics step alone.</summary>
    public void AddTorque(Vector3 torque) => Live?.Add(default, torque);

    protected override void OnEnabled()
    {
        Twin = new(this, velocity, spin);
        ClaimColliders();
    }

    protected override void OnDisabled()
    {
        (velocity, spin) = (default, default);
        Twin!.Remove();
        Twin = null;
        ClaimColliders();
    }

    // They look again whose they are.
    void ClaimColliders()
    {
        foreach (var collider in this.GetAllBelow<Collider>(inactive: true))
            if (collider.IsActiveAndEnabled) Physics.MovedBy(collider.Transform);
    }
}
