namespace Mobbi.NumberTrain;

/// <summary>
/// What a rider holds at the party: one present or one cake in both hands, or a balloon in each. He is glad about a present, eats a cake,
/// and two balloons lift him off the ground.
/// </summary>
public sealed class PropHands(TrainKid kid)
{
    /// <summary>Where two balloons carry him, and how far to both sides, as a share of the picture.⧉3</summary>
    const float FloatHeight = 2.5f;
    const float BobHeight = .2f;
    const float FloatRangeFraction = .25f;

    /// <summary>Seconds by which he follows them.</summary>
    public float balloonFloatSmoothTime = 1;

    Balloon? rightHandBalloon;
    Balloon? leftHandBalloon;
    Coroutine? steppingAside;

    /// <summary>The one that he has taken last.</summary>
    public CelebrationProp? CelebPropInHands { get; private set; }

    bool IsLifted => rightHandBalloon.IsAlive() && leftHandBalloon.IsAlive();

    /// <summary>He has time for it, and room.</summary>
    public bool CanHoldProp() => kid.SnapPeg is not CabinSnapPeg && !kid.Tasks.IsUnloadingBrick && (kid.IsSitting() || kid.IsIdle());

    /// <summary>Takes something and gives back what there is no hand for any more; for nothing, everything.</summary>
    public void HoldProp(CelebrationProp? prop)
    {
        kid.StopTask();
        var held = CelebPropInHands.OrNull();
        if (held is not null and not Balloon)
        {
            CelebPropInHands = null;
            held.SnapBack();
            kid.animator.SetBool("isHoldingBlock", false);
        }
        if (prop is not Balloon || IsLifted) LetFly(ref leftHandBalloon, "leftArm");
        if (prop is not Balloon) LetFly(ref rightHandBalloon, "rightArm");
        CelebPropInHands = prop;
        if (prop is null) return;
        prop.PreviousHolder = kid;
        if (prop is not Balloon balloon)
        {
            prop.Transform.SetParent(kid.pickUpBrickParent, keepWorld: false);
            kid.animator.SetBool("isHoldingBlock", true);
        }
        else if (!rightHandBalloon.IsAlive()) Take(balloon, ref rightHandBalloon, kid.balloonParentRightHand, "rightArm");
        else Take(balloon, ref leftHandBalloon, kid.balloonParentLeftHand, "leftArm");
    }

    /// <summary>A finger takes it away.</summary>
    public void ReleaseProp(CelebrationProp prop)
    {
        kid.StopTask();
        prop.Transform.Parent = null;
        if (prop is Balloon)
        {
            if (rightHandBalloon == prop) Lower(ref rightHandBalloon, "rightArm");
            else if (leftHandBalloon == prop) Lower(ref leftHandBalloon, "leftArm");
            CelebPropInHands = rightHandBalloon.OrNull() ?? leftHandBalloon.OrNull();
        }
        else
        {
            CelebPropInHands = null;
            kid.animator.SetBool("isHoldingBlock", false);
        }
        if (!kid.IsDragged && kid.Transform.Position.Y > kid.floorLevel + .05f && kid.SnapPeg is null)
        {
            kid.Drop();
            // He may come down behind the presents.
            kid.Restart(ref steppingAside, FreeSpaceSearch.Find(kid, inFullView: true));
        }
        else if (!kid.IsSitting()) kid.QuickTurnToCamera();
    }

    /// <summary>The finger has let go of it in his hands.</summary>
    public void AssignedCelebrationProp(CelebrationProp prop)
    {
        if (prop is Balloon) FloatIfLifted();
        else kid.Do(task => prop is Cake cake ? Eat(task, cake) : EnjoyPresent(task, prop));
    }

    /// <summary>The cake is gone, whoever has it by now.</summary>
    public void DestroyItemInHands()
    {
        CelebPropInHands.OrNull()?.Object.Destroy();
        CelebPropInHands = null;
        kid.animator.SetBool("isHoldingBlock", false);
    }

    /// <summary>Takes off if he has two balloons.</summary>
    public void FloatIfLifted()
    {
        if (!IsLifted) return;
        kid.LeaveSeat();
        kid.SetSitPoseActive(false);
        BrickBuilding.Instance.ReleaseBrick(kid);
        kid.Do(FloatOnBalloons);
    }

    /// <summary>False if he falls as anybody does.</summary>
    public bool Fall()
    {
        if (IsLifted) FloatIfLifted();
        else if (CelebPropInHands.OrNull() is Balloon) kid.Do(GentleBaloonDrop);
        else return false;
        return true;
    }

    internal void SubscribeToEvents() => kid.animator.ClipEventReached += mark =>
    {
        if (mark.Name == HandClips.Chew) kid.donutParticles.Burst(4, 1);
    };

    void Take(Balloon balloon, ref Balloon? hand, Transform parent, string arm)
    {
        hand = balloon;
        balloon.Transform.SetParent(parent, keepWorld: false);
        kid.animator.SetFloat(arm, 1);
    }

    void Lower(ref Balloon? hand, string arm)
    {
        hand = null;
        kid.animator.SetFloat(arm, 0);
    }

    void LetFly(ref Balloon? hand, string arm)
    {
        var balloon = hand.OrNull();
        Lower(ref hand, arm);
        balloon?.SnapBack();
    }

    IEnumerator<Wait> EnjoyPresent(CharacterTask task, CelebrationProp present)
    {
        while (CelebPropInHands == present)
        {
            if (!kid.IsInAir && !kid.IsDragged)
            {
                kid.animator.SetTrigger("CatReunite");
                present.DelightTriggered();
                kid.Say(kid.successClips);
            }
            yield return Wait.Seconds(Chance.Range(5, 8f));
        }
    }

    IEnumerator<Wait> Eat(CharacterTask task, Cake cake)
    {
        CelebrationStation.Instance.EatUp(cake, kid);
        kid.Say(kid.yumyumCLips);
        yield return task.PlayAnimation("EatCake");
        kid.Say(kid.burpClips);
    }

    IEnumerator<Wait> FloatOnBalloons(CharacterTask task)
    {
        var camera = Camera.For(kid);
        var speed = kid.BodySpeed with { Z = 0 };
        float turning = 0f;
        // Not where the train is bound for: it may turn round, and he would be gone.
        float middle = CelebrationStation.Instance.Transform.Position.X;
        kid.MarvelAt(rightHandBalloon!.Transform);
        kid.animator.SetBool("isHangingOnBalloons", true);
        try
        {
            for (float time = 0; IsLifted; time += Time.Delta)
            {
                kid.IsInAir = true;
                var position = kid.Transform.Position;
                float half = FloatRangeFraction * (camera.RightEdge(position).X - camera.LeftEdge(position).X);
                Vector3 target =
                    new(Math.Clamp(position.X, middle - half, middle + half), FloatHeight + BobHeight * MathF.Sin(1.3f * time), kid.zPos);
                position = Smooth.Damp(position, target, ref speed, balloonFloatSmoothTime);
                kid.Transform.SetPose(position with { Y = MathF.Max(position.Y, kid.floorLevel) }, GeometryClasses.SmoothDampRotation(
                    kid.Transform.Rotation, TurnStyle.ThreeQuarterView(position, camera.Transform.Position),
                    ref turning, balloonFloatSmoothTime));
                yield return Wait.Frame;
            }
        }
        finally
        {
            kid.animator.SetBool("isHangingOnBalloons", false);
            kid.IsInAir = false;
        }
    }

    IEnumerator<Wait> GentleBaloonDrop(CharacterTask task)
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
}
