namespace Mobbi.AirplaneAdventures;

/// <summary>The moving walkway. A press stops it, taps make it fast and turn it round, and a drag gives it the finger's speed.</summary>
public sealed class HumanConveyorBelt : Component, IPointerDown, IPointerClick, IDragBegin, IDragEnd, ITriggerEnter, ITriggerStay,
    ITriggerExit
{
    // Shares of charWalkMaxSpeed.
    const float Normal = .9f, Fast = 2, Crawl = .1f, Slow = .5f;

    /// <summary>Whoever walks past it keeps so far away; within half of that it takes him along.</summary>
    const float Clearance = .9f;

    public AtTheAirportController airport = null!;
    public float charWalkMaxSpeed = 2;
    public Collider tread = null!;
    public BeltSlats beltRenderer = null!;

    /// <summary>Units a second along its forward direction.</summary>
    public float CurrentSpeed;

    PointerEvent? dragging;
    float? prevDragPos;
    float speedBeforInteraction;

    public Vector3 Velocity => Transform.Forward * CurrentSpeed;

    float WayBefore => speedBeforInteraction < 0 ? -1 : 1;

    /// <summary>Whoever stands there is taken along.</summary>
    public bool Carries(Vector3 place) => tread.Bounds is var box && box.Distance(place with { Y = box.Centre.Y }) < Clearance / 2;

    /// <summary>The next corner by which to walk past it, or none if it is not in the way.</summary>
    public Vector3? WayRound(Vector3 start, Vector3 to)
    {
        const float Near = .3f;
        var box = tread.Bounds;
        float behind = box.Max.Z + Clearance;
        var corner = (start.Z < behind - Near ? start : to) with { Z = behind };
        if (Vector3.Distance(start, corner) < Near) return null;
        for (float share = 0; share < 1; share += .05f)
            if (box.Distance(Vector3.Lerp(start, to, share)) < Clearance / 2) return corner;
        return null;
    }

    public void OnPointerDown(PointerEvent finger)
    {
        speedBeforInteraction = CurrentSpeed;
        CurrentSpeed = 0;
        Sound.Play("button_press", Transform);
    }

    public void OnPointerClick(PointerEvent finger)
    {
        if (finger.IsDragging) return;
        bool wasNormal = MathF.Abs(speedBeforInteraction) == Normal * charWalkMaxSpeed;
        CurrentSpeed = (wasNormal ? Fast : -Normal) * charWalkMaxSpeed * WayBefore;
        airport.ConveyorBeltSpeedChanged();
    }

    public void OnDragBegin(PointerEvent finger)
    {
        dragging = finger;
        prevDragPos = null;
    }

    public void OnDragEnd(PointerEvent finger)
    {
        if (finger == dragging) dragging = null;
        CurrentSpeed = Math.Clamp(CurrentSpeed, -Fast * charWalkMaxSpeed, Fast * charWalkMaxSpeed);
        if (MathF.Abs(CurrentSpeed) < Crawl * charWalkMaxSpeed) CurrentSpeed = Slow * charWalkMaxSpeed * WayBefore;
        airport.ConveyorBeltSpeedChanged();
    }

    public void OnTriggerEnter(Collider other) => other.Object.Get<ICanMoveOnConveyorBelt>()?.HandleConveyorBeltEnter(this);

    public void OnTriggerStay(Collider other)
    {
        other.Object.Get<ICanMoveOnConveyorBelt>()?.HandleConveyorBeltStay(this);
        if (other.Body is { IsDynamic: true } lying) lying.Velocity = lying.Velocity with { X = Velocity.X };
    }

    public void OnTriggerExit(Collider other) => other.Object.Get<ICanMoveOnConveyorBelt>()?.HandleConveyorBeltExit(this);

    protected override void OnStarted() => CurrentSpeed = Normal * charWalkMaxSpeed;

    protected override void OnUpdate()
    {
        if (dragging is not null && Time.Delta > 0
            && DragPlane.Through(Transform.Position).PointUnder(dragging, airport.MainCam) is { } point)
        {
            CurrentSpeed = ((prevDragPos ?? point.X) - point.X) / Time.Delta;
            prevDragPos = point.X;
        }
        beltRenderer.Roll(Velocity.X * Time.Delta);
    }
}
