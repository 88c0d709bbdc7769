namespace Mobbi;

/// <summary>State of a drag that moves an <see cref="Animal"/>: the target pose, the velocity, and the movement to a peg.</summary>
sealed class AnimalDrag
{
    /// <summary>
    /// Minimum distance between a dragged animal and the left and right edges of the screen, in units. The animal stays within reach of the
    /// player.
    /// </summary>
    const float ScreenMargin = .5f;

    readonly Camera? camera = Camera.Main;

    // Offset from the grabbed point to the position of the animal.
    readonly Vector3 offset;
    VelocityTracker velocityTracker;
    SnapMotion snapMotion = new(approachTime: .02f, sinkTime: .08f);

    public AnimalDrag(PointerEvent pointer, Animal animal)
    {
        Pointer = pointer;
        InitialPeg = animal.Seat;
        Target = animal.Transform.Position;
        TargetRotation = animal.Transform.Rotation;
        offset = Target - (DragPlane.GetGrabPoint(pointer, Target, camera) ?? Target);
        velocityTracker = new(Target);
    }

    public PointerEvent Pointer { get; }

    /// <summary>Time at which the drag began, in seconds, regardless of <see cref="Time.Scale"/>.</summary>
    public double StartTime { get; } = Time.UnscaledNow;

    /// <summary>Peg to which the animal was attached when the drag began, or null.</summary>
    public BaseSnapPeg? InitialPeg { get; }

    /// <summary>Position to which the pointer drags the animal.</summary>
    public Vector3 Target { get; private set; }

    /// <summary>Target rotation of the dragged animal.</summary>
    public Quaternion TargetRotation { get; set; }

    /// <summary>Whether the animal is moving to a peg and has not snapped yet.</summary>
    public bool IsSnapping => snapMotion.IsMoving;

    /// <summary>Whether the animal has been attached to a peg during the drag, which may be its original peg.</summary>
    public bool HasBegunSnap { get; private set; }

    /// <summary>Velocity of the position to which the pointer drags the animal, in units per second.</summary>
    public Vector3 Velocity => velocityTracker.Velocity;

    /// <summary>Updates the position to which the animal is dragged. Has no effect if the pointer does not hit the drag plane.</summary>
    /// <param name="plane">Plane in which the animal is dragged.</param>
    /// <param name="floor">Y coordinate of the floor, in world space.</param>
    public void UpdateTarget(Plane plane, float floor)
    {
        if (camera is null || plane.GetPointUnder(Pointer, camera) is not { } point) return;
        Target = camera.ClampToView(point + offset, ScreenMargin, floor);
    }

    /// <summary>Measures the velocity of the drag. Must be called once per frame.</summary>
    public void UpdateVelocity() => velocityTracker.Update(Target);

    /// <summary>Starts the movement of the animal to a peg to which it has just been attached.</summary>
    public void BeginSnap()
    {
        snapMotion.Begin();
        HasBegunSnap = true;
    }

    /// <summary>
    /// Cancels the movement to a peg when the player pulls the animal off it. Restarts the velocity tracking at the given position, so that
    /// the jump off the peg is not measured as drag velocity.
    /// </summary>
    public void CancelSnap(Vector3 position)
    {
        snapMotion.Cancel();
        velocityTracker = new(position);
    }

    /// <inheritdoc cref="SnapMotion.TrySnap"/>
    public bool TrySnap(Transform animal, Vector3 seat) => snapMotion.TrySnap(animal, seat);

    /// <inheritdoc cref="SnapMotion.AdvancePose"/>
    public (Vector3 Position, Quaternion Rotation) AdvanceSnap(Transform animal, Vector3 seat, Quaternion rotation, float hover) =>
        snapMotion.AdvancePose(animal, seat, rotation, hover);
}
