namespace Toybox;

/// <summary>
/// Collide-and-slide movement for a <see cref="BoxCollider"/> in the x-y plane: solid colliders block the box, and it slides along them.
/// Sends <see cref="ICollisionEnter"/> events to both objects.
/// </summary>
public sealed class SlidingBox : Component
{
    // Fraction by which the box is reduced, so that it fits through a gap of its own size.
    const float Tolerance = .02f;

    readonly List<Collider> nearby = [];
    readonly List<Collider> previousContacts = [];
    readonly List<Collider> contacts = [];

    /// <summary>Velocity in world space, in units per second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Layer mask of the colliders that block the box, with one bit per layer.</summary>
    public uint Layers { get; set; } = uint.MaxValue;

    protected override void OnPhysicsStep()
    {
        if (Velocity == default || this.Get<BoxCollider>() is not { IsActiveAndEnabled: true } box) return;
        contacts.Clear();
        var movement = Velocity * Time.PhysicsStep;
        Slide(box, new(movement.X, 0, 0));
        Slide(box, new(0, movement.Y, 0));
        foreach (var other in contacts)
            if (!previousContacts.Contains(other)) SendCollision(box, other);
        previousContacts.Clear();
        previousContacts.AddRange(contacts);
    }

    // Moves the box along one axis until it touches a collider, and adds the colliders in the way to the contacts.
    void Slide(BoxCollider box, Vector3 movement)
    {
        float distance = movement.Length();
        if (distance == 0) return;
        var bounds = box.Bounds;
        var direction = movement / distance;
        FindNearby(bounds, movement, direction);
        float minGap = -GetTolerance(bounds, direction);
        float freeDistance = distance;
        foreach (var other in nearby)
        {
            if (other == box || box.Ignores(other)) continue;
            float gap = GetGap(bounds, other.Bounds, direction);
            // Colliders that already overlap the box do not block it.
            bool isOverlapping = gap < minGap;
            if (isOverlapping) continue;
            contacts.Add(other);
            freeDistance = MathF.Min(freeDistance, MathF.Max(gap, 0));
        }
        if (freeDistance > 0) Transform.Position += direction * freeDistance;
    }

    // Finds all colliders in the space through which the box would move.
    void FindNearby(Bounds bounds, Vector3 movement, Vector3 direction)
    {
        Vector3 size = bounds.Max - bounds.Min;
        Vector3 sideways = Vector3.One - Vector3.Abs(direction);
        Vector3 narrowing = sideways * size * Tolerance;
        Vector3 sweptSize = size + Vector3.Abs(movement) - narrowing;
        Physics.FindOverlaps(bounds.Centre + movement / 2, sweptSize, Quaternion.Identity, nearby, Layers, includeTriggers: false);
    }

    // Returns the overlap along the direction of movement up to which a collider counts as touching the box.
    static float GetTolerance(Bounds box, Vector3 direction) => Tolerance * Vector3.Dot(box.Max - box.Min, Vector3.Abs(direction));

    // Returns the distance between the box and an obstacle along the direction of movement. Negative if they overlap.
    static float GetGap(Bounds box, Bounds obstacle, Vector3 direction)
    {
        // The direction is one of the axes, so only one of its components is not zero.
        bool movesTowardMax = direction.X + direction.Y > 0;
        return Vector3.Dot(direction, movesTowardMax ? obstacle.Min - box.Max : obstacle.Max - box.Min);
    }

    void SendCollision(BoxCollider box, Collider other)
    {
        var centre = box.Bounds.Centre;
        var point = Vector3.Clamp(centre, other.Bounds.Min, other.Bounds.Max);
        var offset = centre - point;
        var normal = offset == default ? default : Vector3.Normalize(offset);
        float speed = Velocity.Length();
        SendEnter(Object, new(other, point, normal, speed));
        if (other.IsAlive) SendEnter(other.Object, new(box, point, -normal, speed));
    }

    static void SendEnter(SceneObject receiver, Contact contact)
    {
        var components = receiver.Components;
        for (int i = 0; i < components.Count; i++)
        {
            var component = components[i];
            try { (component as ICollisionEnter)?.OnCollisionEnter(contact); }
            catch (Exception error) { Log.Exception(error, component); }
        }
    }
}
