namespace Toybox;

/// <summary>
/// Base class for colliders, which define the shape of an object for physics, ray casts and touches. A collider is static unless its object
/// or an ancestor has a <see cref="PhysicsBody"/>.
/// </summary>
public abstract class Collider : Component
{
    bool isTrigger;
    Vector3 centre;
    HashSet<Collider>? ignored;

    /// <summary>Whether the collider is a trigger, which detects overlaps but does not block other colliders.</summary>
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

    /// <summary>
    /// Coefficient of restitution, from 0 (no bounce) to 1 (no loss of speed). A contact uses the higher value of both colliders.
    /// </summary>
    public float Bounciness { get; set; }

    /// <summary>Coefficient of friction, where 0 is frictionless. A contact uses the average of both colliders.</summary>
    public float Friction { get; set; } = .5f;

    /// <summary>Physics body that the collider is attached to, or null if the collider is static.</summary>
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
    /// The collider's shape in the physics system, or null while the collider is disabled. On a copy that has never been enabled, this is
    /// the shape of the original.
    /// </summary>
    internal ColliderShape? Shape { get; private set; }

    /// <summary>Disables or re-enables collisions between this collider and another one.</summary>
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

    /// <summary>Returns the collider's geometry, scaled to the given world scale.</summary>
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

    /// <summary>Queues the collider for an update in the physics system. Call this after changing its shape.</summary>
    private protected void OnShapeChanged()
    {
        if (IsActiveAndEnabled) ColliderRegistry.QueueUpdate(Transform);
    }
}
