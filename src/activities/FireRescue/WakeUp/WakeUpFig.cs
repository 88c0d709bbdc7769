using static Mobbi.FireRescue.WakeUpSceneController;

namespace Mobbi.FireRescue;

/// <summary>
/// Base class for members of the fire brigade, who each have a place on the upper floor. When the alarm goes off, they take the slide down
/// and run around the garage. When it ends, they return to their places.
/// </summary>
abstract class WakeUpFig : MobbiTottle, ITriggerEnter
{
    /// <summary>Height of the fire station's upper floor, in units.</summary>
    public const float UpperLevelGroundY = 4;

    /// <summary>Z position of the figures' drag plane.</summary>
    public const float ZPlane = 2;

    // Range of x positions in which a figure on the drag plane would touch the slide, and z position of a figure in front of the slide.
    const float SlideLeft = 2.4f;
    const float SlideRight = 5.9f;
    const float SlideFrontZ = .2f;

    const float HopOffSeconds = .5f;
    const float SlideJumpSeconds = .25f;
    const float HomeJumpSeconds = .4f;
    const float BounceDistance = 3;
    const float KnockDistance = 2;
    const float SurpriseSeconds = .75f;

    /// <summary>Distance from the top of the slide within which a figure no longer holds up the next one, in units.</summary>
    const float SlideClearDistance = 1.5f;

    /// <summary>Stopping distance for a figure running back into the garage, in units.</summary>
    const float BoundsStoppingDistance = 1.41f;

    /// <summary>Stopping distance for a figure making way for the fire truck, in units.</summary>
    const float ArrivalDistance = .3f;

    /// <summary>Minimum distance that fire brigade members keep from each other, in units.</summary>
    const float NeighbourDistance = 1.5f;

    public float bounceOnButtMult = 2;

    /// <summary>Height of the figure's bounce at the end of the slide over normalised time (0 to 1).</summary>
    public KeyframeCurve bouncOnButtCurve = BounceOnButtState.BounceCurve;

    /// <summary>Height of the figure's jump to or from an attach point over normalised time (0 to 1).</summary>
    public KeyframeCurve jumpCurve = Utils.JumpCurve;

    /// <summary>
    /// Height of the figure's jump from the garage to the upper floor over normalised time (0 to 1). Clears the edge of the floor.
    /// </summary>
    public KeyframeCurve leapCurve = Utils.JumpCurve;

    /// <summary>The figure's place on the upper floor, which it returns to after an alarm.</summary>
    public AttachPoint home = null!;

    public PropHoldPoint pizzaHoldPoint = null!;

    /// <summary>Dream bubble shown above the figure while it sleeps.</summary>
    public DreamBubble dreams = null!;

    public AgentBounds groundLevelAgentBounds = null!;
    public AgentBounds upperLevelAgentBounds = null!;

    /// <summary>Marks the centre of the garage.</summary>
    public Transform insideBoundsPoint = null!;

    /// <summary>Marks the target position of the figure's current jump.</summary>
    public Transform jumpPoint = null!;

    public SteeredAiAgent Agent { get; private set; } = null!;

    public bool IsUpstairs { get; private set; }

    /// <summary>
    /// Whether the figure is on the slide or bouncing at its end. Neither an alarm nor the garage door can interrupt it during this time.
    /// </summary>
    public bool IsOnSlide { get; private set; }

    public bool IsSleeping => CurrentState is SleepingState;

    public bool IsHoldingPizza => !pizzaHoldPoint.IsAvailable;

    public bool IsInAIBounds => Agent.Bounds!.Contains(Transform.Position);

    protected static FireRescueSlide Slide => Firehouse.slide;

    static bool IsAlarmSounding => Firehouse.IsAlarmSounding;

    bool IsNearSlide => Vector3.Distance(Transform.Position, Firehouse.slideAttachPoint.Transform.Position) <= SlideClearDistance;

    bool IsNapping => CurrentState is SleepingState or FallingAsleepState or WakingUpState;

    /// <summary>Startles the figure, which throws its pizza away and runs around until the alarm ends.</summary>
    public virtual void FreakOut() => FreakOutAfter(null);

    /// <summary>Startles the figure, and optionally makes it wait for another figure to take the slide first.</summary>
    /// <param name="figureAhead">Figure that takes the slide first, or null.</param>
    public void FreakOutAfter(WakeUpFig? figureAhead)
    {
        if (!IsOnSlide && !IsDragging) StartTask(task => PanicAndFlee(task, figureAhead));
    }

    /// <summary>Makes the figure return to its place once it is idle. Called when the alarm ends.</summary>
    public virtual void CalmDown()
    {
        if (IsOnSlide || IsDragging || IsNapping) return;
        if (CurrentState is WalkingState) TrySetState(new IdleState());
        StartTask(task => JumpHome(task));
    }

    /// <summary>Makes an idle figure move into the garage, out of the fire truck's way.</summary>
    public void MakeWay()
    {
        if (IsIdle && !IsBusy) StartTask(RunIntoBoundsAndFaceCamera);
    }

    public void GoDownSlide()
    {
        if (!IsOnSlide) StartTask(RideSlide);
    }

    /// <summary>
    /// Makes the figure fall asleep once it is idle, if it is in the bed. Has no effect during an alarm, or while the figure is holding an
    /// object.
    /// </summary>
    public void GoToSleep() => WhenIdle(() =>
    {
        if (AttachPoint == Firehouse.bedAttachPoint && !IsAlarmSounding && !IsHoldingProp) TrySetState(new FallingAsleepState());
    });

    public void TossPizza()
    {
        foreach (var pizza in HeldProps.OfType<FR_Pizza>()) pizza.AnimatePizzaThrow();
    }

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        TurnToObjectState => !IsAttached && !IsDragging,
        FallingAsleepState => !IsAlarmSounding,
        FreakingState => IsNapping || IsIdle && !IsHoldingProp && !IsDragging,
        FigOnButtState => CurrentState is not FigOnButtState,
        JumpingState => !IsDragging,
        _ => base.CanEnterState(state),
    };

    public override bool Wander(float duration = 5, bool doRun = false, Action? doOnComplete = null, Action? doAlways = null) =>
        !IsInAir && !IsDragging && TrySetState(new WanderState(Agent, duration, doRun, doOnComplete, doAlways));

    /// <summary>
    /// Keeps a released figure on the drag plane, so that it cannot fall into the fire truck, out of the player's reach. A figure released
    /// at the slide lands in front of it, because it would get stuck inside.
    /// </summary>
    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        bool isAtSlide = position.X is > SlideLeft and < SlideRight;
        return (IsDragging ? position : position with { Z = isAtSlide ? SlideFrontZ : ZPlane }, rotation);
    }

    /// <summary>Knocks the figure over when the opening garage door hits it.</summary>
    public void HandleDoor()
    {
        if (IsUpstairs || CurrentState is not (IdleState or WalkingState)) return;
        PushExpression(HumanExpression.Surprised, SurpriseSeconds, overwritePreviousExpressions: true);
        TrySetState(new IdleState());
        StartTask(task => BounceAndRun(task, Transform.Position.Add(z: -KnockDistance)));
    }

    public void OnTriggerEnter(Collider other)
    {
        if (IsUpstairs || IsBusy || IsAttached) return;
        if (other.Get<WakeUpFig>() is not { IsUpstairs: false } neighbour) return;
        WhenIdle(() => MakeRoomFor(neighbour));
    }

    /// <summary>Coroutine for the figure's reaction to an alarm while it is awake and upstairs.</summary>
    protected abstract IEnumerator<Wait> FreakOutUpstairs(FigureTask task);

    protected override void OnCreated()
    {
        base.OnCreated();
        Agent = this.Require<SteeredAiAgent>();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SetUpperStairsSettings();
        AttachToPoint(home);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsSleeping == dreams.IsShown) return;
        if (IsSleeping) dreams.Dream();
        else dreams.Pop();
    }

    protected override Plane CreateDraggingPlane() => DragPlane.CreateThrough(new(0, 0, ZPlane));

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        ClearWhenIdleActions();
        SetGroundSettings();
    }

    protected override void HandleDragEnd(PointerEvent pointer)
    {
        if (IsAttached) SetUpperStairsSettings();
        if (IsAlarmSounding) FreakOut();
    }

    /// <summary>Makes the figure jump to a position, turning towards it in mid-air.</summary>
    protected Wait HopTo(FigureTask task, Vector3 position, float seconds, float height) => task.Step(onComplete =>
    {
        jumpPoint.Position = position;
        if (!JumpTo(jumpPoint, seconds, jumpCurve, height, onComplete)) return false;
        var offset = (position - Transform.Position).With(y: 0);
        if (offset.LengthSquared() > Numbers.Epsilon) Transform.RotateTo(Angle.LookRotation(offset), seconds);
        return true;
    });

    /// <summary>Makes the figure leave its place, run to the slide and slide down.</summary>
    /// <param name="sideOffset">Distance that the figure jumps to the right (along the x axis) when leaving its place, in units.</param>
    /// <param name="height">Height of this jump, in units.</param>
    /// <param name="stoppingDistance">Stopping distance from the top of the slide, in units.</param>
    protected IEnumerator<Wait> FleeDownSlide(FigureTask task, float sideOffset, float height, float stoppingDistance)
    {
        var top = Firehouse.slideAttachPoint;
        if (AttachPoint != top)
        {
            var position = top.Transform.Position with { X = MathF.Min(Transform.Position.X + sideOffset, top.Transform.Position.X) };
            yield return HopTo(task, position, HopOffSeconds, height);
            yield return task.Seek(top.Transform, stoppingDistance, doRun: true);
        }
        yield return Wait.For(RideSlide(task));
    }

    /// <summary>Makes the figure jump onto the slide, slide down, and bounce across the floor.</summary>
    IEnumerator<Wait> SlideDown(FigureTask task)
    {
        IsOnSlide = true;
        try
        {
            yield return HopTo(task, Slide.startSlidePoint.Position, SlideJumpSeconds, height: 1);
            Firehouse.PlayAudio(AudioId.SlidingDown);
            yield return task.Step(onComplete =>
            {
                Slide.SlideDown(this, _ => onComplete());
                return CurrentState is SlideAlongPathState;
            });
            SetGroundSettings();
            yield return Wait.For(Bounce(task, Transform.Position + Transform.Forward * BounceDistance));
        }
        finally { IsOnSlide = false; }
    }

    void SetUpperStairsSettings() => ChangeFloor(isUpstairs: true, UpperLevelGroundY, upperLevelAgentBounds);

    void SetGroundSettings() => ChangeFloor(isUpstairs: false, 0, groundLevelAgentBounds);

    void ChangeFloor(bool isUpstairs, float groundY, AgentBounds bounds)
    {
        IsUpstairs = isUpstairs;
        groundLevel = groundY;
        Agent.GroundY = groundY;
        Agent.Bounds = bounds;
    }

    void MakeRoomFor(WakeUpFig neighbour)
    {
        if (IsSitting || IsAttached || IsBusy) return;
        if (!IsInAIBounds)
        {
            StartTask(RunIntoBoundsAndFaceCamera);
            return;
        }
        Flee(neighbour.Transform, NeighbourDistance, doRun: !IsHoldingTwoHandedProp, () => WhenIdle(() => FaceCamera()));
    }

    bool FaceCamera(Action? onComplete = null) => TurnTo(Camera.GetCameraOf(this).Transform, onComplete);

    IEnumerator<Wait> Bounce(FigureTask task, Vector3 end)
    {
        Firehouse.PlayAudio(AudioId.HitTheGround);
        yield return task.Step(onComplete =>
            TrySetState(new BounceOnButtState(end with { Y = groundLevel }, onComplete, bounceOnButtMult, bouncOnButtCurve)));
    }

    IEnumerator<Wait> PanicAndFlee(FigureTask task, WakeUpFig? figureAhead)
    {
        bool wasNapping = IsNapping && Freak();
        yield return task.WaitUntilReady();
        TossPizza();
        if (IsAttached && !wasNapping) yield return task.PlayGesture(Freak);
        if (figureAhead is not null) yield return Wait.Until(() => !IsAlarmSounding || IsSlideClearOf(figureAhead));
        if (!IsAlarmSounding) yield break;
        yield return Wait.For(IsUpstairs ? FreakOutUpstairs(task) : RunAbout(task));
    }

    static bool IsSlideClearOf(WakeUpFig figureAhead) => !figureAhead.IsUpstairs || !figureAhead.IsBusy || figureAhead.IsNearSlide;

    IEnumerator<Wait> RideSlide(FigureTask task)
    {
        yield return Wait.For(SlideDown(task));
        yield return Wait.For(RunOrGoHome(task));
    }

    IEnumerator<Wait> BounceAndRun(FigureTask task, Vector3 end)
    {
        yield return Wait.For(Bounce(task, end));
        yield return Wait.For(RunOrGoHome(task));
    }

    IEnumerator<Wait> RunOrGoHome(FigureTask task) => IsAlarmSounding ? RunAbout(task) : JumpHome(task);

    /// <summary>Coroutine that makes the figure run around the garage until the alarm ends.</summary>
    IEnumerator<Wait> RunAbout(FigureTask task)
    {
        if (!IsInAIBounds) yield return Wait.For(RunIntoBounds(task, BoundsStoppingDistance));
        yield return task.Step(_ => IsAlarmSounding && Wander(float.MaxValue, doRun: true));
    }

    /// <summary>Makes a figure outside its walkable area run back into the garage. Ignores the bounds of the area on the way.</summary>
    IEnumerator<Wait> RunIntoBounds(FigureTask task, float stoppingDistance)
    {
        Agent.IgnoreBounds = true;
        try { yield return task.Seek(insideBoundsPoint, stoppingDistance, doRun: !IsHoldingTwoHandedProp); }
        finally { Agent.IgnoreBounds = false; }
    }

    IEnumerator<Wait> RunIntoBoundsAndFaceCamera(FigureTask task)
    {
        yield return Wait.For(RunIntoBounds(task, ArrivalDistance));
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
    }

    IEnumerator<Wait> JumpHome(FigureTask task)
    {
        yield return task.WaitUntilReady();
        if (AttachPoint == home || AttachPoint == Firehouse.bedAttachPoint)
        {
            GoToSleep();
            yield break;
        }
        bool isDownstairs = !IsUpstairs;
        yield return task.Step(onComplete =>
        {
            bool isJumping = JumpToAttachPoint(home, HomeJumpSeconds, isDownstairs ? leapCurve : jumpCurve, curveMultiplier: 1, onComplete);
            if (!isJumping) return FaceCamera(onComplete);
            SetUpperStairsSettings();
            return true;
        });
    }
}
