namespace Mobbi.FireRescue;

/// <summary>
/// Figure in the rescue training that can only be dragged along its floor. Used for volunteers, and as the base class for the rescuer.
/// </summary>
class RT_Tottle : MobbiTottle
{
    const float ClimbSeconds = 1.1f;
    const float JumpOntoSlideSeconds = .25f;
    const float BumpLength = 3;

    /// <summary>Height of the figure's bounce at the end of the slide over normalised time (0 to 1).</summary>
    public KeyframeCurve bounceOnButtCurve = BounceOnButtState.BounceCurve;

    float draggingPlaneDegrees;
    Vector3 draggingPlanePosition;

    /// <summary>Left drag limit.</summary>
    public Vector3 Left { get; set; }

    /// <summary>Right drag limit.</summary>
    public Vector3 Right { get; set; }

    /// <summary>Two-handed attach point for a pizza, or null if the figure has none.</summary>
    public PropHoldPoint? PizzaPoint =>
        this.GetAllInChildren<PropHoldPoint>().Find(static hand => hand.holdPosition == HoldPosition.BothHands);

    // Always false, because a released figure stands on its floor.
    public override bool IsInAir => false;

    /// <summary>Sets the figure's vertical drag plane.</summary>
    /// <param name="degrees">Yaw of the plane in degrees. At 0, the plane faces the camera.</param>
    /// <param name="position">Any point on the plane.</param>
    public void SetDraggingPlane(float degrees, Vector3 position)
    {
        draggingPlaneDegrees = degrees;
        draggingPlanePosition = position;
        DraggingPlane = CreateDraggingPlane();
    }

    public virtual void SetGroundLevel(float value) => groundLevel = value;

    /// <summary>Confines the figure to a platform, where it can be dragged left and right.</summary>
    /// <param name="reach">Maximum distance from the centre of the platform, in units.</param>
    public void PlaceOn(Vector3 platform, float reach)
    {
        SetGroundLevel(platform.Y);
        SetDraggingPlane(0, platform);
        Left = platform.Add(x: -reach);
        Right = platform.Add(x: reach);
    }

    /// <summary>Cancels everything the figure is doing, and deactivates it until it is needed again.</summary>
    public void RemoveFromScene()
    {
        StopTask();
        CancelDrag();
        // Releases attach points that are still reserved for the figure.
        if (CurrentState is not null) TrySetState(new IdleState());
        Detach();
        Object.IsActive = false;
    }

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        JumpingState => !IsHoldingProp && !IsDragging,
        DefaultSeekState or SeekState or WanderState or FleeState or TurnToObjectState => !IsSitting && !IsAttached && !IsDragging,
        // Unlike in the base class, these states are possible while the figure holds a pizza.
        FreakingState or FartingState or LaughingState or WavingState => IsIdle && !IsSitting,
        _ => base.CanEnterState(state),
    };

    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (position with { X = Math.Clamp(position.X, Left.X, Right.X), Y = groundLevel }, rotation);

    /// <summary>
    /// Makes the figure climb to an attach point. Returns false if the figure cannot climb, for example because it has no
    /// <see cref="AiAgent"/>.
    /// </summary>
    public virtual bool Climb(AttachPoint point, Action? doOnComplete = null, Action? doAlways = null)
    {
        if (this.Get<AiAgent>() is null) return false;
        return MoveToAttachPoint(point, doOnComplete, doAlways, (onArrived, onEnded) =>
            TrySetState(new FireRescueClimbingState(point.Transform, ClimbSeconds, onArrived, onEnded)));
    }

    /// <summary>Makes the figure jump onto the slide, slide down, and bounce at the bottom.</summary>
    /// <param name="afterSlide">Coroutine that the figure runs afterwards.</param>
    public FigureTask GoDownSlide(FireRescueSlide slide, Func<FigureTask, IEnumerator<Wait>> afterSlide)
    {
        SetGroundLevel(0);
        return StartTask(task => RideSlide(task, slide, afterSlide));
    }

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropHeld(prop, point);
        // Makes the figure start eating immediately, and not only after a tap.
        if (prop.TryGetComponent<Food>(out _)) propHolders.DidPerformTapReaction();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Prevents the figure from falling, because no floor of the tower is this high.
        dragHengHeight = 100;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Starts eating if the figure has received a pizza during the drag.
        if (IsIdle && IsHoldingProp) propHolders.DidPerformTapReaction();
    }

    protected override Plane CreateDraggingPlane()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(draggingPlaneDegrees));
        var normal = new Vector3(sin, 0, cos);
        return new(normal, -Vector3.Dot(normal, draggingPlanePosition));
    }

    IEnumerator<Wait> RideSlide(FigureTask task, FireRescueSlide slide, Func<FigureTask, IEnumerator<Wait>> afterSlide)
    {
        yield return task.Step(onComplete =>
            JumpTo(slide.startSlidePoint, JumpOntoSlideSeconds, slide.jumpCurve, curveMultiplier: 1, onComplete));
        Sound.RaiseEvent("slide_down", Transform);
        yield return task.Step(onComplete =>
        {
            slide.SlideDown(this, _ => onComplete());
            return true;
        });
        var end = (Transform.Position + BumpLength * Transform.Forward) with { Y = groundLevel };
        Sound.RaiseEvent("character_collide_bump", Transform);
        yield return task.Step(onComplete => TrySetState(new BounceOnButtState(end, onComplete, curve: bounceOnButtCurve)));
        yield return Wait.For(afterSlide(task));
    }
}
