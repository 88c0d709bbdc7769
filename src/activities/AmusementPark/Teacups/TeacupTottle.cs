namespace Mobbi.AmusementPark;

/// <summary>Somebody who rides a teacup, with a hand free for a balloon.</summary>
sealed class TeacupTottle : ParkTottle, IHealthCheck
{
    /// <summary>The hands that take balloons.</summary>
    public List<PropHoldPoint> balloonHoldPoints = [];

    BalloonHoldingBehavior balloonHolder = null!;

    public int NumBalloonsHeld => balloonHolder.NumBalloonsHeld;

    SpinningTeacup? Cup => SpinningTeacupsSceneController.Instance.teacups.Find(cup => cup.GetTottle() == this);

    /// <summary>Fingers that reach for a rider get the cup.</summary>
    string? IHealthCheck.Problem => IsTouchable || IsAttached ? null : "cannot be touched";

    /// <summary>
    /// On its way to another cup, a balloon passes this one. Whoever sits here takes it only if it has the colour of the cup, or is let go.
    /// </summary>
    public override bool CanHoldProp(BaseProp prop) => base.CanHoldProp(prop)
        && !(prop.IsDragging && prop.Get<Balloon>() is { } balloon && Cup is { } cup && !cup.IsOfColour(balloon));

    public override bool Laugh() => IsSitting ? TrySetState(new TeacupsSittingLaughingState(new IdleInCupState())) : base.Laugh();

    public override bool Freak() => IsSitting ? TrySetState(new TeacupSittingFreakingState(new IdleInCupState())) : base.Freak();

    public override bool Celebrate() =>
        NumBalloonsHeld > 0 ? TrySetState(new CelebratingState(new IdleWithBalloonState())) : base.Celebrate();

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        TeacupsSittingLaughingState => IsIdle,
        // Whoever is spun faster and faster has begun by laughing.
        TeacupSittingFreakingState => IsIdle || CurrentState is TeacupsSittingLaughingState,
        _ => base.CanEnterState(state),
    };

    /// <summary>Lets a balloon go, which then rises.</summary>
    /// <param name="balloon">The first that it holds, unless one is named.</param>
    public void ReleaseBalloon(bool withSadness, BaseProp? balloon = null)
    {
        balloon ??= balloonHoldPoints.Select(static hand => hand.Attached).OfType<BaseProp>().FirstOrDefault();
        if (balloon.OrNull() is not { } held || held.AttachPoint is not PropHoldPoint hand || !balloonHoldPoints.Contains(hand)) return;
        held.IsTouchable = false;
        held.Require<MobbiTouchInput>().IsEnabled = true;
        held.Detach();
        if (!withSadness) return;
        held.IsTouchable = true;
        if (Camera.Main is { } camera) SetTemporaryObjectOfInterest(camera.Transform, 1, true);
        PushExpression(HumanExpression.ScaredNervous, 1, true);
        PushExpression(HumanExpression.Yawning, .2f, false);
        PushExpression(HumanExpression.ScaredNervous, .1f, false);
        PushExpression(HumanExpression.Yawning, .1f, false);
        if (SpinningTeacupsSceneController.Instance.IsActiveScene) Sound.Play("vo_character_uh_oh", Transform);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        balloonHolder = this.Require<BalloonHoldingBehavior>();
    }
}
