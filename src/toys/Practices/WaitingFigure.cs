using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.States;
using Toybox.Toys.Household;

namespace Toybox.Toys.Practices;

/// <summary>Somebody who waits: some sit, others play. It has one errand at a time, and leaving goes before all others.</summary>
public abstract class WaitingFigure : PracticeFigure, IRepositionable
{
    protected const float JumpTime = .25f;

    /// <summary>Seconds for which it leaves the stools alone after a finger has put it down.</summary>
    const float StandSeconds = 6;

    public float dragPlaneOffset;
    public TottleCollisionHandler? collisionHandler;

    StandingPlace? currentStandPosition;
    Coroutine? playAttempt;
    double standEndTime;

    /// <summary>Told by the room when the figure comes in.</summary>
    public IWaitingRoom Room { get; internal set; } = null!;

    public bool IsLeavingScene { get; private set; }
    public IPlaything? CurrentNonDraggableProp { get; set; }

    /// <summary>It is on the steps or the chute, where only a finger or the doctor can stop it.</summary>
    public bool IsOnSlide => Room.Playroom.Slide.HasRider(this);

    /// <summary>It goes to the playthings, and others to the stools.</summary>
    public abstract bool WantsToPlay { get; }

    /// <summary>A small hand that has put it somewhere is slow, and still wants something of it there.</summary>
    internal bool WasJustDropped => Time.Now < standEndTime;

    bool IRepositionable.CanStepAside =>
        (IsIdle || CurrentState is DiscoDanceLoopState or LaughingState) && IsOnFloor && !IsLeavingScene && !IsOnSlide;

    public virtual bool HasTimeToPlay => true;

    /// <summary>A tap sends it to the next plaything. Others laugh or wave.</summary>
    protected virtual bool PlaysWhenTapped => WantsToPlay;

    /// <summary>Seconds that it looks around before it thinks of something to do.</summary>
    protected virtual float Pause => 10;

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        FigOnButtState => CurrentState is not FigOnButtState,
        TurnToObjectState => !IsSitting && !IsAttached && !IsDragging,
        _ => base.CanEnterState(state),
    };

    /// <summary>Gives it an errand, unless it has a more pressing one.</summary>
    public FigureTask? Go(Func<FigureTask, IEnumerator<Wait>> job)
    {
        if (IsLeavingScene || IsOnSlide) return null;
        RemoveFromStandPosition();
        return Do(job);
    }

    /// <summary>It has set out for that, and is not there yet.</summary>
    internal bool IsGoingTo(IPlaything plaything) =>
        this is { IsBusy: true, IsOnSlide: false, IsLeavingScene: false } && CurrentNonDraggableProp == plaything;

    /// <summary>What goes before play in this room, such as a dance. False if there is nothing.</summary>
    public virtual bool DoSomethingElse() => false;

    public void TryPlayAfterTime()
    {
        // At the end of it, it may be laughing or frightened.
        if (playAttempt is not { IsRunning: true } && !IsLeavingScene) playAttempt = After(Pause, () => WhenIdle(() =>
        {
            if (!IsBusy && !IsInAir && !IsAttached && !IsDragging && !DoSomethingElse()) FindPlace();
        }));
    }

    public virtual void TryToGrabStool(AttachPoint stool) => Go(task => RunTo(task, stool, ShowDisappointment));
    public void RunAndAttach(AttachPoint attachPoint) => Go(task => RunTo(task, attachPoint, FindPlace));

    public void StandInPosition(StandingPlace? standPosition)
    {
        if (standPosition is null || IsLeavingScene) return;
        GoToPositionAndLookTheCamera(standPosition.Transform);
        RemoveFromStandPosition();
        currentStandPosition = standPosition;
        standPosition.IsAvailable = false;
    }

    public void GoToPositionAndLookTheCamera(Transform position)
    {
        if ((Transform.Position - position.Position).With(y: 0).Length() > 1) Go(task => WalkTo(task, position));
    }

    public void LeaveWithDoctor(Transform finalPosition, Action doOnComplete)
    {
        if (IsLeavingScene) return;
        RemoveFromStandPosition();
        IsLeavingScene = true;
        IsTouchable = false;
        collisionHandler?.ShouldIgnoreCollisions = true;
        // The way out may be through a door.
        this.Get<SteeredAiAgent>()?.IgnoreBounds = true;
        ClearWhenIdleActions();
        HandleCalledAway();
        Do(task => Leave(task, finalPosition, doOnComplete));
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
        collisionHandler?.OnTottleCollision += HandleOnFlee;
    }

    protected override Plane CreateDraggingPlane() => DragPlane.Through(Transform.Position with { Z = dragPlaneOffset });

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        CurrentNonDraggableProp = null;
        RemoveFromStandPosition();
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        standEndTime = Time.Now + StandSeconds;
        if (!IsLeavingScene) WhenIdle(ResumePlay);
    }

    protected override void HandleTap()
    {
        if (Room.SendIn(this)) return;
        if (IsAttached && HasTimeToPlay && Room.Playroom.Slide.HandleTapOn(this)) return;
        if (IsAttached || !PlaysWhenTapped || !HasTimeToPlay || IsOnSlide || !Room.Playroom.PlayWithNextProp(this)) base.HandleTap();
    }

    /// <summary>It ends what a doctor does not wait for.</summary>
    protected virtual void HandleCalledAway() { }

    /// <summary>From a seat or a perch to the floor before it.</summary>
    protected virtual Wait HopDown(FigureTask task) =>
        IsSitting ? HopTo(task, () => FloorAt(1, -1), JumpTime, .5f)
        : Transform.Position.Y > groundLevel + .01f ? HopTo(task, () => FloorAt(.5f, -2), JumpTime, .5f)
        : task.Idle();

    protected virtual void FindPlace()
    {
        if (WantsToPlay) Room.Playroom.PlayWithNextPropAvailableOrStandInPosition(this);
        else Room.Places.HandleSitOrStanding(this);
    }

    protected virtual void HandleOnFlee(MobbiTottle other)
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
        if (!DoSomethingElse()) TryPlayAfterTime();
    }

    void ShowDisappointment()
    {
        Room.PlayAudio("vo_character_uh_oh");
        PushExpression(HumanExpression.Thoughtful, 2, true);
        TurnTo(Viewer);
        TryPlayAfterTime();
    }

    IEnumerator<Wait> RunTo(FigureTask task, AttachPoint seat, Action ifTaken)
    {
        yield return task.Idle();
        ReleaseProps();
        yield return task.TurnTo(seat.Transform);
        yield return task.Seek(seat.Transform, 1.5f, doRun: true);
        if (seat.IsAvailable) yield return HopOnto(task, seat, JumpTime, .75f);
        else NextFrame(ifTaken);
    }

    IEnumerator<Wait> WalkTo(FigureTask task, Transform position)
    {
        yield return task.Idle();
        ReleaseProps();
        yield return task.Seek(position);
        TryPlayAfterTime();
        yield return task.TurnTo(Viewer);
    }

    IEnumerator<Wait> Leave(FigureTask task, Transform finalPosition, Action doOnComplete)
    {
        yield return task.Idle();
        yield return HopDown(task);
        Detach();
        // First to the free floor at the front, so that nobody walks through the toys.
        var aisle = Room.Aisle;
        if (Transform.Position.X < aisle.Position.X) yield return task.Seek(aisle);
        yield return task.Seek(finalPosition);
        NextFrame(doOnComplete);
    }
}
