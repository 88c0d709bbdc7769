namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Moving walkway at the airport. Pressing stops it, tapping changes its speed and direction, and dragging moves it by hand.
/// </summary>
public sealed class HumanConveyorBelt : Component, IPointerDown, IPointerClick, IDragBegin, IDragEnd, ITriggerEnter, ITriggerStay,
    ITriggerExit
{
    public AtTheAirportController airport = null!;

    /// <summary>Maximum walking speed of the visitors, in units per second. All belt speeds are multiples of it.</summary>
    public float charWalkMaxSpeed = 2;

    public Collider beltCollider = null!;
    public BeltSlats beltRenderer = null!;

    /// <summary>Current speed of the belt, in units per second: positive to the left, negative to the right.</summary>
    public float CurrentSpeed;

    PointerEvent? dragPointer;
    float? prevDragPos;
    float speedBeforInteraction;

    public Vector3 Velocity => Transform.Forward * CurrentSpeed;

    float NormalSpeed => .9f * charWalkMaxSpeed;

    float FastSpeed => 2 * charWalkMaxSpeed;

    /// <summary>Speed to which the belt is reset after a drag has almost stopped it, in units per second.</summary>
    float SlowSpeed => .5f * charWalkMaxSpeed;

    /// <summary>Speed below which the belt counts as almost stopped, in units per second.</summary>
    float MinSpeed => .1f * charWalkMaxSpeed;

    ConveyorBeltArea Area => field ??= new(beltCollider);

    float PreviousDirection => speedBeforInteraction < 0 ? -1 : 1;

    protected override void OnStarted() => CurrentSpeed = NormalSpeed;

    public void OnPointerDown(PointerEvent pointer)
    {
        speedBeforInteraction = CurrentSpeed;
        CurrentSpeed = 0;
        Sound.Play("button_press", Transform);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.IsDragging) return;
        // Taps alternate: one speeds the belt up, and the next one reverses it at its normal speed.
        bool wasAtNormalSpeed = MathF.Abs(speedBeforInteraction) == NormalSpeed;
        CurrentSpeed = wasAtNormalSpeed ? FastSpeed * PreviousDirection : NormalSpeed * -PreviousDirection;
        airport.ConveyorBeltSpeedChanged();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        dragPointer = pointer;
        prevDragPos = null;
    }

    protected override void OnUpdate()
    {
        if (dragPointer is { } pointer) FollowPointer(pointer);
        beltRenderer.Scroll(Velocity.X * Time.Delta);
    }

    void FollowPointer(PointerEvent pointer)
    {
        if (Time.Delta <= 0) return;
        if (DragPlane.CreateThrough(Transform.Position).GetPointUnder(pointer, airport.MainCam) is not { } point) return;
        CurrentSpeed = ((prevDragPos ?? point.X) - point.X) / Time.Delta;
        prevDragPos = point.X;
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        if (pointer == dragPointer) dragPointer = null;
        CurrentSpeed = Math.Clamp(CurrentSpeed, -FastSpeed, FastSpeed);
        if (MathF.Abs(CurrentSpeed) < MinSpeed) CurrentSpeed = SlowSpeed * PreviousDirection;
        airport.ConveyorBeltSpeedChanged();
    }

    public void OnTriggerEnter(Collider other) => other.Object.Get<ICanMoveOnConveyorBelt>()?.HandleConveyorBeltEnter(this);

    public void OnTriggerStay(Collider other)
    {
        other.Object.Get<ICanMoveOnConveyorBelt>()?.HandleConveyorBeltStay(this);
        if (other.Body is { IsDynamic: true } body) body.Velocity = body.Velocity with { X = Velocity.X };
    }

    public void OnTriggerExit(Collider other) => other.Object.Get<ICanMoveOnConveyorBelt>()?.HandleConveyorBeltExit(this);

    /// <summary>Whether the conveyor belt carries along a visitor at the given position.</summary>
    public bool IsCarrying(Vector3 position) => Area.IsCarrying(position);

    /// <summary>Returns the next waypoint of a detour around the conveyor belt, or null if the direct path is clear.</summary>
    public Vector3? FindDetour(Vector3 start, Vector3 target) => Area.FindDetour(start, target);
}
