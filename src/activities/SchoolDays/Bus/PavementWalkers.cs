namespace Mobbi.SchoolDays;

/// <summary>Children who pass the school bus on the pavement, one at a time.</summary>
sealed class PavementWalkers(BusSceneController street)
{
    int walkingKidIndex;
    bool isKidWalking;

    /// <summary>Coroutine that sends a child along the pavement from time to time while no bus stop is on screen.</summary>
    public IEnumerator<Wait> SendOccasionally()
    {
        while (true)
        {
            yield return Wait.Seconds(street.walkingKidTimer);
            if (isKidWalking || street.stops.ActiveStop is not null || !GameRandom.Happens(.5f)) continue;
            Send(street.walkingKids[walkingKidIndex % street.walkingKids.Count]);
            walkingKidIndex++;
        }
    }

    void Send(Tottle_SD kid)
    {
        isKidWalking = true;
        kid.Object.IsActive = true;
        kid.Transform.SetPose(street.walkingKidPoint.Position with { Y = kid.groundLevel }, street.walkingKidPoint.Rotation);
        if (kid == street.scooterKid) kid.RideScooker();
        else kid.WalkInPlace();
        kid.Transform.MoveTo(street.walkingDuration, x: street.walkingKidTarget).WhenEnded(() =>
        {
            isKidWalking = false;
            kid.StopWalkInPlace();
            kid.Object.IsActive = false;
        });
    }
}
