namespace Mobbi.RescueAdventure;

/// <summary>Fireman Corvane, who runs to the fire engine and jumps on. At the finish, he jumps off until the next trip.</summary>
public sealed class CorvaneController : TruckFireman
{
    public CorvanePathFollower pathFollower = null!;

    /// <summary>Look target of the fireman while he runs to the fire engine.</summary>
    public Transform runningLookTarget = null!;

    /// <summary>Duration of the fireman's run to the fire engine, in seconds.</summary>
    public float timeToRunToTruck = 2;

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        bool isAtFinish = game.fireTruck.State == TruckState.Celebrating;
        if (!IsOnTruck && !IsBoarding && isAtFinish) JumpOnto();
    }

    protected override IEnumerator<Wait> WalkAndBoard()
    {
        yield return Wait.Seconds(1.2f);
        PlayShout(1);
        SetTemporaryObjectOfInterest(runningLookTarget, timeToRunToTruck, overrideCurrent: true);
        CurrentWalkSpeed = 2 * walkMaxSpeed;
        pathFollower.StartFollowing(timeToRunToTruck);
        yield return Wait.Until(() => pathFollower.HasArrived);
        CurrentWalkSpeed = 0;
        yield return Wait.For(JumpAndBoard());
    }
}
