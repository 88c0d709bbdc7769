namespace Toybox.Examples;

/// <summary>Swims toward the finger that holds it, as far as the <see cref="Shaft"/> has room.</summary>
public sealed class Submarine : Friend
{
    const float Pace = 9, Lag = .3f;

    // From its keel up to where a finger holds it.
    static readonly Vector3 middle = new(0, 1.5f, 0);

    PointerEvent? finger;
    Vector3 goal, speed;

    public Submarine()
    {
        move = call = "Wobble";
        sound = callSound = "sfx_or_submarine_radar_ping";
    }

    public Vector3 Middle => Transform.Position + middle;

    /// <summary>Whenever no finger holds it, it goes back to the mouth of the cave.</summary>
    public bool IsHomeward { get; set; }

    protected override void OnStarted()
    {
        IsDraggable = true;
        goal = Transform.Position;
    }

    protected override void HandleDragBegin(PointerEvent eventData) => finger = eventData;

    protected override void HandleDragEnd(PointerEvent eventData) => finger = null;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (finger is not null && IsDragging)
        {
            var ray = Camera.Main!.RayThrough(finger.Position);
            goal = ray.At(-ray.From.Z / ray.Way.Z) - middle;
        }
        else if (IsHomeward) goal = Shaft.At(Shaft.Top);
        var way = Shaft.Within(goal) - Transform.Position;
        var next = Transform.Position + way.Unit() * MathF.Min(way.Length(), Pace * Lag);
        Transform.Position = Shaft.Within(Smooth.Damp(Transform.Position, next, ref speed, Lag));
        Transform.Angles = new(-3 * speed.Y, 180 - 70 * Math.Clamp(1 + speed.X / 2, -1, 1), 0);
    }
}
