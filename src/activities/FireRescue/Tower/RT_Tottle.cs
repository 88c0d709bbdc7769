namespace Mobbi.FireRescue;

/// <summary>A figure of the tower: a finger leads it along its floor, and it never falls off. The volunteers are such figures.</summary>
class RT_Tottle : MobbiTottle
{
    const float ClimbSeconds = 1.1f;
    const float JumpOntoSlideSeconds = .25f;
    const float BumpLength = 3;

    /// <summary>The height of the bump at the end of the slide, from 0 to 1.</summary>
    public KeyCurve bounceOnButtCurve = BounceOnButtState.BounceCurve;

    float draggingPlaneDegrees;
    Vector3 draggingPlanePosition;

    /// <summary>How far a finger leads it along its floor.</summary>
    public Vector3 Left { get; set; }

    /// <inheritdoc cref="Left"/>
    public Vector3 Right { get; set; }

    /// <summary>What it is fed into.</summary>
    public PropHoldPoint? PizzaPoint => this.GetAllBelow<PropHoldPoint>().Find(static hand => hand.holdPosition == HoldPosition.BothHands);

    // Let go anywhere, it stands on its floor.
    public override bool IsInAir => false;

    /// <summary>Lets fingers lead it along an upright plane through a place. At 0 degrees that faces the viewer.</summary>
    public void SetDraggingPlane(float degrees, Vector3 position)
    {
        draggingPlaneDegrees = degrees;
        draggingPlanePosition = position;
        DraggingPlane = CreateDraggingPlane();
    }

    public virtual void SetGroundLevel(float value) => groundLevel = value;

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        JumpingState => !IsHoldingProp && !IsDragging,
        DefaultSeekState or SeekState or WanderState or FleeState or TurnToObjectState => !IsSitting && !IsAttached && !IsDragging,
        // A pizza in its hands keeps nobody from laughing here.
        FreakingState or FartingState or LaughingState or WavingState => IsIdle && !IsSitting,
        _ => base.CanEnterState(state),
    };

    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (position with { X = Math.Clamp(position.X, Left.X, Right.X), Y = groundLevel }, rotation);

    /// <summary>Climbs to a point and takes it. Only those with an agent can.</summary>
    public virtual bool Climb(AttachPoint point, Action? doOnComplete = null, Action? doAlways = null) =>
        this.Get<AiAgent>() is not null && GoOnto(point, doOnComplete, doAlways,
            (arrive, end) => TrySetState(new FireRescueClimbingState(point.Transform, ClimbSeconds, arrive, end)));

    /// <summary>Jumps onto the slide, rides it, and bumps along on its bottom at the end.</summary>
    /// <param name="then">What it does when it is down.</param>
    public FigureTask GoDownSlide(FireRescueSlide slide, Func<FigureTask, IEnumerator<Wait>> then)
    {
        SetGroundLevel(0);
        return Do(task => Ride(task, slide, then));
    }

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropHeld(prop, point);
        // Nobody waits for a tap when there is pizza.
        if (prop.TryGetComponent<Food>(out _)) propHolders.DidPerformTapReaction();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // From whatever height it is dropped, it is put down.
        dragHengHeight = 100;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // The pizza may have come while a finger led it along.
        if (IsIdle && IsHoldingProp) propHolders.DidPerformTapReaction();
    }

    protected override Plane CreateDraggingPlane()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(draggingPlaneDegrees));
        var normal = new Vector3(sin, 0, cos);
        return new(normal, -Vector3.Dot(normal, draggingPlanePosition));
    }

    IEnumerator<Wait> Ride(FigureTask task, FireRescueSlide slide, Func<FigureTask, IEnumerator<Wait>> then)
    {
        yield return task.Step(onComplete => JumpTo(slide.startSlidePoint, JumpOntoSlideSeconds, slide.jumpCurve, 1, onComplete));
        Sound.Fire("slide_down", Transform);
        yield return task.Step(onComplete =>
        {
            slide.SlideDown(this, _ => onComplete());
            return true;
        });
        var end = (Transform.Position + BumpLength * Transform.Forward) with { Y = groundLevel };
        Sound.Fire("character_collide_bump", Transform);
        yield return task.Step(onComplete => TrySetState(new BounceOnButtState(end, bounceOnButtCurve, doOnComplete: onComplete)));
        yield return Wait.For(then(task));
    }
}
