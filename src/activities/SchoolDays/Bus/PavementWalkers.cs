namespace Mobbi.SchoolDays;

/// <summary>Kids who pass the school bus on the pavement, one at a time.</summary>
sealed class PavementWalkers(BusSceneController game)
{
    /// <summary>Distance beyond the edges of the screen at which the children appear and disappear, in units.</summary>
    const float OffscreenMargin = 1;

    int walkingKidIndex;
    bool isKidWalking;

    /// <summary>Coroutine that occasionally sends a kid along the pavement while there is no stop on the screen.</summary>
    public IEnumerator<Wait> SendOccasionally()
    {
        while (true)
        {
            yield return Wait.Seconds(game.walkingKidTimer);
            if (isKidWalking || game.stops.ActiveStop is not null || !GameRandom.Happens(.5f)) continue;
            Send(game.walkingKids[walkingKidIndex % game.walkingKids.Count]);
            walkingKidIndex++;
        }
    }

    void Send(Tottle_SD kid)
    {
        var camera = Camera.GetCameraOf(game);
        var start = camera.GetRightEdge(game.walkingKidPoint.Position, OffscreenMargin);
        float targetX = MathF.Min(game.walkingKidTarget, camera.GetLeftEdge(start, OffscreenMargin).X);
        isKidWalking = true;
        kid.Object.IsActive = true;
        kid.Transform.SetPose(start with { Y = kid.groundLevel }, game.walkingKidPoint.Rotation);
        if (kid == game.scooterKid) kid.RideScooker();
        else kid.WalkInPlace();
        kid.Transform.MoveTo(game.walkingDuration, x: targetX).WhenEnded(() =>
        {
            isKidWalking = false;
            kid.StopWalkInPlace();
            kid.Object.IsActive = false;
        });
    }
}
