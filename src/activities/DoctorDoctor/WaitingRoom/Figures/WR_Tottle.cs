using static Mobbi.DoctorDoctor.WR_SceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Somebody who waits: parents sit and doze, kids play and dance. It has one errand at a time, and leaving goes before all others.</summary>
class WR_Tottle : DoctorFigure
{
    const float JumpTime = .25f;

    public float dragPlaneOffset;
    public TottleCollisionHandler? collisionHandler;
    public PropHoldPoint BookHoldPoint = null!;
    public Picture? KidPicture;

    WR_ParentStandPosition? currentStandPosition;
    Routine? sleepRoutine, playAttempt;

    public CharacterId CharId => id;
    public bool isKid => DDPatientSelector.IsChild(CharId);
    public bool isAsleep => CurrentState is WR_SleeingState;
    public bool IsDancing => CurrentState is WR_DiscoDanceLoopState or WR_DiscoPosesState or WR_GlitterstepDanceState;
    public bool IsLeavingScene { get; private set; }
    public WR_NonDraggableProp? CurrentNonDraggableProp { get; set; }

    /// <summary>It is on the steps or the chute, where only a finger or the doctor can stop it.</summary>
    public bool IsOnSlide { get; set; }

    static bool IsDisco => Room is { IsActiveScene: true, IsRadioPlaying: true };

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        FigOnButtState => CurrentState is not FigOnButtState,
        TurnToObjectState => !IsSitting && !IsAttached && !IsDragging,
        WR_DiscoDanceLoopState or WR_DiscoPosesState or WR_GlitterstepDanceState =>
            IsSitting == state is WR_DiscoDanceLoopSittingState && !IsDragging && !IsLeavingScene && IsDisco,
        WR_SleeingState => IsSitting && IsIdle && !IsHoldingProp,
        WR_WakingUpState => isAsleep,
        _ => base.CanEnterState(state),
    };

    /// <summary>Gives it an errand, unless it has a more pressing one.</summary>
    public void Go(Func<Errand, IEnumerator<Wait>> job)
    {
        if (IsLeavingScene || IsOnSlide) return;
        RemoveParentFromStandPosition();
        Do(job);
    }

    public bool TryWakingUp()
    {
        sleepRoutine?.Stop();
        return TrySetState(new WR_WakingUpState(new IdleState()));
    }

    public void FallAsleep()
    {
        sleepRoutine?.Stop();
        if (AttachPoint is WR_StoolAP && !Room.IsRadioPlaying && !isKid) sleepRoutine = After(Chance.Between(8, 10f), TrySleeping);
    }

    public void SetRockingForwardState() => Rock(new WR_RockingForwardState(new IdleState()));
    public void SetRockingBackwardsState() => Rock(new WR_RockingBackwardsState(new IdleState()));

    public void DiscoDance()
    {
        if (isKid && !IsDancing) Go(Dance);
    }

    public void BackFromDisco(bool willLeaveScene)
    {
        if (IsLeavingScene) return;
        if (IsDancing) TrySetState(new IdleState());
        if (willLeaveScene) return;
        CurrentNonDraggableProp?.Play(this);
        TryPlayAfterTime();
    }

    public void TryPlayAfterTime()
    {
        if (playAttempt is not { IsRunning: true } && !IsLeavingScene) playAttempt = After(10, () =>
        {
            if (IsIdle && !IsBusy && !Room.IsRadioPlaying && !IsInAir && !IsAttached && !IsDragging) FindPlace();
        });
    }

    public void TryToGrabStool(AttachPoint stool) => Go(errand => RunTo(errand, stool, ShowDisappointment));
    public void RunAndAttach(AttachPoint attachPoint) => Go(errand => RunTo(errand, attachPoint, FindPlace));

    public void StandInPosition(WR_ParentStandPosition? standPosition)
    {
        if (standPosition is null || IsLeavingScene) return;
        GoToPositionAndLookTheCamera(standPosition.Transform);
        RemoveParentFromStandPosition();
        currentStandPosition = standPosition;
        standPosition.IsAvailable = false;
    }

    public void GoToPositionAndLookTheCamera(Transform position)
    {
        if ((Transform.Position - position.Position).With(y: 0).Length() > 1) Go(errand => WalkTo(errand, position));
    }

    public void LeaveWithDoctor(Transform finalPosition, Action doOnComplete)
    {
        if (IsLeavingScene) return;
        RemoveParentFromStandPosition();
        BackFromDisco(willLeaveScene: true);
        IsLeavingScene = true;
        IsTouchable = false;
        collisionHandler?.ShouldIgnoreCollisions = true;
        ClearWhenIdleActions();
        TryWakingUp();
        Do(errand => Leave(errand, finalPosition, doOnComplete));
    }

    public void ReleaseBook(BaseProp book)
    {
        book.RemoveAttachPoint(BookHoldPoint);
        if (BookHoldPoint.IsOccupiedBy(book)) book.Release();
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        FallAsleep();
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        sleepRoutine?.Stop();
    }

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropHeld(prop, point);
        Room.ResetTimeout();
        sleepRoutine?.Stop();
    }

    public override void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropReleased(prop, point);
        Room.ResetTimeout();
        FallAsleep();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        collisionHandler?.OnTottleCollision += HandleOnFlee;
    }

    protected override Plane CreateDraggingPlane() => DragPlane.Through(Transform.Position with { Z = dragPlaneOffset });

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        sleepRoutine?.Stop();
        CurrentNonDraggableProp = null;
        RemoveParentFromStandPosition();
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (!IsLeavingScene) WhenIdle(CarryOn);
    }

    protected override void HandleTap()
    {
        if (isAsleep)
        {
            TryWakingUp();
            FallAsleep();
            return;
        }
        FallAsleep();
        bool staysPut = IsAttached && !Room.IsRadioPlaying;
        if (Room is { HasDoctorCalled: true, CurrentParentAndKidPair: { } called } && (called.Kid == this || called.Parent == this))
            Room.DoctorParentAndKidLeave();
        else if (staysPut && AttachPoint is WR_SlideAttachPoint) Room.Slide.GoDownSlide(this);
        else if (staysPut && AttachPoint is WR_SlideBottomAttachPoint) Room.Slide.ClimbSlideAndPlay(this);
        else if (IsAttached || !isKid || IsDancing || IsOnSlide || !Room.PlayroomManager.PlayWithNextProp(this)) base.HandleTap();
    }

    void TrySleeping() => TrySetState(new WR_SleeingState());

    void Rock(ITottleState state)
    {
        if (CurrentState?.GetType() != state.GetType() && !IsDragging && !IsLeavingScene) TrySetState(state);
    }

    void CarryOn()
    {
        if (IsDisco) DiscoDance();
        else TryPlayAfterTime();
    }

    void FindPlace()
    {
        if (isKid) Room.PlayroomManager.PlayWithNextPropAvailableOrStandInPosition(this);
        else Room.ParentsWaitingManager.HandleSitOrStanding(this);
    }

    void HandleOnFlee(MobbiTottle other)
    {
        RemoveParentFromStandPosition();
        TryPlayAfterTime();
    }

    void RemoveParentFromStandPosition()
    {
        currentStandPosition?.IsAvailable = true;
        currentStandPosition = null;
    }

    void ReleaseProps()
    {
        foreach (var prop in HeldProps.OfType<BaseProp>()) prop.Release();
    }

    void ShowDisappointment()
    {
        Room.PlayAudio("vo_character_uh_oh");
        PushExpression(HumanExpression.Thoughtful, 2, true);
        TurnTo(Viewer);
        TryPlayAfterTime();
    }

    IEnumerator<Wait> Dance(Errand errand)
    {
        yield return errand.Idle();
        if (IsInAir || Room.rockingHorse.AttachPoint.IsOccupiedBy(this))
            yield return HopTo(errand, () => FloorAt(.5f, 0) with { Z = dragPlaneOffset }, JumpTime, 1);
        if (!IsAttached) yield return errand.TurnTo(Viewer);
        TrySetState(IsSitting ? new WR_DiscoDanceLoopSittingState() : new WR_DiscoDanceLoopState());
    }

    IEnumerator<Wait> RunTo(Errand errand, AttachPoint seat, Action ifTaken)
    {
        yield return errand.Idle();
        ReleaseProps();
        yield return errand.TurnTo(seat.Transform);
        yield return errand.Seek(seat.Transform, 1.5f, doRun: true);
        if (seat.IsAvailable) yield return HopOnto(errand, seat, JumpTime, .75f);
        else Run(Utils.DoNextFrame(ifTaken));
    }

    IEnumerator<Wait> WalkTo(Errand errand, Transform position)
    {
        yield return errand.Idle();
        ReleaseProps();
        yield return errand.Seek(position);
        TryPlayAfterTime();
        yield return errand.TurnTo(Viewer);
    }

    IEnumerator<Wait> Leave(Errand errand, Transform finalPosition, Action doOnComplete)
    {
        yield return errand.Idle();
        if (IsSitting) yield return HopTo(errand, () => FloorAt(1, -1), JumpTime, .5f);
        else if (Transform.Position.Y > GroundLevel + .01f) yield return HopTo(errand, () => FloorAt(.5f, -2), JumpTime, .5f);
        Detach();
        // First to the free floor at the front, so that nobody walks through the toys.
        var aisle = Room.aisle;
        if (Transform.Position.X < aisle.Position.X) yield return errand.Seek(aisle);
        yield return errand.Seek(finalPosition);
        Run(Utils.DoNextFrame(doOnComplete));
    }
}
