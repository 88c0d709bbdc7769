namespace Mobbi.NumberTrain;

/// <summary>
/// Manages the props in a rider's hands at the party: one present, one cake, or up to two balloons. Riders cheer when they get a present,
/// and eat cakes. Two balloons lift the rider into the air.
/// </summary>
public sealed class HeldProps(TrainKid kid)
{
    /// <summary>Height to which two balloons lift a rider, in units.</summary>
    const float FloatHeight = 2.5f;

    /// <summary>Amplitude of a floating rider's vertical movement, in units.</summary>
    const float BobHeight = .2f;

    /// <summary>Maximum horizontal distance between a floating rider and the station, as a fraction of the screen width.</summary>
    const float FloatRangeFraction = .25f;

    /// <summary>Angular frequency of a floating rider's vertical movement, in radians per second.</summary>
    const float BobFrequency = 1.3f;

    /// <summary>Animator parameter for a rider who holds a prop in both hands.</summary>
    const string HoldingParameter = "isHoldingBlock";

    /// <summary>Animator trigger for a rider who is happy about a present.</summary>
    const string CheerTrigger = "CatReunite";

    const string HangingParameter = "isHangingOnBalloons";

    /// <summary>Smoothing time of a floating rider's movements, in seconds.</summary>
    public float balloonFloatSmoothTime = 1;

    readonly Hand rightHand = new(kid, "rightArm");
    readonly Hand leftHand = new(kid, "leftArm");

    /// <summary>Coroutine that moves the rider to a free place after landing, or null.</summary>
    Coroutine? steppingAside;

    /// <summary>Last prop that the rider took, or null.</summary>
    public CelebrationProp? CelebPropInHands { get; private set; }

    bool HoldsTwoBalloons => rightHand.Balloon.IsAlive() && leftHand.Balloon.IsAlive();

    /// <summary>Whether the rider can take a party prop now.</summary>
    public bool CanHoldProp() =>
        kid.SnapPeg is not CabinSnapPeg && !kid.BrickCarrying.IsUnloadingBrick && (kid.IsSitting() || kid.IsIdle());

    /// <summary>Puts a prop into the rider's hands, and drops other props if no hand is free. Null drops all props.</summary>
    public void HoldProp(CelebrationProp? prop)
    {
        kid.StopTask();
        DropPropInBothHands();
        FreeHandsFor(prop);
        CelebPropInHands = prop;
        if (prop is null) return;
        prop.Holder = kid;
        if (prop is Balloon balloon) TakeInFreeHand(balloon);
        else TakeInBothHands(prop);
    }

    // Releases the balloons for which the rider has no free hand any more. A balloon needs one hand, and all other props need both hands.
    // Without a new prop, the rider also releases all balloons.
    void FreeHandsFor(CelebrationProp? prop)
    {
        bool needsBothHands = prop is null || prop is not Balloon;
        if (needsBothHands || HoldsTwoBalloons) leftHand.Release();
        if (needsBothHands) rightHand.Release();
    }

    void TakeInFreeHand(Balloon balloon)
    {
        if (!rightHand.Balloon.IsAlive()) rightHand.Take(balloon, kid.balloonParentRightHand);
        else leftHand.Take(balloon, kid.balloonParentLeftHand);
    }

    void TakeInBothHands(CelebrationProp prop)
    {
        prop.Transform.SetParent(kid.pickUpBrickParent, keepWorld: false);
        kid.animator.SetBool(HoldingParameter, true);
    }

    // Drops a prop that the rider holds in both hands: a cake or a present.
    void DropPropInBothHands()
    {
        var held = CelebPropInHands.AliveOrNull();
        if (held is null or Balloon) return;
        CelebPropInHands = null;
        held.SnapBack();
        kid.animator.SetBool(HoldingParameter, false);
    }

    /// <summary>Releases a prop that the player takes away from the rider. A rider in the air falls.</summary>
    public void ReleaseProp(CelebrationProp prop)
    {
        kid.StopTask();
        prop.Transform.Parent = null;
        if (prop is Balloon)
        {
            if (rightHand.Balloon == prop) rightHand.Clear();
            else if (leftHand.Balloon == prop) leftHand.Clear();
            CelebPropInHands = rightHand.Balloon.AliveOrNull() ?? leftHand.Balloon.AliveOrNull();
        }
        else
        {
            CelebPropInHands = null;
            kid.animator.SetBool(HoldingParameter, false);
        }
        bool isInAir = !kid.IsDragged && kid.Transform.Position.Y > kid.floorLevel + .05f && kid.SnapPeg is null;
        if (isInAir)
        {
            kid.Drop();
            // The rider may land behind the presents.
            kid.Restart(ref steppingAside, FreeSpaceSearch.MoveToFreeSpace(kid, inFullView: true));
        }
        else if (!kid.IsSitting()) kid.QuickTurnToCamera();
    }

    /// <summary>
    /// Called when the player releases a prop in the rider's hands: makes the rider eat a cake, enjoy a present or fly with balloons.
    /// </summary>
    public void HandlePropAssigned(CelebrationProp prop)
    {
        if (prop is Balloon) FloatIfLifted();
        else if (prop is Cake cake) kid.Do(task => EatCake(task, cake));
        else kid.Do(_ => EnjoyPresent(prop));
    }

    /// <summary>Destroys the prop in the rider's hands.</summary>
    public void DestroyItemInHands()
    {
        CelebPropInHands.AliveOrNull()?.Object.Destroy();
        CelebPropInHands = null;
        kid.animator.SetBool(HoldingParameter, false);
    }

    /// <summary>Makes the rider take off if the rider holds a balloon in each hand.</summary>
    public void FloatIfLifted()
    {
        if (!HoldsTwoBalloons) return;
        kid.LeaveSeat();
        kid.SetSitPoseActive(false);
        BrickBuilding.Instance.ReleaseBrick(kid);
        kid.Do(FloatOnBalloons);
    }

    /// <summary>
    /// Replaces the normal fall of a rider who holds balloons. Two balloons carry the rider, and one slows the fall. Returns false if the
    /// rider holds no balloon.
    /// </summary>
    public bool FallWithBalloons()
    {
        if (HoldsTwoBalloons) FloatIfLifted();
        else if (CelebPropInHands.AliveOrNull() is Balloon) kid.Do(SinkWithBalloons);
        else return false;
        return true;
    }

    internal void SubscribeToEvents() => kid.animator.ClipEventReached += mark =>
    {
        if (mark.Name == HandClips.Chew) kid.donutParticles.Burst(4, 1);
    };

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
            yield return Wait.Seconds(GameRandom.Range(5, 8f));
        }
    }

    IEnumerator<Wait> EatCake(CharacterTask task, Cake cake)
    {
        CelebrationStation.Instance.ReplaceAfterMeal(cake, kid);
        kid.Say(kid.yumyumCLips);
        yield return task.PlayAnimation("EatCake");
        kid.Say(kid.burpClips);
    }

    IEnumerator<Wait> FloatOnBalloons(CharacterTask task)
    {
        var velocity = kid.RiderVelocity with { Z = 0 };
        float angularVelocity = 0f;
        kid.MarvelAt(rightHand.Balloon!.Transform);
        kid.animator.SetBool(HangingParameter, true);
        try
        {
            for (float time = 0; HoldsTwoBalloons; time += Time.Delta)
            {
                kid.IsInAir = true;
                var position = Smooth.Damp(kid.Transform.Position, GetFloatTarget(time), ref velocity, balloonFloatSmoothTime);
                var targetRotation = TurnStyle.GetThreeQuarterRotation(position, Camera.GetCameraOf(kid).Transform.Position);
                var rotation = GeometryClasses.SmoothDampRotation(
                    kid.Transform.Rotation, targetRotation, ref angularVelocity, balloonFloatSmoothTime);
                kid.Transform.SetPose(position with { Y = MathF.Max(position.Y, kid.floorLevel) }, rotation);
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            kid.animator.SetBool(HangingParameter, false);
            kid.IsInAir = false;
        }
    }

    /// <summary>
    /// Returns the point to which a floating rider moves. The rider stays near the station, even if the train leaves and comes back.
    /// </summary>
    /// <param name="time">Time since the take-off, in seconds.</param>
    Vector3 GetFloatTarget(float time)
    {
        var camera = Camera.GetCameraOf(kid);
        var position = kid.Transform.Position;
        float stationX = CelebrationStation.Instance.Transform.Position.X;
        float maxDistance = FloatRangeFraction * (camera.GetRightEdge(position).X - camera.GetLeftEdge(position).X);
        float x = Math.Clamp(position.X, stationX - maxDistance, stationX + maxDistance);
        float y = FloatHeight + BobHeight * MathF.Sin(BobFrequency * time);
        return new(x, y, kid.zPos);
    }

    /// <summary>Coroutine that lets the rider float slowly to the ground, holding one balloon.</summary>
    IEnumerator<Wait> SinkWithBalloons(CharacterTask task)
    {
        var start = kid.Transform.Position;
        Vector3 end = new(start.X, kid.floorLevel, kid.zPos);
        kid.IsInAir = true;
        try
        {
            yield return kid.Over(Vector3.Distance(start, end), progress => kid.Transform.Position = Vector3.Lerp(start, end, progress));
        }
        finally
        {
            kid.IsInAir = false;
        }
    }

    /// <summary>Hand of a rider, which can hold one balloon. The arm is raised while it does.</summary>
    /// <param name="armParameter">Animator parameter that raises the arm.</param>
    sealed class Hand(TrainKid kid, string armParameter)
    {
        public Balloon? Balloon { get; private set; }

        public void Take(Balloon balloon, Transform parent)
        {
            Balloon = balloon;
            balloon.Transform.SetParent(parent, keepWorld: false);
            kid.animator.SetFloat(armParameter, 1);
        }

        public void Clear()
        {
            Balloon = null;
            kid.animator.SetFloat(armParameter, 0);
        }

        /// <summary>Lets go of the balloon, which returns to its place.</summary>
        public void Release()
        {
            var balloon = Balloon.AliveOrNull();
            Clear();
            balloon?.SnapBack();
        }
    }
}
