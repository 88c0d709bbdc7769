namespace Mobbi.UnderTheSea;

/// <summary>Position and velocity at which a dragged object follows a pointer.</summary>
sealed class PointerFollower
{
    readonly PointerEvent pointer;
    readonly Plane plane;

    /// <summary>Offset from the pointer to the object, which stays the same during the drag.</summary>
    readonly Vector3 offset;

    VelocityTracker tracker;

    /// <summary>Starts to follow a pointer.</summary>
    /// <param name="dragged">Object that the player drags.</param>
    /// <param name="plane">Plane in which the object moves.</param>
    public PointerFollower(Transform dragged, PointerEvent pointer, Plane plane)
    {
        this.pointer = pointer;
        this.plane = plane;
        offset = dragged.Position - pointer.GetPointOnPlane(plane);
        tracker = new(dragged.Position);
    }

    public Vector3 Position { get; private set; }

    /// <summary>Velocity of the drag, in units per second.</summary>
    public Vector3 Velocity => tracker.Velocity;

    /// <summary>Updates the position and the velocity. Called once per frame.</summary>
    public void Update()
    {
        Position = pointer.GetPointOnPlane(plane) + offset;
        tracker.Update(Position);
    }

    /// <summary>Returns whether the drag exceeds a horizontal or a vertical speed, in units per second.</summary>
    public bool IsFasterThan(float horizontalSpeed, float verticalSpeed) =>
        MathF.Abs(Velocity.X) > horizontalSpeed || MathF.Abs(Velocity.Y) > verticalSpeed;
}
