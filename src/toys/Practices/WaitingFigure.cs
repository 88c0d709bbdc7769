using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.States;
using Toybox.Toys.Household;

namespace Toybox.Toys.Practices;

/// <summary>
/// Base class for figures in a waiting room, who sit or play. A figure has one task at a time, and leaving takes precedence over all other
/// tasks.
/// </summary>
public abstract class WaitingFigure : PracticeFigure, IRepositionable
{
    protected const float JumpTime = .25f;

    /// <summary>Time during which a figure ignores free stools after the player has put it down, in seconds.</summary>
    const float DropPauseSeconds = 6;

    public float dragPlaneOffset;
    public TottleCollisionHandler? collisionHandler;

    StandingPlace? currentStandPosition;
    Coroutine? playAttempt;
    double dropPauseEnd;

    /// <summary>Waiting room of the figure, set by the room when the figure enters.</summary>
    public IWaitingRoom Room { get; internal set; } = null!;

    public bool IsLeavingScene { get; private set; }
    public IPlaything? CurrentNonDraggableProp { get; set; }

    /// <summary>
    /// Whether the figure is climbing up or sliding down the playroom slide. Only the player and the doctor can interrupt this.
    /// </summary>
    public bool IsOnSlide => Room.Playroom.Slide.HasRider(this);

    /// <summary>Whether the figure looks for a toy to play on (an <see cref="IPlaything"/>), rather than for a stool.</summary>
    public abstract bool WantsToPlay { get; }

    /// <summary>
    /// Whether the player has just put the figure down. It then ignores free stools, in case the player wants to move it further.
    /// </summary>
    internal bool WasJustDropped => Time.Now < dropPauseEnd;

    bool IRepositionable.CanStepAside =>
        (IsIdle || CurrentState is DiscoDanceLoopState or LaughingState) && IsFreeOnFloor && !IsLeavingScene && !IsOnSlide;

    public virtual bool HasTimeToPlay => true;

    /// <summary>Whether a tap sends the figure to the next free toy. Otherwise, the figure laughs or waves when tapped.</summary>
    protected virtual bool PlaysWhenTapped => WantsToPlay;

    /// <summary>Delay before an idle figure in the waiting room looks for something to do, in seconds.</summary>
    protected virtual float SecondsBeforePlaying => 10;

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        FigOnButtState => CurrentState is not FigOnButtState,
        TurnToObjectState => !IsSitting && !IsAttached && !IsDragging,
        _ => base.CanEnterState(state),
    };

    /// <summary>Starts a task of the figure. Does nothing and returns null if the figure is leaving or on the slide.</summary>
    public FigureTask? TryStartTask(Func<FigureTask, IEnumerator<Wait>> job)
    {
        if (IsLeavingScene || IsOnSlide) return null;
        RemoveFromStandPosition();
        return StartTask(job);
    }

    /// <summary>Returns whether the figure is on its way to a toy.</summary>
    internal bool IsGoingTo(IPlaything plaything) =>
        this is { IsBusy: true, IsOnSlide: false, IsLeavingScene: false } && CurrentNonDraggableProp == plaything;

    /// <summary>Starts an activity that takes precedence over playing, such as a dance. Returns false if there is none.</summary>
    public virtual bool TryAmbientActivity() => false;

    public void TryPlayAfterTime()
    {
        if (IsLeavingScene || playAttempt is { IsRunning: true }) return;
        // At the end of the delay, the figure may still be laughing or frightened.
        playAttempt = After(SecondsBeforePlaying, () => WhenIdle(PlayIfFree));
    }

    void PlayIfFree()
    {
        bool isFree = !IsBusy && !IsInAir && !IsAttached && !IsDragging;
        if (isFree && !TryAmbientActivity()) FindPlace();
    }

    public virtual void TryToGrabStool(AttachPoint stool) => TryStartTask(task => RunTo(task, stool, ShowDisappointment));
    public void RunAndAttach(AttachPoint attachPoint) => TryStartTask(task => RunTo(task, attachPoint, FindPlace));

    public void StandInPosition(StandingPlace? standPosition)
    {
        if (standPosition is null || IsLeavingScene) return;
        // Starting to walk frees the figure's current standing position, so occupy the new one only after that.
        GoToPositionAndLookTheCamera(standPosition.Transform);
        Occupy(standPosition);
    }

    void Occupy(StandingPlace place)
    {
        RemoveFromStandPosition();
        currentStandPosition = place;
        place.IsAvailable = false;
    }

    public void GoToPositionAndLookTheCamera(Transform position)
    {
        if ((Transform.Position - position.Position).With(y: 0).Length() > 1) TryStartTask(task => WalkTo(task, position));
    }

    /// <summary>Sends the figure to the doctor, and makes it untouchable.</summary>
    /// <param name="delay">Time for which the figure waits before it sets out, in seconds.</param>
    public void LeaveWithDoctor(Transform finalPosition, Action doOnComplete, float delay = 0)
    {
        if (IsLeavingScene) return;
        RemoveFromStandPosition();
        IsLeavingScene = true;
        IsTouchable = false;
        collisionHandler?.ShouldIgnoreCollisions = true;
        // The exit can be outside the area in which the figure can walk.
        this.Get<SteeredAiAgent>()?.IgnoreBounds = true;
        ClearWhenIdleActions();
        HandleCalledAway();
        StartTask(task => Leave(task, finalPosition, doOnComplete, delay));
    }

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropHeld(prop, point);
        Room.ResetTimeout();
    }

    public override void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropReleased(prop, point);
        Room.ResetTimeout();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        collisionHandler?.OnTottleCollision += HandleFlee;
    }

    protected override Plane CreateDraggingPlane() => DragPlane.CreateThrough(Transform.Position with { Z = dragPlaneOffset });

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        CurrentNonDraggableProp = null;
        RemoveFromStandPosition();
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        dropPauseEnd = Time.Now + DropPauseSeconds;
        if (!IsLeavingScene) WhenIdle(ResumePlay);
    }

    protected override void HandleTap()
    {
        if (!Room.TrySendToDoctor(this) && !TrySlide() && !TryPlay()) base.HandleTap();
    }

    bool TrySlide() => IsAttached && HasTimeToPlay && Room.Playroom.Slide.TryHandleTap(this);

    bool TryPlay()
    {
        bool canPlay = !IsAttached && PlaysWhenTapped && HasTimeToPlay && !IsOnSlide;
        return canPlay && Room.Playroom.PlayWithNextProp(this);
    }

    /// <summary>
    /// Called when the figure leaves the waiting room with the doctor. Override it to end actions that would delay the figure.
    /// </summary>
    protected virtual void HandleCalledAway() { }

    /// <summary>Makes the figure hop down to the floor from a seat or another raised position.</summary>
    protected virtual Wait HopDown(FigureTask task)
    {
        if (IsSitting) return HopToFloor(task, x: 1, z: -1);
        bool isRaised = Transform.Position.Y > groundLevel + .01f;
        return isRaised ? HopToFloor(task, x: .5f, z: -2) : task.WaitUntilReady();
    }

    Wait HopToFloor(FigureTask task, float x, float z) => HopTo(task, () => GetFloorPosition(x, z), JumpTime, height: .5f);

    protected virtual void FindPlace()
    {
        if (WantsToPlay) Room.Playroom.PlayWithNextPropAvailableOrStandInPosition(this);
        else Room.Places.HandleSitOrStanding(this);
    }

    protected virtual void HandleFlee(MobbiTottle other)
    {
        RemoveFromStandPosition();
        TryPlayAfterTime();
    }

    protected void RemoveFromStandPosition()
    {
        currentStandPosition?.IsAvailable = true;
        currentStandPosition = null;
    }

    protected void ReleaseProps()
    {
        foreach (var prop in HeldProps.OfType<BaseProp>()) prop.Release();
    }

    void ResumePlay()
    {
        if (!TryAmbientActivity()) TryPlayAfterTime();
    }

    void ShowDisappointment()
    {
        Room.PlayAudio("vo_character_uh_oh");
        PushExpression(HumanExpression.Thoughtful, duration: 2, overwritePreviousExpressions: true);
        TurnTo(Viewer);
        TryPlayAfterTime();
    }

    IEnumerator<Wait> RunTo(FigureTask task, AttachPoint seat, Action ifTaken)
    {
        yield return task.WaitUntilReady();
        ReleaseProps();
        yield return task.TurnTo(seat.Transform);
        yield return task.Seek(seat.Transform, stoppingDistance: 1.5f, doRun: true);
        if (seat.IsAvailable) yield return HopOnto(task, seat, JumpTime, height: .75f);
        else NextFrame(ifTaken);
    }

    IEnumerator<Wait> WalkTo(FigureTask task, Transform position)
    {
        yield return task.WaitUntilReady();
        ReleaseProps();
        yield return task.Seek(position);
        TryPlayAfterTime();
        yield return task.TurnTo(Viewer);
    }

    IEnumerator<Wait> Leave(FigureTask task, Transform finalPosition, Action doOnComplete, float delay)
    {
        yield return task.WaitUntilReady();
        yield return Wait.Seconds(delay);
        yield return HopDown(task);
        Detach();
        // Walk along the free floor at the front of the room, and not through the toys.
        var aisle = Room.Aisle;
        if (Transform.Position.X < aisle.Position.X) yield return task.Seek(aisle);
        yield return task.Seek(finalPosition);
        NextFrame(doOnComplete);
    }
}
