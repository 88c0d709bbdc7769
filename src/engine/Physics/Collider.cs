namespace Toybox;

/// <summary>
/// Base class of colliders, which define the shape of an object for physics, ray casts and touches. Without a <see cref="PhysicsBody"/> on
/// the object or an ancestor, a collider is static.
/// </summary>
public abstract class Collider : Component
{
    bool isTrigger;
    Vector3 centre;
    HashSet<Collider>? ignored;

    /// <summary>Whether the collider is a trigger: it only detects overlaps, and other colliders pass through it.</summary>
    public bool IsTrigger
    {
        get => isTrigger;
        set
        {
            isTrigger = value;
            OnShapeChanged();
        }
    }

    /// <summary>Centre of the collider in local space.</summary>
    public Vector3 Centre
    {
        get => centre;
        set
        {
            centre = value;
            OnShapeChanged();
        }
    }

    /// <summary>Restitution, from 0 (no bounce) to 1 (no loss of speed). A contact uses the higher value of both colliders.</summary>
    public float Bounciness { get; set; }

    /// <summary>Coefficient of friction, where 0 is frictionless. A contact uses the average of both colliders.</summary>
    public float Friction { get; set; } = .5f;

    /// <summary>The body to which the collider is attached, or null if the collider is static.</summary>
    public PhysicsBody? Body
    {
        get
        {
            for (var transform = Transform; transform is not null; transform = transform.Parent)
                if (transform.Object.Get<PhysicsBody>() is { IsActiveAndEnabled: true } body) return body;
            return null;
        }
    }

    /// <summary>Axis-aligned bounding box in world space.</summary>
    public Bounds Bounds => ShapeAt(Transform.Scale).BoundsAt(Transform.PointToWorld(ShapeCentre), Transform.Rotation);

    internal override bool ReceivesUpdates => false;

    /// <summary>
    /// State of the collider in the physics system, or null while it is disabled. On a copy that has never been enabled, this is the state
    /// of the original.
    /// </summary>
    internal ColliderShape? Shape { get; private set; }

    /// <summary>Ignores all collisions between this collider and another one.</summary>
    /// <param name="ignore">True to ignore collisions, false to enable them again.</param>
    public void Ignore(Collider other, bool ignore = true)
    {
        if (ignore) (ignored ??= []).Add(other);
        else
        {
            ignored?.Remove(other);
            other.ignored?.Remove(this);
        }
        // Without the reset, a collider that already rests on the other one would stay there.
        if (IsActiveAndEnabled) Shape!.ResetContacts();
    }

    internal bool Ignores(Collider other) => ignored?.Contains(other) == true || other.ignored?.Contains(this) == true;

    /// <summary>Centre of the collider's bounds in local space. For a convex hull, this differs from <see cref="Centre"/>.</summary>
    internal virtual Vector3 ShapeCentre => centre;

    /// <summary>Returns the geometry of the collider at the given world scale.</summary>
    internal abstract ConvexShape ShapeAt(Vector3 scale);

    protected override void OnEnabled()
    {
        Shape = new(this);
        ColliderRegistry.QueueUpdate(Transform);
    }

    protected override void OnDisabled()
    {
        ColliderRegistry.Remove(Shape!);
        Shape = null;
    }

    /// <summary>Queues an update of the collider in the physics system. Call this after changing its shape.</summary>
    private protected void OnShapeChanged()
    {
        if (IsActiveAndEnabled) ColliderRegistry.QueueUpdate(Transform);
    }
}
