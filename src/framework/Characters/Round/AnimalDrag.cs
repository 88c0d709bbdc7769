namespace Mobbi;

/// <summary>State of an ongoing drag of an <see cref="Animal"/>: target pose, velocity and snapping to a peg.</summary>
sealed class AnimalDrag
{
    /// <summary>
    /// Minimum distance of a dragged animal from the left and right screen edges, in units. Keeps the animal within the player's reach.
    /// </summary>
    const float ScreenMargin = .5f;

    readonly Camera? camera = Camera.Main;

    readonly GrabOffset grabOffset;
    VelocityTracker velocityTracker;
    SnapMotion snapMotion = new(approachTime: .02f, sinkTime: .08f);

    public AnimalDrag(PointerEvent pointer, Animal animal)
    {
        Pointer = pointer;
        Target = animal.Transform.Position;
        TargetRotation = animal.Transform.Rotation;
        grabOffset = new(pointer, animal.Transform, camera);
        velocityTracker = new(Target);
    }

    public PointerEvent Pointer { get; }

    /// <summary>World position to which the pointer drags the animal.</summary>
    public Vector3 Target { get; private set; }

    /// <summary>Target rotation of the dragged animal.</summary>
    public Quaternion TargetRotation { get; set; }

    /// <summary>Whether the animal is on its way to a peg and has not snapped on yet.</summary>
    public bool IsSnapping => snapMotion.IsMoving;

    /// <summary>Whether the animal has been attached to any peg during the drag, including the one it came from.</summary>
    public bool HasBegunSnap { get; private set; }

    /// <summary>Drag velocity of the animal, in units per second. Measured at <see cref="Target"/>.</summary>
    public Vector3 Velocity => velocityTracker.Velocity;

    /// <summary>Updates <see cref="Target"/> from the pointer. Does nothing if the pointer does not hit the drag plane.</summary>
    /// <param name="plane">Plane in which the animal is dragged.</param>
    /// <param name="floor">Y coordinate of the floor, in world space.</param>
    public void UpdateTarget(Plane plane, float floor)
    {
        if (camera is null || plane.GetPointUnder(Pointer, camera) is not { } point) return;
        Target = camera.ClampToView(point + grabOffset.GetCurrent(Pointer), ScreenMargin, floor);
    }

    /// <summary>Updates the drag velocity. Must be called once per frame.</summary>
    public void UpdateVelocity() => velocityTracker.Update(Target);

    /// <summary>Starts moving the animal to the peg to which it has just been attached.</summary>
    public void BeginSnap()
    {
        snapMotion.Begin();
        HasBegunSnap = true;
    }

    /// <summary>
    /// Cancels snapping when the player pulls the animal off a peg. Restarts the velocity tracking at the given position, so that the jump
    /// off the peg does not count as drag velocity.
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
