namespace Mobbi.AmusementPark;

/// <summary>Rider of the teacup ride who can hold a balloon.</summary>
sealed class TeacupTottle : ParkTottle, IHealthCheck
{
    /// <summary>Hold points for balloons in the rider's hands.</summary>
    public List<PropHoldPoint> balloonHoldPoints = [];

    BalloonHoldingBehavior balloonHolder = null!;

    public int NumBalloonsHeld => balloonHolder.NumBalloonsHeld;

    SpinningTeacup? Cup => SpinningTeacupsSceneController.Instance.teacups.Find(cup => cup.GetTottle() == this);

    /// <summary>
    /// Error message if a rider outside a cup is not touchable, otherwise null. A rider in a cup need not be touchable, because the cup
    /// handles their touches.
    /// </summary>
    string? IHealthCheck.Problem => IsTouchable || IsAttached ? null : "cannot be touched";

    protected override void OnCreated()
    {
        base.OnCreated();
        balloonHolder = this.Require<BalloonHoldingBehavior>();
    }

    /// <summary>
    /// Whether the rider accepts a balloon. During a drag, only the colour of the rider's teacup is accepted, so that the player can drag
    /// other balloons past the rider. When dropped on the rider, a balloon of any colour is accepted.
    /// </summary>
    public override bool CanHoldProp(BaseProp prop)
    {
        if (!base.CanHoldProp(prop)) return false;
        if (!prop.IsDragging) return true;
        var balloon = prop.Get<Balloon>();
        var cup = Cup;
        return balloon is null || cup is null || cup.IsOfColour(balloon);
    }

    public override bool Laugh() => IsSitting ? TrySetState(new TeacupsSittingLaughingState(new IdleInCupState())) : base.Laugh();

    public override bool Freak() => IsSitting ? TrySetState(new TeacupSittingFreakingState(new IdleInCupState())) : base.Freak();

    public override bool Celebrate() =>
        NumBalloonsHeld > 0 ? TrySetState(new CelebratingState(new IdleWithBalloonState())) : base.Celebrate();

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        TeacupsSittingLaughingState => IsIdle,
        // A faster spin can interrupt the laughter during the previous one.
        TeacupSittingFreakingState => IsIdle || CurrentState is TeacupsSittingLaughingState,
        _ => base.CanEnterState(state),
    };

    /// <summary>Makes the rider let go of a balloon, which floats away.</summary>
    /// <param name="withSadness">Whether the rider becomes sad.</param>
    /// <param name="balloon">Balloon to release, or null for the first one that the rider holds.</param>
    public void ReleaseBalloon(bool withSadness, BaseProp? balloon = null)
    {
        if (FindHeldBalloon(balloon) is not { } heldBalloon) return;
        heldBalloon.IsTouchable = false;
        heldBalloon.Require<MobbiTouchInput>().IsEnabled = true;
        heldBalloon.Detach();
        if (withSadness) LetGoSadly(heldBalloon);
    }

    // Returns a balloon if the rider is holding it. Without an argument, returns any balloon that the rider is holding.
    BaseProp? FindHeldBalloon(BaseProp? balloon)
    {
        balloon ??= balloonHoldPoints.Select(static hand => hand.Attached).OfType<BaseProp>().FirstOrDefault();
        if (!balloon.IsAlive()) return null;
        return balloon.AttachPoint is PropHoldPoint hand && balloonHoldPoints.Contains(hand) ? balloon : null;
    }

    void LetGoSadly(BaseProp balloon)
    {
        // The player can catch a balloon of the wrong colour and give it to another rider.
        balloon.IsTouchable = true;
        ShowSadness();
    }

    void ShowSadness()
    {
        if (Camera.Main is { } camera) SetTemporaryObjectOfInterest(camera.Transform, timeOut: 1, overrideCurrent: true);
        // The face shows the last expression first, and then returns to the previous ones.
        (Vector3 Expression, float Duration)[] sobbing =
        [
            (HumanExpression.ScaredNervous, 1), (HumanExpression.Yawning, .2f),
            (HumanExpression.ScaredNervous, .1f), (HumanExpression.Yawning, .1f),
        ];
        foreach (var (i, (expression, duration)) in sobbing.Index())
            PushExpression(expression, duration, overwritePreviousExpressions: i == 0);
        if (SpinningTeacupsSceneController.Instance.IsActiveScene) Sound.Play("vo_character_uh_oh", Transform);
    }

    /// <summary>Shows the rider's reaction while the teacup spins.</summary>
    /// <param name="isDizzy">Whether the teacup spins so much that the rider becomes dizzy.</param>
    /// <param name="expressionTime">Duration of the facial expression, in seconds.</param>
    public void ReactToSpin(bool isDizzy, float expressionTime)
    {
        if (isDizzy) Freak();
        else Laugh();
        var expression = isDizzy ? HumanExpression.Surprised : HumanExpression.Laughing2;
        PushExpression(expression, expressionTime, overwritePreviousExpressions: true);
        CanLookAround = false;
    }

    /// <summary>Shows the rider's reaction after the teacup has stopped.</summary>
    /// <inheritdoc cref="ReactToSpin"/>
    public void RecoverFromSpin(bool isDizzy, float expressionTime)
    {
        var expression = isDizzy ? HumanExpression.Sick : HumanExpression.Smiling;
        PushExpression(expression, expressionTime, overwritePreviousExpressions: true);
        SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 3, overrideCurrent: true);
        CanLookAround = true;
    }
}
