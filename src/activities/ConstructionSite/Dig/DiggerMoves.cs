namespace Mobbi.ConstructionSite;

/// <summary>Coroutines that move the digger's arm through sequences of poses. Times are in seconds.</summary>
static class DiggerMoves
{
    static readonly DiggerPose high = new(Yaw: 0, Pivot: -4, Arm1: -72, Arm2: 55, Claw: 5);
    static readonly DiggerPose reach = new(Yaw: 0, Pivot: 8, Arm1: -30, Arm2: 36, Claw: 15);
    static readonly DiggerPose bite = new(Yaw: 0, Pivot: 18, Arm1: -22, Arm2: 42, Claw: 60);
    static readonly DiggerPose deepBite = new(Yaw: 0, Pivot: 21, Arm1: -20, Arm2: 42, Claw: 62);
    static readonly DiggerPose scooped = new(Yaw: 0, Pivot: 4, Arm1: -58, Arm2: 88, Claw: 112);
    static readonly DiggerPose overTruck = new(Yaw: -77.381f, Pivot: 0, Arm1: -58, Arm2: 48, Claw: 100);

    /// <summary>Raises the arm, and pushes the bucket into the ground.</summary>
    public static IEnumerator<Wait> Bite(this DiggerRig rig, bool isDeep) =>
        rig.MoveThroughPoses((high, .35f), (reach, .3f), (isDeep ? deepBite : bite, .25f));

    /// <summary>Lifts the closed bucket out of the ground.</summary>
    public static IEnumerator<Wait> Scoop(this DiggerRig rig) => rig.MoveThroughPoses((scooped, .55f));

    /// <summary>Swings the arm over the truck, and opens the bucket.</summary>
    public static IEnumerator<Wait> TipOut(this DiggerRig rig) =>
        rig.MoveThroughPoses((overTruck, .5f), (overTruck with { Claw = 10 }, .25f));

    /// <summary>Shakes the open bucket over the truck.</summary>
    public static IEnumerator<Wait> ShakeOut(this DiggerRig rig) =>
        rig.MoveThroughPoses((overTruck with { Claw = 35 }, .15f), (overTruck with { Claw = 10 }, .15f));

    /// <summary>Repeatedly raises and lowers the arm while an uncovered object is waiting to be fetched.</summary>
    public static IEnumerator<Wait> PresentTreasure(this DiggerRig rig)
    {
        while (true)
            yield return Wait.For(rig.MoveThroughPoses((DiggerPose.HoldingTreasure, 2), (DiggerPose.HoldingTreasure, 1.2f),
                (DiggerPose.Digging, 1)));
    }

    /// <summary>Waves the bucket up and down twice to attract the player, and then returns the arm to its rest pose.</summary>
    public static IEnumerator<Wait> Beckon(this DiggerRig rig, DiggerPose rest)
    {
        var up = rest with { Pivot = -7, Claw = rest.Claw + 35 };
        var down = rest with { Pivot = 4, Claw = rest.Claw - 30 };
        return rig.MoveThroughPoses((up, .3f), (down, .3f), (up, .3f), (down, .3f), (rest, .4f));
    }
}
