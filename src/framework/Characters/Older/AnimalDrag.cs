namespace Mobbi;

/// <summary>State of the drag that moves an <see cref="Animal"/>: the target pose, the velocity, and the approach to a peg.</summary>
sealed class AnimalDrag
{
    /// <summary>
    /// Minimum distance from the left and right edges of the screen, in units. Otherwise, an animal dragged by an arm could end up out of
    /// reach.
    /// </summary>
    const float ScreenMargin = .5f;

    /// <summary>Rotation that the animal turns to.</summary>
    public Quaternion targetRotation;

    /// <summary>Movement onto the peg that the animal is dragged to.</summary>
    public SnapMotion approach = new(rush: .02f, settle: .08f);

    /// <summary>Whether the animal has been attached to a peg during the drag. That may be the one it came from.</summary>
    public bool wasDragAttached;

    readonly Camera? camera = Camera.Main;

    // Offset from the point under the pointer to the animal's position.
    readonly Vector3 offset;
    VelocityTracker velocityTracker;

    public AnimalDrag(PointerEvent pointer, Animal animal)
    {
        Pointer = pointer;
        Origin = animal.Seat;
        Target = animal.Transform.Position;
        targetRotation = animal.Transform.Rotation;
        offset = Target - (DragPlane.GetGrabPoint(pointer, Target, camera) ?? Target);
        velocityTracker = new(Target);
    }

    public PointerEvent Pointer { get; }

    /// <summary>Peg on which the animal was when the drag began, or null.</summary>
    public BaseSnapPeg? Origin { get; }

    /// <summary>Position to which the pointer drags the animal.</summary>
    public Vector3 Target { get; private set; }

    /// <summary>Velocity of the target position, in units per second.</summary>
    public Vector3 Velocity => velocityTracker.Velocity;

    /// <summary>Moves the target position to the pointer. Has no effect if the pointer is beside the plane.</summary>
    public void UpdateTarget(Plane plane, float floor)
    {
        if (camera is null || plane.GetPointUnder(Pointer, camera) is not { } point) return;
        Target = camera.ClampToView(point + offset, ScreenMargin, floor);
    }

    /// <summary>Measures the velocity. Must be called once per frame.</summary>
    public void UpdateVelocity() => velocityTracker.Update(Target);

    /// <summary>Restarts the measurement at a position, because the animal jumps when it leaves a peg.</summary>
    public void ResetVelocity(Vector3 position) => velocityTracker = new(position);
}
