using static Mobbi.FireRescue.WakeUpSceneController;

namespace Mobbi.FireRescue;

/// <summary>
/// Somebody of the brigade. It has a place of its own upstairs, an errand for the alarm, which leads down the slide and round the garage,
/// and one for the all-clear, which leads home. Whichever the bell asks for takes the place of the other.
/// </summary>
abstract class WakeUpFig : MobbiTottle, ITriggerEnter
{
    /// <summary>The height of the upper floor, and the depth at which all are dragged.⧉2</summary>
    public const float UpperLevelGroundY = 4;
    public const float ZPlane = 2;

    const float HopOffSeconds = .5f;
    const float SlideJumpSeconds = .25f;
    const float HomeJumpSeconds = .4f;
    const float BounceDistance = 3;
    const float KnockDistance = 2;
    const float SurpriseSeconds = .75f;

    /// <summary>Within these distances of the slide it lets the next one set out, and of the middle of the garage it is inside.⧉2</summary>
    const float SlideClearDistance = 1.5f;
    const float InsideDistance = 1.41f;

    /// <summary>Within this distance of it, it leaves the way free for the engine.</summary>
    const float ArrivalDistance = .3f;

    /// <summary>At this distance from others it has room.</summary>
    const float RoomDistance = 1.5f;

    public float bounceOnButtMult = 2;

    /// <summary>The height of the bumps at the foot of the slide, from 0 to 1.</summary>
    public KeyCurve bouncOnButtCurve = BounceOnButtState.BounceCurve;

    /// <summary>The height of a jump from or to a place, from 0 to 1.</summary>
    public KeyCurve jumpCurve = Utils.JumpCurve;

    /// <summary>The same for the leap from the garage to the upper floor, which goes around its edge.</summary>
    public KeyCurve leapCurve = Utils.JumpCurve;

    /// <summary>Its own place, upstairs like all where it can be dropped.</summary>
    public AttachPoint home = null!;

    public PropHoldPoint pizzaHoldPoint = null!;

    /// <summary>Shown while it sleeps.</summary>
    public DreamBubble dreams = null!;

    public AgentBounds groundLevelAgentBounds = null!;
    public AgentBounds upperLevelAgentBounds = null!;

    /// <summary>A place well inside the garage.</summary>
    public Transform insideBoundsPoint = null!;

    /// <summary>Is moved to wherever it jumps.</summary>
    public Transform jumpPoint = null!;

    public SteeredAiAgent Agent { get; private set; } = null!;

    public bool IsUpstairs { get; private set; }

    /// <summary>On its way down and through the bumps at the end: neither the bell nor a door changes that.</summary>
    public bool IsOnSlide { get; private set; }

    public bool IsSleeping => CurrentState is SleepingState;

    public bool IsHoldingPizza => !pizzaHoldPoint.IsAvailable;

    public bool IsInAIBounds => Agent.Bounds!.Contains(Transform.Position);

    protected static FireRescueSlide Slide => Firehouse.slide;

    static bool IsSounding => Firehouse.IsSounding;

    bool IsNearSlide => Vector3.Distance(Transform.Position, Firehouse.slideAttachPoint.Transform.Position) <= SlideClearDistance;

    bool IsNapping => CurrentState is SleepingState or FallingAsleepState or WakingUpState;

    /// <summary>Starts up, throws its pizza away, and then does what it does in an alarm.</summary>
    public virtual void FreakOut() => FreakOutAfter(null);

    /// <param name="first">Somebody whom it lets go to the slide before it.</param>
    public void FreakOutAfter(WakeUpFig? first)
    {
        if (!IsOnSlide && !IsDragging) Do(task => RunWild(task, first));
    }

    /// <summary>Goes home, as soon as it has time.</summary>
    public virtual void CalmDown()
    {
        if (IsOnSlide || IsDragging || IsNapping) return;
        if (CurrentState is WalkingState) TrySetState(new IdleState());
        Do(task => JumpHome(task));
    }

    /// <summary>Runs past an engine that wants to get out: before it there is no room to flee.</summary>
    public void MakeWay()
    {
        if (IsIdle && !IsBusy) Do(ComeInside);
    }

    public void GoDownSlide()
    {
        if (!IsOnSlide) Do(RideSlide);
    }

    /// <summary>In the bed, unless there is an alarm or a pizza.</summary>
    public void GoToSleep() => WhenIdle(() =>
    {
        if (AttachPoint == Firehouse.bedAttachPoint && !IsSounding && !IsHoldingProp) TrySetState(new FallingAsleepState());
    });

    public void TossPizza()
    {
        foreach (var pizza in HeldProps.OfType<FR_Pizza>()) pizza.AnimatePizzaThrow();
    }

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        TurnToObjectState => !IsAttached && !IsDragging,
        FallingAsleepState => !IsSounding,
        FreakingState => IsNapping || IsIdle && !IsHoldingProp && !IsDragging,
        FigOnButtState => CurrentState is not FigOnButtState,
        JumpingState => !IsDragging,
        _ => base.CanEnterState(state),
    };

    public override bool Wander(float duration = 5, bool doRun = false, Action? doOnComplete = null, Action? doAlways = null) =>
        !IsInAir && !IsDragging && TrySetState(new WanderState(Agent, duration, doRun, doOnComplete, doAlways));

    /// <summary>
    /// Whoever is let go at once has not come forward under the finger yet. Caught on the way up, it would fall into the engine, where
    /// none can take it up again.
    /// </summary>
    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (IsDragging ? position : position with { Z = ZPlane }, rotation);

    /// <summary>A door that swings open knocks it over.</summary>
    public void HandleDoor()
    {
        if (IsUpstairs || CurrentState is not (IdleState or WalkingState)) return;
        PushExpression(HumanExpression.Surprised, SurpriseSeconds, overwritePreviousExpressions: true);
        TrySetState(new IdleState());
        Do(task => Tumble(task, Transform.Position.Add(z: -KnockDistance)));
    }

    public void OnTriggerEnter(Collider other)
    {
        if (IsUpstairs || IsBusy || IsAttached || other.Get<WakeUpFig>() is not { IsUpstairs: false } neighbour) return;
        WhenIdle(() => MakeRoomFor(neighbour));
    }

    /// <summary>What it does upstairs in an alarm, once it is awake.</summary>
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

    protected override Plane CreateDraggingPlane() => DragPlane.Through(new(0, 0, ZPlane));

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        ClearWhenIdleActions();
        SetGroundSettings();
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (IsAttached) SetUpperStairsSettings();
        if (IsSounding) FreakOut();
    }

    /// <summary>Turns on its way to where it jumps.</summary>
    protected Wait HopTo(FigureTask task, Vector3 position, float seconds, float height) => task.Step(onComplete =>
    {
        jumpPoint.Position = position;
        if (!JumpTo(jumpPoint, seconds, jumpCurve, height, onComplete)) return false;
        var offset = (position - Transform.Position).With(y: 0);
        if (offset.LengthSquared() > Numbers.Epsilon) Transform.RotateTo(Angle.LookRotation(offset), seconds);
        return true;
    });

    /// <summary>Off its place, over to the slide, and down. Whoever stands at its top is there already.</summary>
    /// <param name="sideOffset">How far to the right it jumps.</param>
    /// <param name="near">The distance from the top at which it slows down.</param>
    protected IEnumerator<Wait> RunToSlide(FigureTask task, float sideOffset, float height, float near)
    {
        var top = Firehouse.slideAttachPoint;
        if (AttachPoint != top)
        {
            var position = top.Transform.Position with { X = MathF.Min(Transform.Position.X + sideOffset, top.Transform.Position.X) };
            yield return HopTo(task, position, HopOffSeconds, height);
            yield return task.Seek(top.Transform, near, doRun: true);
        }
        yield return Wait.For(SlideDown(task));
        yield return Wait.For(RunOrGoHome(task));
    }

    /// <summary>Onto the start of the slide, down, and on over the floor on its bottom.</summary>
    IEnumerator<Wait> SlideDown(FigureTask task)
    {
        IsOnSlide = true;
        try
        {
            yield return HopTo(task, Slide.startSlidePoint.Position, SlideJumpSeconds, 1);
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

    void SetUpperStairsSettings() => Settle(isUpstairs: true, UpperLevelGroundY, upperLevelAgentBounds);

    void SetGroundSettings() => Settle(isUpstairs: false, 0, groundLevelAgentBounds);

    void Settle(bool isUpstairs, float ground, AgentBounds bounds)
    {
        IsUpstairs = isUpstairs;
        groundLevel = ground;
        Agent.GroundY = ground;
        Agent.Bounds = bounds;
    }

    void MakeRoomFor(WakeUpFig neighbour)
    {
        if (IsSitting || IsAttached || IsBusy) return;
        if (IsInAIBounds) Flee(neighbour.Transform, RoomDistance, doRun: !IsHoldingTwoHandedProp, () => WhenIdle(() => FaceCamera()));
        else Do(ComeInside);
    }

    bool FaceCamera(Action? onComplete = null) => TurnTo(Camera.For(this).Transform, onComplete);

    IEnumerator<Wait> Bounce(FigureTask task, Vector3 end)
    {
        Firehouse.PlayAudio(AudioId.HitTheGround);
        yield return task.Step(onComplete =>
            TrySetState(new BounceOnButtState(end with { Y = groundLevel }, bouncOnButtCurve, bounceOnButtMult, onComplete)));
    }

    IEnumerator<Wait> RunWild(FigureTask task, WakeUpFig? first)
    {
        bool wasNapping = IsNapping && Freak();
        yield return task.Idle();
        TossPizza();
        if (IsAttached && !wasNapping) yield return task.Gesture(Freak);
        if (first is not null) yield return Wait.Until(() => !IsSounding || !first.IsUpstairs || !first.IsBusy || first.IsNearSlide);
        if (!IsSounding) yield break;
        yield return Wait.For(IsUpstairs ? FreakOutUpstairs(task) : RunAbout(task));
    }

    IEnumerator<Wait> RideSlide(FigureTask task)
    {
        yield return Wait.For(SlideDown(task));
        yield return Wait.For(RunOrGoHome(task));
    }

    IEnumerator<Wait> Tumble(FigureTask task, Vector3 end)
    {
        yield return Wait.For(Bounce(task, end));
        yield return Wait.For(RunOrGoHome(task));
    }

    IEnumerator<Wait> RunOrGoHome(FigureTask task) => IsSounding ? RunAbout(task) : JumpHome(task);

    /// <summary>Round and round the garage for as long as the bell rings.</summary>
    IEnumerator<Wait> RunAbout(FigureTask task)
    {
        if (!IsInAIBounds) yield return Wait.For(RunInside(task, InsideDistance));
        yield return task.Step(_ => IsSounding && Wander(float.MaxValue, doRun: true));
    }

    /// <summary>From beside the floor that its agent knows, where it would be set onto the edge of that.</summary>
    IEnumerator<Wait> RunInside(FigureTask task, float stoppingDistance)
    {
        Agent.IgnoreBounds = true;
        try { yield return task.Seek(insideBoundsPoint, stoppingDistance, doRun: !IsHoldingTwoHandedProp); }
        finally { Agent.IgnoreBounds = false; }
    }

    IEnumerator<Wait> ComeInside(FigureTask task)
    {
        yield return Wait.For(RunInside(task, ArrivalDistance));
        yield return task.TurnTo(Camera.For(this).Transform);
    }

    IEnumerator<Wait> JumpHome(FigureTask task)
    {
        yield return task.Idle();
        if (AttachPoint == home || AttachPoint == Firehouse.bedAttachPoint)
        {
            GoToSleep();
            yield break;
        }
        bool isBelow = !IsUpstairs;
        yield return task.Step(onComplete =>
        {
            // Only whoever really goes up counts as one who is there.
            if (!JumpToAttachPoint(home, HomeJumpSeconds, isBelow ? leapCurve : jumpCurve, 1, onComplete))
                return FaceCamera(onComplete);
            SetUpperStairsSettings();
            return true;
        });
    }
}
