namespace Mobbi.SchoolDays;

/// <summary>
/// Component for a child or teacher in the school playground. The figure goes outside or back inside when the bell rings. During the break,
/// it plays on unoccupied playground equipment, and dances while the disco is on. Going inside has priority over all other tasks.
/// </summary>
public class Tottle_BELL : PracticeFigure
{
    public enum PlaygroundArea { Rocket, Whale, SeeSaw, Swing, None }

    /// <summary>Task that the figure completes without being interrupted by taps or the disco.</summary>
    internal enum UninterruptibleTask { None, Coming, Leaving, Riding }

    /// <summary>
    /// Distance from its home position at which the returning figure stops, in units. 0, so that returning figures do not hide each other.
    /// </summary>
    internal const float HomeDistance = 0;

    /// <summary>Whether the figure is a child. False for the teacher.</summary>
    public bool IsKid = true;

    /// <summary>Home position of the figure in the yard.</summary>
    public Transform sceneStandingPoint = null!;

    /// <summary>Off-screen position at which the figure waits between breaks.</summary>
    public Transform offSceneStandingPoint = null!;

    /// <summary>Z coordinate in world space at which the figure is dragged.</summary>
    public float zDraggingPlane = -1;

    /// <summary>Multiplier for the height of the figure's bounces at the end of the slide.</summary>
    public float bounceOnButtMult = 2;

    internal readonly EquipmentVisit equipmentVisit;
    internal Vector3 initialRespawnPosition;
    readonly BreakWalk breakWalk;
    readonly YardRide ride;
    readonly YardDance dance;
    UninterruptibleTask uninterruptibleTask;
    bool canDance;
    bool isDancing;

    /// <summary>Attach point on playground equipment from which the player has dragged the figure, or null.</summary>
    AttachPoint? previousSeat;

    public Tottle_BELL()
    {
        equipmentVisit = new(this);
        breakWalk = new(this);
        ride = new(this);
        dance = new(this);
    }

    /// <summary>Whether the figure has arrived in the yard.</summary>
    public bool IsOnScene { get; private set; }

    /// <summary>Playground equipment on which the figure is playing.</summary>
    public PlaygroundArea CurrentPlaygroundArea { get; set; } = PlaygroundArea.None;

    /// <summary>Whether the figure can start another action. False while the see-saw throws the figure into the air.</summary>
    public override bool IsIdle => base.IsIdle && !Yard.seeSaw.IsThrowing(this);

    public bool IsInDancingState => CurrentState is DiscoDanceLoopState or DiscoMoveState;

    /// <summary>Whether the figure is on the slide or in the rocket, and must stay there until the end of the ride.</summary>
    public bool IsOnRide => uninterruptibleTask == UninterruptibleTask.Riding || CurrentPlaygroundArea == PlaygroundArea.Rocket;

    /// <summary>Whether the figure is on its way inside.</summary>
    public bool IsLeaving => uninterruptibleTask == UninterruptibleTask.Leaving;

    protected static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>
    /// Whether the figure is on the floor of the yard. False for figures that wait off the screen, so that they do not step aside for
    /// others.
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
    /// Sends the figure out into the yard, even if it is on its way inside. Has no effect if the figure is already there or on its way.
    /// </summary>
    public virtual void EnterScene()
    {
        if (uninterruptibleTask != UninterruptibleTask.Coming && (!IsOnScene || IsLeaving)) StartTask(breakWalk.GoOut);
    }

    /// <summary>Makes the figure leave its seat and go inside. Has no effect during a ride.</summary>
    public virtual void LeaveScene()
    {
        canDance = false;
        if (IsOnRide || IsLeaving) return;
        Sound.PlayIfIdle(VO.character_startled, Transform);
        StartTask(breakWalk.GoInside);
    }

    /// <summary>Makes the figure run inside, because it has missed the bell.</summary>
    public virtual void LeaveSceneLate()
    {
        if (IsLeaving) return;
        canDance = false;
        Sound.PlayIfIdle(VO.character_uh_oh, Transform);
        StartTask(breakWalk.HurryInside);
    }

    /// <summary>Makes the figure dance, if there is a disco and the figure is free.</summary>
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

    /// <summary>Makes the figure run to its home position in the yard.</summary>
    public virtual void GoToStandingPoint() => StartTask(RunToStandingPoint);

    IEnumerator<Wait> RunToStandingPoint(FigureTask task)
    {
        yield return task.Seek(sceneStandingPoint, HomeDistance, doRun: true);
        yield return task.TurnTo(Viewer);
    }

    /// <summary>Makes the figure slide down the whale and bounce on its bottom.</summary>
    public void GoDownSlide(WhaleController_BELL slide) => StartTask(task => ride.SlideDown(task, slide));

    /// <summary>Marks the figure as being in the rocket, and disables touches on it. Called when the figure has jumped in.</summary>
    public void JumpedInTheRocket()
    {
        StopTask();
        CurrentPlaygroundArea = PlaygroundArea.Rocket;
        CanLookAround = false;
        ResetNeck();
        IsTouchable = false;
    }

    /// <summary>Makes the figure jump out of the rocket to a target.</summary>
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
        previousSeat = AttachPoint;
        Yard.ResetTimeout();
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        Yard.ResetTimeout();
        if (!IsAttached && eventData is { IsDown: false }) equipmentVisit.SitOnBenchBehind(eventData, previousSeat);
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

    /// <summary>Forwards a tap on the figure to the see-saw or swing on which it sits.</summary>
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
        StartTask(task => equipmentVisit.RunAndJumpOnto(task, spot.Point, spot.Area));
    }

    /// <summary>Sets whether the figure is in the yard, where it can dance.</summary>
    internal void SetInYard(bool isInYard)
    {
        IsOnScene = isInYard;
        canDance = isInYard;
    }

    /// <summary>Starts a task that the player cannot interrupt by touching the figure.</summary>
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

    /// <summary>Makes the figure cheer on the way out into the yard.</summary>
    internal virtual void PlayCelebrationSound() =>
        Sound.PlayIfIdle(GameRandom.Happens(.5f) ? VO.character_celebrate : VO.character_weee, Transform);

    /// <summary>Starts the next task after a ride: going inside, dancing, or returning to the home position.</summary>
    internal void ContinueAfterRide()
    {
        if (!Yard.IsBreak) LeaveSceneLate();
        else if (Yard.IsDiscoDancing) DiscoDance();
        else GoToStandingPoint();
    }
}
