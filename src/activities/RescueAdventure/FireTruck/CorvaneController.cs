namespace Mobbi.RescueAdventure;

/// <summary>Comes running. At the finish he jumps off again, and back on for the next trip.</summary>
public sealed class CorvaneController : TruckFireman
{
    public CorvanePathFollower pathFollower = null!;

    public Transform runningLookTarget = null!;

    public float timeToRunToTruck = 2;

    /// <summary>He may leave the party early.</summary>
    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        if (!IsOnTruck && !IsOnHisWay && game.fireTruck.State == TruckState.Celebrating) JumpOnto();
    }

    protected override IEnumerator<Wait> ComeOnBoard()
    {
        yield return Wait.Seconds(1.2f);
        Shout(1);
        SetTemporaryObjectOfInterest(runningLookTarget, timeToRunToTruck, true);
        CurrentWalkSpeed = 2 * walkMaxSpeed;
        pathFollower.StartFollowing(timeToRunToTruck);
        yield return Wait.Until(() => pathFollower.HasArrived);
        CurrentWalkSpeed = 0;
        yield return Wait.For(JumpAndBoard());
    }
}
