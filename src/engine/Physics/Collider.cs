namespace Toybox;

/// <summary>
/// The shape by which fingers, rays and bodies find an object. It belongs to the nearest body on its object or above; without one, others
/// bump into it and it never yields.
/// </summary>
public abstract class Collider : Component
{
    bool isTrigger;
    Vector3 centre;
    HashSet<Collider>? strangers;

    /// <summary>Tells who is inside, but stops nobody.</summary>
    public bool IsTrigger
    {
        get => isTrigger;
        set
        {
            isTrigger = value;
            Reshape();
        }
    }

    /// <summary>Its middle, from the object's own.</summary>
    public Vector3 Centre
    {
        get => centre;
        set
        {
            centre = value;
            Reshape();
        }
    }

    /// <summary>0 lies still where it falls, 1 comes back as fast as it went. Of two that meet, the livelier counts.</summary>
    public float Bounce { get; set; }

    /// <summary>0 slides like ice, 1 hardly at all. Two that meet share the mean.</summary>
    public float Friction { get; set; } = .5f;

    /// <summary>The body that carries it, if any.</summary>
    public PhysicsBody? Body
    {
        get
        {
            for (var at = Transform; at is not null; at = at.Parent)
                if (at.Object.Get<PhysicsBody>() is { IsActiveAndEnabled: true } body) return body;
            return null;
        }
    }

    /// <summary>The box around it in the world.</summary>
    public Bounds Bounds => BulkAt(Transform.Scale).At(Transform.PointToWorld(Middle), Transform.Rotation);

    internal override bool Ticks => false;

    /// <summary>What physics knows of it. A copy that has not been switched on yet still holds its original's.</summary>
    internal ColliderShape? Shape { get; private set; }

    /// <summary>Lets two colliders pass through each other, or no longer.</summary>
    public void Ignore(Collider other, bool ignore = true)
    {
        if (ignore) (strangers ??= []).Add(other);
        else
        {
            strangers?.Remove(other);
            other.strangers?.Remove(this);
        }
        // One that rests on the other would stay there.
        if (IsActiveAndEnabled) Simulation.Loosen(Shape!);
    }

    internal bool Ignores(Collider other) => strangers?.Contains(other) == true || other.strangers?.Contains(this) == true;

    internal virtual Vector3 Middle => centre;

    /// <summary>Its form and size in the world.</summary>
    internal abstract ConvexShape BulkAt(Vector3 scale);

    protected override void OnEnabled()
    {
        Shape = new(this);
        Physics.MovedBy(Transform);
    }

    protected override void OnDisabled()
    {
        Physics.Remove(Shape!);
        Shape = null;
    }

    /// <summary>To be called when its form has changed.</summary>
    private protected void Reshape()
    {
        if (IsActiveAndEnabled) Physics.MovedBy(Transform);
    }
}
