namespace Mobbi.DoctorDoctor;

/// <summary>Parent or kid in the waiting room. Parents sit and fall asleep, kids play and dance.</summary>
sealed class WR_Tottle : WaitingFigure, ICharacter
{
    public PropHoldPoint BookHoldPoint = null!;

    /// <summary>Portrait of the kid, shown in the doctor's speech bubble. Null for a parent.</summary>
    public Texture? KidPicture;

    Coroutine? fallingAsleep;

    public CharacterId CharId { get; private set; }
    public bool isKid => DDPatientSelector.IsChild(CharId);

    public bool isAsleep => CurrentState is WR_SleeingState;

    public bool IsDancing => CurrentState is DiscoDanceLoopState or DiscoMoveState;

    public override bool WantsToPlay => isKid;

    public override bool HasTimeToPlay => !IsDancing && !(IsAttached && IsRadioPlaying);

    CharacterId ICharacter.CharacterID { set => CharId = value; }

    bool IsRadioPlaying => WR_SceneController.Room.IsRadioPlaying;

    /// <summary>Whether the disco is on and the player is in the waiting room.</summary>
    bool IsDiscoOn => Room.IsActiveScene && IsRadioPlaying;

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        DiscoDanceSittingLoopState => CanDance(isSittingDance: true),
        DiscoDanceLoopState or DiscoMoveState => CanDance(isSittingDance: false),
        WR_SleeingState => IsSitting && IsIdle && !IsHoldingProp,
        WR_WakingUpState => isAsleep,
        _ => base.CanEnterState(state),
    };

    public bool TryWakingUp()
    {
        fallingAsleep?.Stop();
        return TrySetState(new WR_WakingUpState(new IdleState()));
    }

    /// <summary>Makes a parent on a stool fall asleep after some seconds. Has no effect on kids or during a disco.</summary>
    public void FallAsleep()
    {
        fallingAsleep?.Stop();
        bool isOnStool = AttachPoint is { } seat && Room.Places.StoolAttachPoints.Contains(seat);
        if (isOnStool && !IsRadioPlaying && !isKid) fallingAsleep = After(GameRandom.Range(8, 10f), TrySleeping);
    }

    public void DiscoDance()
    {
        if (isKid && !IsDancing) TryStartTask(Dance);
    }

    public override bool TryAmbientActivity()
    {
        if (!IsDiscoOn) return false;
        DiscoDance();
        return true;
    }

    /// <summary>Makes the figure return to its toy, or look for another one. Called when the disco ends.</summary>
    public void BackFromDisco()
    {
        if (IsLeavingScene) return;
        if (IsDancing) TrySetState(new IdleState());
        CurrentNonDraggableProp?.Play(this);
        TryPlayAfterTime();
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
        fallingAsleep?.Stop();
    }

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropHeld(prop, point);
        fallingAsleep?.Stop();
    }

    public override void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropReleased(prop, point);
        FallAsleep();
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        fallingAsleep?.Stop();
        base.HandleDragBegin(eventData);
    }

    protected override void HandleTap()
    {
        bool wasAsleep = TryWakingUp();
        FallAsleep();
        if (!wasAsleep) base.HandleTap();
    }

    protected override void HandleCalledAway()
    {
        if (IsDancing) TrySetState(new IdleState());
        TryWakingUp();
    }

    bool CanDance(bool isSittingDance) => IsSitting == isSittingDance && !IsLeavingScene && IsDiscoOn;

    void TrySleeping() => TrySetState(new WR_SleeingState());

    IEnumerator<Wait> Dance(FigureTask task)
    {
        yield return task.WaitUntilReady();
        bool isOnHorse = AttachPoint == WR_SceneController.Room.rockingHorse.AttachPoint;
        bool mustGetDown = IsInAir || isOnHorse;
        if (mustGetDown)
            yield return HopTo(task, () => GetFloorPosition(.5f, 0) with { Z = dragPlaneOffset }, JumpTime, height: 1);
        if (!IsAttached) yield return task.TurnTo(Viewer);
        TrySetState(IsSitting ? new DiscoDanceSittingLoopState() : new DiscoDanceLoopState());
    }
}
