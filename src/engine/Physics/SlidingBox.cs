namespace Toybox;

/// <summary>
/// Moves the box of its object over an upright board, right, left, up and down, until something solid is in the way; along that it slides.
/// Who is in the way hears of it through <see cref="ICollisionEnter"/>, and so does its own object.
/// </summary>
public sealed class SlidingBox : Component
{
    /// <summary>How much narrower it makes itself, to fit through a gap of its own size.</summary>
    const float Slack = .02f;

    readonly List<Collider> near = [], touched = [], touching = [];

    /// <summary>Units a second, in the world.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Whom it can bump into, one bit a layer.</summary>
    public uint Layers { get; set; } = uint.MaxValue;

    protected override void OnPhysicsStep()
    {
        if (Velocity == default || this.Get<BoxCollider>() is not { IsActiveAndEnabled: true } box) return;
        touching.Clear();
        var step = Velocity * Time.PhysicsStep;
        Slide(box, new(step.X, 0, 0));
        Slide(box, new(0, step.Y, 0));
        foreach (var other in touching)
            if (!touched.Contains(other)) Tell(box, other);
        touched.Clear();
        touched.AddRange(touching);
    }

    void Slide(BoxCollider box, Vector3 step)
    {
        float length = step.Length();
        if (length == 0) return;
        var (room, way) = (box.Bounds, step / length);
        Vector3 size = room.Max - room.Min, across = Vector3.One - Vector3.Abs(way);
        var swept = size + Vector3.Abs(step) - across * size * Slack;
        Physics.Overlaps(room.Centre + step / 2, swept, Quaternion.Identity, near, Layers, triggers: false);
        float free = length;
        foreach (var other in near)
        {
            if (other == box || box.Ignores(other)) continue;
            var wall = other.Bounds;
            float gap = Vector3.Dot(way, way.X + way.Y > 0 ? wall.Min - room.Max : wall.Max - room.Min);
            // One that it stands in already does not hold it.
            if (gap < -Slack * Vector3.Dot(size, Vector3.Abs(way))) continue;
            touching.Add(other);
            free = MathF.Min(free, MathF.Max(gap, 0));
        }
        if (free > 0) Transform.Position += way * free;
    }

    void Tell(BoxCollider box, Collider other)
    {
        Vector3 point = Vector3.Clamp(box.Bounds.Centre, other.Bounds.Min, other.Bounds.Max), way = box.Bounds.Centre - point;
        var normal = way == default ? default : Vector3.Normalize(way);
        float speed = Velocity.Length();
        Tell(Object, new(other, point, normal, speed));
        if (other.IsAlive) Tell(other.Object, new(box, point, -normal, speed));

        static void Tell(SceneObject thing, Contact contact)
        {
            for (int i = 0; i < thing.Components.Count; i++)
                try { (thing.Components[i] as ICollisionEnter)?.OnCollisionEnter(contact); }
                catch (Exception error) { Log.Exception(error, thing.Components[i]); }
        }
    }
}
