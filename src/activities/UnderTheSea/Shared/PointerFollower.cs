namespace Mobbi.UnderTheSea;

/// <summary>Tracks the position and velocity of a dragged object as it follows a pointer.</summary>
sealed class PointerFollower
{
    readonly PointerEvent pointer;
    readonly Plane plane;

    /// <summary>Offset from the pointer to the object, which stays constant during the drag.</summary>
    readonly Vector3 offset;

    VelocityTracker tracker;

    /// <summary>Starts following a pointer.</summary>
    /// <param name="dragged">Object that the player is dragging.</param>
    /// <param name="plane">Drag plane of the object.</param>
    public PointerFollower(Transform dragged, PointerEvent pointer, Plane plane)
    {
        this.pointer = pointer;
        this.plane = plane;
        offset = dragged.Position - pointer.GetGrabPointOnPlane(plane);
        tracker = new(dragged.Position);
    }

    public Vector3 Position { get; private set; }

    /// <summary>Velocity of the drag, in units per second.</summary>
    public Vector3 Velocity => tracker.Velocity;

    /// <summary>Updates the position and velocity. Call this once per frame.</summary>
    public void Update()
    {
        Position = pointer.GetPointOnPlane(plane) + offset;
        tracker.Update(Position);
    }

    /// <summary>Whether the drag exceeds a horizontal or vertical speed.</summary>
    /// <param name="horizontalSpeed">Horizontal threshold, in units per second.</param>
    /// <param name="verticalSpeed">Vertical threshold, in units per second.</param>
    public bool IsFasterThan(float horizontalSpeed, float verticalSpeed) =>
        MathF.Abs(Velocity.X) > horizontalSpeed || MathF.Abs(Velocity.Y) > verticalSpeed;
}
