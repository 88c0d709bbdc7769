namespace Mobbi.NumberTrain;

/// <summary>
/// Props in a rider's hands at the party: a present, a cake, or up to two balloons. Riders cheer about presents, eat cakes, and take off
/// with two balloons.
/// </summary>
public sealed class HeldProps(TrainKid kid)
{
    /// <summary>Animator parameter for holding a prop in both hands.</summary>
    const string HoldingParameter = "isHoldingBlock";

    /// <summary>Animator trigger for cheering about a present.</summary>
    const string CheerTrigger = "CatReunite";

    /// <summary>Minimum pause between cheers about a present, in seconds.</summary>
    const float MinCheerPause = 5;

    /// <summary>Maximum pause between cheers about a present, in seconds.</summary>
    const float MaxCheerPause = 8;

    readonly BalloonHand rightHand = new(kid, "rightArm");
    readonly BalloonHand leftHand = new(kid, "leftArm");
    BalloonFlight? flight;

    /// <summary>Coroutine that moves the rider to a free spot after landing. Null before the first time.</summary>
    Coroutine? steppingAside;

    /// <summary>Latest prop in the rider's hands, or null.</summary>
    public CelebrationProp? CelebPropInHands { get; private set; }

    BalloonFlight Flight => flight ??= new(kid, leftHand, rightHand);

    /// <summary>Whether the rider is free to take a party prop.</summary>
    public bool CanHoldProp() =>
        kid.SnapPeg is not CabinSnapPeg && !kid.BrickCarrying.IsUnloadingBrick && (kid.IsSitting() || kid.IsIdle());

    /// <summary>Puts a prop in the rider's hands, and drops any others that are in the way.</summary>
    /// <param name="prop">Prop to hold, or null to drop all props.</param>
    public void HoldProp(CelebrationProp? prop)
    {
        kid.StopTask();
        DropPropInBothHands();
        if (prop is Balloon balloon) TakeBalloon(balloon);
        else
        {
            leftHand.Release();
            rightHand.Release();
            CelebPropInHands = prop;
            if (prop is not null) TakeInBothHands(prop);
        }
    }

    /// <summary>Takes a prop out of the rider's hands. An airborne rider falls.</summary>
    public void ReleaseProp(CelebrationProp prop)
    {
        kid.StopTask();
        prop.Transform.Parent = null;
        if (prop is Balloon) ReleaseBalloon(prop);
        else LowerBothHands();
        bool isInAir = !kid.IsDragged && kid.IsAboveFloor && kid.SnapPeg is null;
        if (isInAir)
        {
            kid.Drop();
            // The rider may land behind the presents.
            kid.Restart(ref steppingAside, FreeSpaceSearch.MoveToFreeSpace(kid, inFullView: true));
        }
        else if (!kid.IsSitting()) kid.QuickTurnToCamera();
    }

    /// <summary>
    /// Called when the player has given the rider a prop. The rider eats a cake, cheers about a present, or takes off with two balloons.
    /// </summary>
    public void HandlePropAssigned(CelebrationProp prop)
    {
        if (prop is Balloon) FloatWithTwoBalloons();
        else if (prop is Cake cake) kid.StartTask(task => EatCake(task, cake));
        else kid.StartTask(_ => EnjoyPresent(prop));
    }

    /// <summary>Destroys the prop in the rider's hands.</summary>
    public void DestroyItemInHands()
    {
        CelebPropInHands.AliveOrNull()?.Object.Destroy();
        LowerBothHands();
    }

    /// <summary>Makes the rider take off if there is a balloon in each hand.</summary>
    public void FloatWithTwoBalloons()
    {
        if (!Flight.HasTwoBalloons) return;
        kid.LeaveSeat();
        kid.SetSitPoseActive(false);
        BrickBuilding.Instance.ReleaseBrick(kid);
        kid.StartTask(_ => Flight.FloatOnBalloons());
    }

    /// <summary>
    /// Replaces the normal fall of a rider with balloons: two carry the rider, and one slows the fall. Returns false if the rider has no
    /// balloon.
    /// </summary>
    public bool TryFallWithBalloons()
    {
        if (Flight.HasTwoBalloons) FloatWithTwoBalloons();
        else if (CelebPropInHands.AliveOrNull() is Balloon) kid.StartTask(_ => Flight.Sink());
        else return false;
        return true;
    }

    internal void SubscribeToEvents() => kid.animator.ClipEventReached += mark =>
    {
        if (mark.Name == HandClips.Chew) kid.donutParticles.Burst(4, 1);
    };

    // Puts a balloon into a free hand. If the rider holds two balloons, the left one is released first.
    void TakeBalloon(Balloon balloon)
    {
        if (Flight.HasTwoBalloons) leftHand.Release();
        CelebPropInHands = balloon;
        balloon.Holder = kid;
        if (!rightHand.Balloon.IsAlive()) rightHand.Take(balloon, kid.balloonParentRightHand);
        else leftHand.Take(balloon, kid.balloonParentLeftHand);
    }

    void TakeInBothHands(CelebrationProp prop)
    {
        prop.Holder = kid;
        prop.Transform.SetParent(kid.pickUpBrickParent, keepWorld: false);
        kid.animator.SetBool(HoldingParameter, true);
    }

    // Drops a prop that the rider holds in both hands: a cake or a present.
    void DropPropInBothHands()
    {
        var held = CelebPropInHands.AliveOrNull();
        if (held is null or Balloon) return;
        LowerBothHands();
        held.SnapBack();
    }

    void LowerBothHands()
    {
        CelebPropInHands = null;
        kid.animator.SetBool(HoldingParameter, false);
    }

    // Releases a balloon. The rider may still hold another one.
    void ReleaseBalloon(CelebrationProp balloon)
    {
        if (rightHand.Balloon == balloon) rightHand.Clear();
        else if (leftHand.Balloon == balloon) leftHand.Clear();
        CelebPropInHands = rightHand.Balloon.AliveOrNull() ?? leftHand.Balloon.AliveOrNull();
    }

    IEnumerator<Wait> EnjoyPresent(CelebrationProp present)
    {
        while (CelebPropInHands == present)
        {
            if (!kid.IsInAir && !kid.IsDragged)
            {
                kid.animator.SetTrigger(CheerTrigger);
                present.Demonstrate();
                kid.Say(kid.successClips);
            }
            yield return Wait.Seconds(GameRandom.Range(MinCheerPause, MaxCheerPause));
        }
    }

    IEnumerator<Wait> EatCake(CharacterTask task, Cake cake)
    {
        CelebrationStation.Instance.ReplaceAfterMeal(cake, kid);
        kid.Say(kid.yumyumCLips);
        yield return task.PlayAnimation("EatCake");
        kid.Say(kid.burpClips);
    }
}
