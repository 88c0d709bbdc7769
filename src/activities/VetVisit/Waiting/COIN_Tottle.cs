using static Mobbi.AtTheVet.COIN_PatientSelector;

namespace Mobbi.AtTheVet;

/// <summary>Somebody who waits in the yard: an owner who sits, a child who plays and throws the disc, or a pet.</summary>
sealed class COIN_Tottle : WaitingFigure
{
    public CharacterId charId;
    public COIN_FrisbeeHoldPoint frisbeeHoldPoint = null!;
    public Texture? petPicture;

    /// <summary>Birds have one.</summary>
    public COIN_FlyingAnimal? flyingAnimal;

    /// <summary>It finds its footing lower down than those who stand on two.</summary>
    public bool HasFourLegs;

    public bool isPet => IsPet(charId);
    public override bool WantsToPlay => isPet || IsPetOwnerAKid(charId);
    protected override bool PlaysWhenTapped => isPet && !IsInAir;
    protected override float Pause => 3;

    static COIN_SceneController Yard => COIN_SceneController.Yard;

    /// <summary>A finger meant for it has met the disc in its hands.</summary>
    public void HandleTapOnDisc() => HandleTap();

    public void ThrowFrisbee()
    {
        if (frisbeeHoldPoint.Attached is COIN_FrisbeeBaseProp frisbee) Go(task => Throw(task, frisbee));
    }

    /// <summary>Runs after the disc and brings it back; none if it has no time for that.</summary>
    public FigureTask? Fetch(COIN_FrisbeeBaseProp frisbee, COIN_Tottle thrower) =>
        IsDragging ? null : Go(task => Fetch(task, frisbee, thrower));

    /// <summary>Pets leave the stools to their owners.</summary>
    public override void TryToGrabStool(AttachPoint stool)
    {
        if (!isPet) base.TryToGrabStool(stool);
    }

    /// <summary>The clock tower rings.</summary>
    public void TakeAFright()
    {
        if (IsLeavingScene || IsOnSlide || IsDragging) return;
        if (IsSitting) Go(JumpUpAndFreak);
        else Freak();
    }

    /// <summary>The tree under it is shaken.</summary>
    public void FallFromTree()
    {
        if (flyingAnimal is not null) flyingAnimal.FlyScaryWhenTreeShakes();
        else Go(Tumble);
    }

    public override void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropReleased(prop, point);
        TryPlayAfterTime();
    }

    /// <summary>Whoever has the disc stands and waits for a tap, where one can reach him; birds would rather sit in the tree.</summary>
    public override bool DoSomethingElse() => frisbeeHoldPoint.Attached is not null && Camera.For(this).IsInView(Transform.Position, .5f)
        || !IsAttached && flyingAnimal is { CanReachTree: true } && flyingAnimal.TryToFlyAndLand();

    protected override void HandleTap()
    {
        if (frisbeeHoldPoint.Attached is null || Yard.HasDoctorCalled && Yard.CurrentFamily!.Contains(this)) base.HandleTap();
        else if (isPet) Yard.frisbee.Release();
        else ThrowFrisbee();
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        ReleaseProps();
        base.HandleDragBegin(eventData);
    }

    protected override void HandleCalledAway()
    {
        (CurrentState as COIN_FlightState)?.ExitWith(new IdleState());
    }

    protected override Wait HopDown(FigureTask task) => flyingAnimal is not null && Transform.Position.Y > groundLevel + .01f
        ? flyingAnimal.FlyTo(task, FloorAt(.5f, -2), 1) : base.HopDown(task);

    IEnumerator<Wait> Throw(FigureTask task, COIN_FrisbeeBaseProp frisbee)
    {
        try
        {
            frisbee.IsFrisbeeThrown = true;
            yield return task.TurnTo(Yard.FrisbeeLandingPoint);
            yield return task.Idle();
            if (!TrySetState(new COIN_ThrowFrisbeeState())) yield break;
            yield return Wait.Seconds(.8f);
            frisbee.Fly(this);
        }
        finally { frisbee.HandleThrowOver(); }
        yield return Wait.Until(() => !frisbee.IsInAir);
        yield return task.TurnTo(Viewer);
        yield return task.Gesture(Celebrate);
        TryPlayAfterTime();
    }

    IEnumerator<Wait> Fetch(FigureTask task, COIN_FrisbeeBaseProp frisbee, COIN_Tottle thrower)
    {
        try
        {
            IsTouchable = false;
            collisionHandler?.ShouldIgnoreCollisions = true;
            yield return task.Idle();
            yield return HopDown(task);
            yield return task.Seek(Yard.FrisbeeLandingPoint, doRun: true);
            frisbee.AttachToPoint(frisbeeHoldPoint);
            yield return task.Seek(thrower.Transform, 3, cancelCondition: () => !thrower.IsAlive());
        }
        finally
        {
            if (!IsLeavingScene)
            {
                IsTouchable = true;
                collisionHandler?.ShouldIgnoreCollisions = false;
            }
        }
        TryPlayAfterTime();
    }

    IEnumerator<Wait> JumpUpAndFreak(FigureTask task)
    {
        yield return task.Idle();
        yield return HopTo(task, () => FloorAt(1, -1), JumpTime, .5f);
        yield return task.Gesture(Freak);
        TryPlayAfterTime();
    }

    IEnumerator<Wait> Tumble(FigureTask task)
    {
        yield return task.Idle();
        yield return HopTo(task, () => Transform.Position + new Vector3(0, 1, -2), .3f, 1);
        TrySetState(new FallingState(FacingCamera));
        yield return task.Idle();
        TryPlayAfterTime();
    }
}
