using static Mobbi.ConstructionSite.DiggerArm;

namespace Mobbi.ConstructionSite;

/// <summary>
/// Coroutines for the digger's work: digging, loading the truck, and waiting while a character fetches an uncovered object.
/// </summary>
sealed class DiggerWork(DiggerArm arm)
{
    /// <summary>Delay before the digger's first beckoning gesture after a dig, in seconds.</summary>
    const float WaitingDelay = 3;

    static DigItController Controller => DigItController.Instance;

    /// <summary>Coroutine that makes the digger dig, or pick up the boulder if there is one in the hole.</summary>
    public IEnumerator<Wait> MoveAndDig()
    {
        yield return Wait.For(MoveToDiggingPose());
        yield return Wait.For(Dig());
    }

    /// <summary>Coroutine that makes the digger drop its boulder into the truck.</summary>
    public IEnumerator<Wait> MoveAndDrop()
    {
        Controller.PlayOneShot(arm.arm01Clip);
        yield return Wait.For(MoveTo(DiggerPose.Dropping, seconds: 1));
        yield return Wait.For(DropIntoTruck());
    }

    /// <summary>Coroutine that makes the digger wait until any uncovered object has been fetched.</summary>
    public IEnumerator<Wait> MoveAndWaitForTreasure()
    {
        yield return Wait.For(MoveToDiggingPose());
        yield return Wait.For(WaitForTreasureToBeFetched());
    }

    /// <summary>Coroutine that moves the digger's arm to the truck, and waits there with the boulder for the player.</summary>
    public IEnumerator<Wait> MoveAndWaitToDrop()
    {
        yield return Wait.For(MoveTo(DiggerPose.Dropping, seconds: 1));
        arm.WaitAndBeckon();
    }

    /// <summary>Coroutine that moves the digger's arm back to the hole, and then makes the driver cheer.</summary>
    public IEnumerator<Wait> MoveBackAndCheer()
    {
        yield return Wait.For(MoveToDiggingPose());
        arm.diggerDriver.DriverCheer();
        arm.WaitAndBeckon(WaitingDelay);
    }

    IEnumerator<Wait> MoveToDiggingPose() => MoveTo(DiggerPose.Digging, seconds: arm.rig.Pose == DiggerPose.Digging ? .3f : 1);

    /// <summary>Coroutine that moves the digger's arm to a pose, while the driver looks at the bucket.</summary>
    IEnumerator<Wait> MoveTo(DiggerPose pose, float seconds)
    {
        arm.DigState = DiggingState.Animating;
        arm.SetLookTarget(arm.claw.boulderClawPoint);
        return arm.rig.MoveThroughPoses((pose, seconds));
    }

    IEnumerator<Wait> Dig()
    {
        arm.DigState = DiggingState.Digging;
        Controller.PlayOneShot(arm.arm01Clip);
        yield return Wait.For(arm.rig.Bite(isDeep: arm.hole.State == DigHole.HoleState.Empty));
        AnimationDigTrigger();
        yield return Wait.For(arm.IsHoldingBoulder ? LiftBoulder() : ReturnToDigging());
    }

    /// <summary>Grabs the boulder in the hole, or digs if there is none. Called when the digger's bucket touches the ground.</summary>
    void AnimationDigTrigger()
    {
        Controller.PlayOneShot(arm.arm02Clip);
        if (arm.jackHammer.BoulderSpawned) arm.claw.TryGrabBoulderNear(arm.claw.boulderClawPoint.Position);
        else if (arm.hole.State != DigHole.HoleState.Empty) arm.claw.ScoopDirt();
        // Without a result, only rubble from the jackhammer can fill the hole again.
        else arm.jackHammer.JackHammerWave();
    }

    IEnumerator<Wait> LiftBoulder()
    {
        yield return Wait.For(arm.rig.Scoop());
        Controller.PlayOneShot(arm.arm01Clip);
        yield return Wait.For(arm.rig.MoveThroughPoses((DiggerPose.Dropping, 1)));
        arm.WaitAndBeckon();
    }

    IEnumerator<Wait> ReturnToDigging()
    {
        // Changes the state immediately, because the hole calls the jackhammer within half a second, and the jackhammer does not start
        // while the digger is digging.
        arm.WaitAndBeckon(WaitingDelay);
        yield return Wait.For(arm.rig.Scoop());
        yield return Wait.For(arm.rig.MoveThroughPoses((DiggerPose.Digging, .5f)));
    }

    IEnumerator<Wait> DropIntoTruck()
    {
        arm.DigState = DiggingState.Dropping;
        yield return Wait.For(arm.rig.TipOut());
        Controller.PlayOneShot(arm.arm04Clip);
        if (Controller.TruckReady) arm.claw.DumpTruck();
        else arm.WaitAndReturn();
        yield return Wait.For(arm.rig.ShakeOut());
    }

    IEnumerator<Wait> WaitForTreasureToBeFetched()
    {
        var gestures = arm.RunCoroutine(arm.rig.PresentTreasure());
        try { yield return Wait.Until(static () => Controller.IsMiscObjectGone); }
        finally { gestures.Stop(); }
        arm.WaitAndBeckon();
    }
}
