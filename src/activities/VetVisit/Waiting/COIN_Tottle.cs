using static Mobbi.AtTheVet.COIN_PatientSelector;

namespace Mobbi.AtTheVet;

/// <summary>Pet owner or pet in the vet's yard. Adults sit, kids play and throw the frisbee, and pets play and fetch it.</summary>
sealed class COIN_Tottle : WaitingFigure
{
    public CharacterId charId;
    public COIN_FrisbeeHoldPoint frisbeeHoldPoint = null!;

    /// <summary>Portrait of the pet for the vet's speech bubble. Null for an owner.</summary>
    public Texture? petPicture;

    /// <summary>Flight behaviour of a bird. Null for all other figures.</summary>
    public COIN_FlyingAnimal? flyingAnimal;

    /// <summary>Whether the pet is four-legged. Four-legged pets have their own perches on the tree and the clock tower.</summary>
    public bool HasFourLegs;

    readonly FrightReactions frightReactions;

    public COIN_Tottle() => frightReactions = new(this);

    public bool isPet => IsPet(charId);
    public override bool WantsToPlay => isPet || IsPetOwnerAKid(charId);
    protected override bool PlaysWhenTapped => isPet && !IsInAir;
    protected override float SecondsBeforePlaying => 3;

    static COIN_SceneController Yard => COIN_SceneController.Yard;

    /// <summary>Whether the vet has called this figure's family.</summary>
    bool IsCalled => Yard.HasDoctorCalled && Yard.CurrentFamily!.Contains(this);

    protected override void HandleTap()
    {
        if (frisbeeHoldPoint.Attached is null || IsCalled) base.HandleTap();
        else if (isPet) Yard.frisbee.Release();
        else ThrowFrisbee();
    }

    /// <summary>Handles a tap on the frisbee in the figure's hands like a tap on the figure.</summary>
    public void HandleTapOnFrisbee() => HandleTap();

    /// <summary>Makes the figure throw the frisbee in its hand. Has no effect during a throw, which repeated taps would delay.</summary>
    public void ThrowFrisbee()
    {
        if (frisbeeHoldPoint.Attached is COIN_FrisbeeBaseProp { IsFrisbeeThrown: false } frisbee)
            TryStartTask(task => Throw(task, frisbee));
    }

    IEnumerator<Wait> Throw(FigureTask task, COIN_FrisbeeBaseProp frisbee)
    {
        // Time from the start of the throwing animation until the frisbee leaves the hand, in seconds.
        const float ReleaseDelay = .8f;
        try
        {
            frisbee.IsFrisbeeThrown = true;
            yield return task.TurnTo(Yard.FrisbeeLandingPoint);
            yield return task.WaitUntilReady();
            if (!TrySetState(new COIN_ThrowFrisbeeState())) yield break;
            yield return Wait.Seconds(ReleaseDelay);
            bool wasTaken = !frisbeeHoldPoint.IsOccupiedBy(frisbee);
            if (wasTaken) yield break;
            frisbee.Fly(this);
        }
        finally { frisbee.EndThrow(); }
        yield return Wait.Until(() => !frisbee.IsInAir);
        yield return task.TurnTo(Viewer);
        yield return task.PlayGesture(Celebrate);
        TryPlayAfterTime();
    }

    /// <summary>Makes the pet fetch the frisbee and bring it to the thrower. Returns null if the pet is busy.</summary>
    public FigureTask? FetchFrisbee(COIN_FrisbeeBaseProp frisbee, COIN_Tottle thrower) =>
        IsDragging ? null : TryStartTask(task => RunAndFetch(task, frisbee, thrower));

    IEnumerator<Wait> RunAndFetch(FigureTask task, COIN_FrisbeeBaseProp frisbee, COIN_Tottle thrower)
    {
        try
        {
            SetFetching(true);
            yield return task.WaitUntilReady();
            yield return HopDown(task);
            // Detaches the figure from the slide. It is already standing on the floor, but can only walk when it is detached.
            Detach();
            yield return task.Seek(Yard.FrisbeeLandingPoint, doRun: true);
            frisbee.AttachToPoint(frisbeeHoldPoint);
            yield return task.Seek(thrower.Transform, stoppingDistance: 3, cancelCondition: () => !thrower.IsAlive());
        }
        finally
        {
            if (!IsLeavingScene) SetFetching(false);
        }
        TryPlayAfterTime();
    }

    /// <summary>
    /// Sets whether the pet is fetching the frisbee. While fetching, it ignores touches and collisions with other figures.
    /// </summary>
    void SetFetching(bool isFetching)
    {
        IsTouchable = !isFetching;
        collisionHandler?.ShouldIgnoreCollisions = isFetching;
    }

    protected override Wait HopDown(FigureTask task)
    {
        if (flyingAnimal is { } bird && Transform.Position.Y > groundLevel + .01f)
            return bird.FlyTo(task, GetFloorPosition(.5f, -2), seconds: 1);
        return base.HopDown(task);
    }

    /// <summary>
    /// Starts an idle activity other than playing: a visible figure with the frisbee waits for a tap, and a bird flies to a free perch in
    /// the tree. Returns false if neither applies, so that the figure can play.
    /// </summary>
    public override bool TryAmbientActivity()
    {
        bool isShowingFrisbee = frisbeeHoldPoint.Attached is not null && Camera.GetCameraOf(this).IsInView(Transform.Position, margin: .5f);
        if (isShowingFrisbee) return true;
        return !IsAttached && flyingAnimal is { CanReachTree: true } && flyingAnimal.TryToFlyAndLand();
    }

    /// <summary>Sends the figure to a newly free stool. No effect on pets, which do not use stools.</summary>
    public override void TryToGrabStool(AttachPoint stool)
    {
        if (!isPet) base.TryToGrabStool(stool);
    }

    /// <summary>Startles the figure when the clock tower rings.</summary>
    public void TakeAFright()
    {
        if (IsLeavingScene || IsOnSlide || IsDragging) return;
        if (IsSitting) TryStartTask(frightReactions.JumpUp);
        else Freak();
    }

    /// <summary>
    /// Called when the tree is shaken: makes the pet fall off the tree, or flutter up and return to its perch if it is a bird.
    /// </summary>
    public void FallFromTree()
    {
        if (flyingAnimal is not null) flyingAnimal.FlyScaryWhenTreeShakes();
        else TryStartTask(frightReactions.FallFromTree);
    }

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        ReleaseProps();
        base.HandleDragBegin(pointer);
    }

    public override void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropReleased(prop, point);
        TryPlayAfterTime();
    }

    protected override void HandleCalledAway()
    {
        (CurrentState as BirdFlightState)?.ExitWith(new IdleState());
    }
}
