namespace Mobbi.SchoolDays;

/// <summary>
/// Somebody in the yard at break. The bell calls it out and in; in between it plays on whatever is free, and dances when there is a disco.
/// It has one errand at a time, and the way out goes before all others.
/// </summary>
public class Tottle_BELL : PracticeFigure
{
    public enum PlaygroundArea { Rocket, Whale, SeeSaw, Swing, None }

    enum Mission { None, Coming, Leaving, Riding }

    /// <summary>From how far it jumps onto things, so that nobody walks through them.⧉2</summary>
    const float RunUpDistance = 4;
    const float RocketRunUpDistance = 5;

    const float BounceLength = 3;
    const float SlideJump = .25f;

    /// <summary>Whoever comes back from the other side stands in the same place again, and not before somebody else.</summary>
    const float HomeDistance = 0;

    /// <summary>The teacher is none.</summary>
    public bool IsKid = true;

    /// <summary>Its own place in the yard, and the one just beside the picture.⧉2</summary>
    public Transform sceneStandingPoint = null!;
    public Transform offSceneStandingPoint = null!;

    /// <summary>The depth in which fingers carry it.</summary>
    public float zDraggingPlane = -1;

    public float bounceOnButtMult = 2;

    Vector3 initialRespawnPosition;
    Mission mission;
    bool isDancing;
    bool canDance;
    AttachPoint? takenFrom;

    /// <summary>It is out in the yard, and not only on its way.</summary>
    public bool IsOnScene { get; private set; }

    /// <summary>What it plays on.</summary>
    public PlaygroundArea CurrentPlaygroundArea { get; set; } = PlaygroundArea.None;

    /// <summary>Thrown up by the see-saw, it first comes down again, whoever calls.</summary>
    public override bool IsIdle => base.IsIdle && !Yard.seeSaw.IsThrowing(this);

    public bool IsInDancingState => CurrentState is DiscoDanceLoopState or DiscoFigureState;

    /// <summary>The slide, or the rocket, lets it go when it is over.</summary>
    public bool IsOnRide => mission == Mission.Riding || CurrentPlaygroundArea == PlaygroundArea.Rocket;

    /// <summary>Nobody needs to send it off again.</summary>
    public bool IsLeaving => mission == Mission.Leaving;

    protected static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>Put down just before it went in, it does not come back into the picture to make room.</summary>
    protected override bool IsOnFloor => IsOnScene && base.IsOnFloor;

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        DiscoDanceLoopState or DiscoFigureState => IsSitting == state is DiscoDanceSittingLoopState && canDance && Yard.IsActiveScene,
        _ => base.CanEnterState(state),
    };

    /// <summary>
    /// Runs out into the yard. Whoever is there, or comes already, is left alone; whoever was about to leave turns round.
    /// </summary>
    public virtual void EnterScene()
    {
        if (mission != Mission.Coming && (!IsOnScene || IsLeaving)) Do(ComeOut);
    }

    /// <summary>Leaves whatever it plays on and goes in.</summary>
    public virtual void LeaveScene()
    {
        canDance = false;
        if (IsOnRide || IsLeaving) return;
        Sound.PlayIfIdle(VO.character_startled, Transform);
        Do(task => GoIn(task, isLate: false));
    }

    /// <summary>The bell had rung long ago.</summary>
    public virtual void LeaveSceneLate()
    {
        if (IsLeaving) return;
        Sound.PlayIfIdle(VO.character_uh_oh, Transform);
        Do(task => GoIn(task, isLate: true));
    }

    /// <summary>The disco has begun, or it is free again while there is one.</summary>
    public virtual void DiscoDance()
    {
        if (!Yard.IsDiscoDancing || IsOnRide || IsLeaving || !canDance) return;
        isDancing = true;
        Yard.CancelTimeout();
        Do(Dance);
    }

    public virtual void BackFromDisco()
    {
        if (!isDancing) return;
        isDancing = false;
        Yard.ResetTimeout();
        if (!IsOnRide && IsInDancingState) TrySetState(new IdleState());
    }

    public virtual void GoToStandingPoint() => Do(ReturnToPlace);

    /// <summary>Slides down the whale and bounces on its bottom.</summary>
    public void GoDownSlide(WhaleController_BELL slide) => Do(task => SlideDown(task, slide));

    public void JumpedInTheRocket()
    {
        StopTask();
        CurrentPlaygroundArea = PlaygroundArea.Rocket;
        CanLookAround = false;
        ResetNeck();
        IsTouchable = false;
    }

    public void JumpOutRocket(Transform target) => Do(task => GetOut(task, target));

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        // Whoever plays on something is out, also if the bell has not called it yet.
        canDance = true;
        IsOnScene = true;
        if (Yard.IsDiscoDancing) WhenIdle(DiscoDance);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        initialRespawnPosition = offSceneStandingPoint.Position;
        // Whoever has made room for others may have ended behind the slide.
        this.Require<FigureCollisionHandler>().OnFleeComplete += _ =>
        {
            if (IsOnScene && !IsBusy && Yard.IsBreak && !Yard.IsDiscoDancing) GoToStandingPoint();
        };
    }

    protected override Plane CreateDraggingPlane() => DragPlane.Through(new(0, 0, zDraggingPlane));

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        isDancing = false;
        takenFrom = AttachPoint;
        Yard.ResetTimeout();
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        Yard.ResetTimeout();
        if (!IsAttached && eventData is { IsDown: false }) SitOnBenchBehind(eventData);
        if (Yard.IsDiscoDancing) WhenIdle(DiscoDance);
    }

    protected override void HandleTap()
    {
        Yard.ResetTimeout();
        if (CurrentPlaygroundArea == PlaygroundArea.SeeSaw) Yard.seeSaw.OnTouched();
        else if (CurrentPlaygroundArea == PlaygroundArea.Swing) Yard.swing.HandleOnTap();
        if (!IsAttached && !IsOnRide && !IsInDancingState && Yard.GetRandomPlaygroundAreaAttachpoint(this) is { } spot)
            Do(task => PlayOnEquipment(task, spot));
        base.HandleTap();
    }

    /// <summary>What it says on its way out.</summary>
    protected virtual void Rejoice() => Sound.PlayIfIdle(Chance.Happens(.5f) ? VO.character_celebrate : VO.character_weee, Transform);

    IEnumerator<Wait> ComeOut(FigureTask task)
    {
        mission = Mission.Coming;
        canDance = false;
        IsOnScene = false;
        IsTouchable = false;
        try
        {
            Rejoice();
            yield return task.Seek(sceneStandingPoint, HomeDistance, doRun: IsKid);
            yield return task.TurnTo(Viewer);
            IsOnScene = true;
            canDance = true;
            CurrentPlaygroundArea = PlaygroundArea.None;
        }
        finally
        {
            mission = Mission.None;
            IsTouchable = true;
        }
        WaveAt(null);
    }

    IEnumerator<Wait> GoIn(FigureTask task, bool isLate)
    {
        mission = Mission.Leaving;
        canDance = false;
        IsTouchable = false;
        try
        {
            // The call may come while it jumps onto something.
            yield return task.Idle();
            if (IsAttached) yield return HopOff(task);
            PushExpression(isLate ? HumanExpression.EmbarrassedRed : HumanExpression.Shy, isLate ? 2 : 5, true);
            var exit = offSceneStandingPoint;
            exit.Position = exit.Position with { Z = Transform.Position.Z };
            yield return task.TurnTo(exit);
            yield return task.Seek(exit, doRun: isLate);
            IsOnScene = false;
            exit.Position = initialRespawnPosition;
            Transform.Position = initialRespawnPosition;
        }
        finally
        {
            mission = Mission.None;
            IsTouchable = true;
        }
    }

    IEnumerator<Wait> PlayOnEquipment(FigureTask task, (AttachPoint Point, PlaygroundArea Area) spot)
    {
        bool isRocket = spot.Area == PlaygroundArea.Rocket;
        if (isRocket) Yard.rocket.door.OpenDoor();
        yield return task.TurnTo(spot.Point.Transform);
        yield return task.Seek(spot.Point.Transform, isRocket ? RocketRunUpDistance : RunUpDistance, doRun: true);
        // Nobody hits a seat that swings.
        if (spot.Area == PlaygroundArea.Swing) yield return Yard.swing.ComeToRest();
        yield return HopOnto(task, spot.Point, 1, 1);
    }

    IEnumerator<Wait> ReturnToPlace(FigureTask task)
    {
        yield return task.Seek(sceneStandingPoint, HomeDistance, doRun: true);
        yield return task.TurnTo(Viewer);
    }

    IEnumerator<Wait> Dance(FigureTask task)
    {
        if (IsAttached && CurrentPlaygroundArea is PlaygroundArea.Whale or PlaygroundArea.SeeSaw)
        {
            bool isWhale = CurrentPlaygroundArea == PlaygroundArea.Whale;
            yield return HopOff(task);
            if (isWhale) yield return task.Seek(sceneStandingPoint, HomeDistance, doRun: true);
        }
        if (!IsAttached) yield return task.TurnTo(Viewer);
        yield return task.Idle();
        if (Yard.IsDiscoDancing) TrySetState(IsSitting ? new DiscoDanceSittingLoopState() : new DiscoDanceLoopState(answersTaps: IsKid));
    }

    IEnumerator<Wait> SlideDown(FigureTask task, WhaleController_BELL slide)
    {
        mission = Mission.Riding;
        IsTouchable = false;
        try
        {
            yield return HopTo(task, () => slide.StartPoint, SlideJump, 1);
            IsTouchable = true;
            yield return task.Step(onComplete => slide.SlideDown(this, onComplete));
            var end = (Transform.Position + BounceLength * Transform.Forward) with { Y = groundLevel, Z = Transform.Position.Z };
            yield return task.Step(onComplete =>
                TrySetState(new BounceOnButtState(end, BounceOnButtState.BounceCurve, bounceOnButtMult, onComplete)));
        }
        finally
        {
            mission = Mission.None;
            IsTouchable = true;
        }
        Yard.Celebrate();
        ContinueAfterRide();
    }

    IEnumerator<Wait> GetOut(FigureTask task, Transform target)
    {
        try
        {
            yield return HopTo(task, () => target.Position, 1, 1);
            yield return task.TurnTo(Viewer);
        }
        finally
        {
            CurrentPlaygroundArea = PlaygroundArea.None;
            IsTouchable = true;
        }
        ContinueAfterRide();
    }

    /// <summary>Let go before the see-saw, its feet are on the ground, though it covers a bench that is up in the air.</summary>
    void SitOnBenchBehind(PointerEvent pointer)
    {
        if (!ScreenBounds.IsDrag(pointer)) return;
        var bench = new ScreenBounds(Object, Camera.Main!, pointer)
            .FindDropTarget(Yard.seeSaw.Attachpoints, bench => bench != takenFrom && bench.CanAttach(this));
        if (bench is null) return;
        AttachToPoint(bench);
        animator.IsInAir = false;
        animator.IsSitting = bench.shouldTriggerSit;
    }

    /// <summary>Down from what it sits on, to a place before that.</summary>
    Wait HopOff(FigureTask task) => CurrentPlaygroundArea switch
    {
        PlaygroundArea.Whale => HopTo(task, () => FloorAt(0, -3), 1, 1),
        PlaygroundArea.SeeSaw => HopTo(task, () => FloorAt(0, -2), .3f, 1),
        _ => HopTo(task, () => Yard.swingJumpPoint.Position, .3f, 1),
    };

    /// <summary>After a ride the bell decides what comes next.</summary>
    void ContinueAfterRide()
    {
        if (!Yard.IsBreak) LeaveSceneLate();
        else if (Yard.IsDiscoDancing) DiscoDance();
        else GoToStandingPoint();
    }
}
