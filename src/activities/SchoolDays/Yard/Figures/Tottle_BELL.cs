namespace Mobbi.SchoolDays;

/// <summary>
/// Kid or teacher in the schoolyard. Goes out and back inside when the bell rings, plays on free playground equipment during the break, and
/// dances during the disco. Going inside takes priority over everything else.
/// </summary>
public class Tottle_BELL : PracticeFigure
{
    public enum PlaygroundArea { Rocket, Whale, SeeSaw, Swing, None }

    /// <summary>Task that taps and the disco cannot interrupt.</summary>
    internal enum UninterruptibleTask { None, Coming, Leaving, Riding }

    /// <summary>
    /// Stopping distance from the figure's home position, in units. Zero, so that returning figures do not hide each other.
    /// </summary>
    internal const float HomeDistance = 0;

    /// <summary>Whether the figure is a kid rather than the teacher.</summary>
    public bool IsKid = true;

    /// <summary>Home position of the figure in the yard, where it stands when it is not playing.</summary>
    public Transform sceneStandingPoint = null!;

    /// <summary>Off-screen position where the figure waits between breaks.</summary>
    public Transform offSceneStandingPoint = null!;

    /// <summary>World-space z coordinate of the plane in which the figure is dragged.</summary>
    public float zDraggingPlane = -1;

    /// <summary>Height multiplier for the figure's bounces at the end of the slide.</summary>
    public float bounceOnButtMult = 2;

    internal readonly EquipmentVisit equipmentVisit;
    internal Vector3 initialRespawnPosition;
    readonly BreakWalk breakWalk;
    readonly YardRide ride;
    readonly YardDance dance;
    UninterruptibleTask uninterruptibleTask;
    bool canDance;
    bool isDancing;

    public Tottle_BELL()
    {
        equipmentVisit = new(this);
        breakWalk = new(this);
        ride = new(this);
        dance = new(this);
    }

    /// <summary>Whether the figure is in the yard rather than inside or on its way out.</summary>
    public bool IsOnScene { get; private set; }

    /// <summary>Playground equipment that the figure is currently on.</summary>
    public PlaygroundArea CurrentPlaygroundArea { get; set; } = PlaygroundArea.None;

    /// <summary>Whether the figure is free to start another action. False while the see-saw has thrown it into the air.</summary>
    public override bool IsIdle => base.IsIdle && !Yard.seeSaw.IsThrowing(this);

    public bool IsInDancingState => CurrentState is DiscoDanceLoopState or DiscoMoveState;

    /// <summary>Whether the figure is on the slide or in the rocket, and cannot leave until the ride ends.</summary>
    public bool IsOnRide => uninterruptibleTask == UninterruptibleTask.Riding || CurrentPlaygroundArea == PlaygroundArea.Rocket;

    /// <summary>Whether the figure is on its way back inside.</summary>
    public bool IsLeaving => uninterruptibleTask == UninterruptibleTask.Leaving;

    protected static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>
    /// Whether the figure is standing free on the ground of the yard. False for figures that wait off-screen, so that they do not step
    /// aside for others.
    /// </summary>
    protected override bool IsFreeOnFloor => IsOnScene && base.IsFreeOnFloor;

    protected override void OnStarted()
    {
        base.OnStarted();
        initialRespawnPosition = offSceneStandingPoint.Position;
        // A figure that has stepped aside may be hidden behind the slide, so it returns to its own place.
        this.Require<FigureCollisionHandler>().OnFleeComplete += _ =>
        {
            if (IsOnScene && !IsBusy && Yard.IsBreak && !Yard.IsDiscoDancing) GoToStandingPoint();
        };
    }

    public override bool CanEnterState(ITottleState? state)
    {
        bool isDance = state is DiscoDanceLoopState or DiscoMoveState;
        if (!isDance) return base.CanEnterState(state);
        bool isSittingDance = state is DiscoDanceSittingLoopState;
        return IsSitting == isSittingDance && canDance && Yard.IsActiveScene;
    }

    /// <summary>
    /// Sends the figure out into the yard, even if it is on its way inside. Does nothing if it is already there or on its way out.
    /// </summary>
    public virtual void EnterScene()
    {
        if (uninterruptibleTask != UninterruptibleTask.Coming && (!IsOnScene || IsLeaving)) StartTask(breakWalk.GoOut);
    }

    /// <summary>Makes the figure leave its seat and go inside. Does nothing during a ride.</summary>
    public virtual void LeaveScene()
    {
        canDance = false;
        if (IsOnRide || IsLeaving) return;
        Sound.PlayIfIdle(VO.character_startled, Transform);
        StartTask(breakWalk.GoInside);
    }

    /// <summary>Makes the figure run inside because it is late, for example after a ride that outlasted the break.</summary>
    public virtual void LeaveSceneLate()
    {
        if (IsLeaving) return;
        canDance = false;
        Sound.PlayIfIdle(VO.character_uh_oh, Transform);
        StartTask(breakWalk.HurryInside);
    }

    /// <summary>Makes the figure dance if the disco is on and the figure is free.</summary>
    public virtual void DiscoDance()
    {
        if (!Yard.IsDiscoDancing || IsOnRide || IsLeaving || !canDance) return;
        isDancing = true;
        Yard.CancelTimeout();
        StartTask(dance.Begin);
    }

    /// <summary>Makes the figure stop dancing.</summary>
    public virtual void BackFromDisco()
    {
        if (!isDancing) return;
        isDancing = false;
        Yard.ResetTimeout();
        if (!IsOnRide && IsInDancingState) TrySetState(new IdleState());
    }

    /// <summary>Makes the figure run back to its home position in the yard.</summary>
    public virtual void GoToStandingPoint() => StartTask(RunToStandingPoint);

    /// <summary>Task coroutine: the figure runs back to its home position in the yard.</summary>
    internal IEnumerator<Wait> RunToStandingPoint(FigureTask task)
    {
        yield return task.Seek(sceneStandingPoint, HomeDistance, doRun: true);
        yield return task.TurnTo(Viewer);
    }

    /// <summary>Makes the figure slide down the whale and bounce along on its bottom.</summary>
    public void GoDownSlide(WhaleController_BELL slide) => StartTask(task => ride.SlideDown(task, slide));

    /// <summary>Marks the figure as inside the rocket and makes it untouchable. Called when the figure has jumped in.</summary>
    public void JumpedInTheRocket()
    {
        StopTask();
        CurrentPlaygroundArea = PlaygroundArea.Rocket;
        CanLookAround = false;
        ResetNeck();
        IsTouchable = false;
    }

    /// <summary>Makes the figure jump out of the rocket.</summary>
    /// <param name="target">Landing position.</param>
    public void JumpOutRocket(Transform target) => StartTask(task => ride.LeaveRocket(task, target));

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        // The player may have dragged the figure onto the equipment before the figure arrived in the yard on its own.
        SetInYard(true);
        if (Yard.IsDiscoDancing) WhenIdle(DiscoDance);
    }

    protected override Plane CreateDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zDraggingPlane));

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        isDancing = false;
        Yard.ResetTimeout();
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        Yard.ResetTimeout();
        if (Yard.IsDiscoDancing) WhenIdle(DiscoDance);
    }

    protected override void HandleTap()
    {
        Yard.ResetTimeout();
        TapOccupiedEquipment();
        bool canGoPlaying = !IsAttached && !IsOnRide && !IsInDancingState;
        if (canGoPlaying) GoToFreeEquipment();
        base.HandleTap();
    }

    /// <summary>Passes a tap on the figure on to the see-saw or swing that it is sitting on.</summary>
    void TapOccupiedEquipment()
    {
        switch (CurrentPlaygroundArea)
        {
            case PlaygroundArea.SeeSaw: Yard.seeSaw.OnTouched(); break;
            case PlaygroundArea.Swing: Yard.swing.HandleOnTap(); break;
        }
    }

    void GoToFreeEquipment()
    {
        if (Yard.GetRandomPlaygroundAreaAttachpoint(this) is not { } spot) return;
        StartTaskOnTap(task => equipmentVisit.RunAndJumpOnto(task, spot.Point, spot.Area));
    }

    /// <summary>Sets whether the figure is in the yard. Figures can only dance there.</summary>
    internal void SetInYard(bool isInYard)
    {
        IsOnScene = isInYard;
        canDance = isInYard;
    }

    /// <summary>Marks the current task as uninterruptible and makes the figure untouchable.</summary>
    internal void BeginUninterruptible(UninterruptibleTask task)
    {
        uninterruptibleTask = task;
        IsTouchable = false;
    }

    internal void EndUninterruptible()
    {
        uninterruptibleTask = UninterruptibleTask.None;
        IsTouchable = true;
    }

    /// <summary>Plays the figure's cheer on its way out into the yard.</summary>
    internal virtual void PlayCelebrationSound() =>
        Sound.PlayIfIdle(GameRandom.Happens(.5f) ? VO.character_celebrate : VO.character_weee, Transform);

    /// <summary>Starts the figure's next task after a ride: going inside, dancing, or returning to its home position.</summary>
    internal void ContinueAfterRide()
    {
        if (!Yard.IsBreak) LeaveSceneLate();
        else if (Yard.IsDiscoDancing) DiscoDance();
        else GoToStandingPoint();
    }
}
