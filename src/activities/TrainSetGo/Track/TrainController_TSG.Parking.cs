namespace Mobbi.TrainSetGo;

// Where it stops, and the short way from one station to the next.
public partial class TrainController_TSG
{
    const float ParkingSeconds = 2;

    Glide? parking;

    /// <summary>Leads the train to a place on the line, out of whatever hands it is in.</summary>
    /// <param name="keepMoving">It drives on from there at half its speed.</param>
    public void Park(float distanceOnTrack, bool keepMoving, Action? onComplete)
    {
        if (isStopping) return;
        isStopping = true;
        KeepSpeed();
        LeaveFinger();
        bool goesForward = sSplinePosition < distanceOnTrack;
        parking = Glides.Value(this, sSplinePosition, distanceOnTrack, ParkingSeconds, position =>
        {
            (travelled, sSplinePosition) = (travelled + position - sSplinePosition, position);
            PlaceTrain();
            DynamicCamera.Instance.OrNone()?.smoothing = CameraSmoothing;
        }).Eased(Ease.OutQuad).WhenDone(() =>
        {
            isStopping = false;
            if (keepMoving) sSpeed = HalfSpeed(goesForward);
            else Rest();
            onComplete?.Invoke();
        });
    }

    public void ParkAtPoint(Vector3 point, bool keepMoving, Action? onComplete) =>
        Park(GetClosestDistanceOnTrack(point), keepMoving, onComplete);

    /// <summary>Puts the train somewhere else at once. Away from stations it then drives on.</summary>
    public void TeleportAndPark(float distanceOnTrack)
    {
        Log.Info($"[TrainController_TSG::TeleportAndPark] Teleporting and parking train at distance: {distanceOnTrack}");
        if (isStopping) return;
        KeepSpeed();
        LeaveFinger();
        // A barrier that it has left behind would pull it back.
        SetLimits(null, null);
        bool goesForward = distanceOnTrack > sSplinePosition;
        JumpTo(distanceOnTrack % 1);
        PlaceTrain();
        DynamicCamera.Instance.OrNone()?.smoothing = CameraSmoothing;
        if (currentStation.IsAlive()) Rest();
        else sSpeed = HalfSpeed(goesForward);
    }

    /// <summary>Drives off to the right, or leads straight to the next station.</summary>
    public void FastForward() => GoOn(1);

    /// <summary>Drives off to the left, or leads straight to the station before.</summary>
    public void FastBackward() => GoOn(-1);

    void GoOn(int way)
    {
        if (isStopping || !currentStation.IsAlive() && Play is { AreCloudsPassing: true }) return;
        Play?.HideNavigationUI();
        KeepSpeed();
        LeaveFinger();
        Run(currentStation.IsAlive() ? DriveOff(way) : SkipAhead(way));
    }

    IEnumerator<Wait> DriveOff(int way)
    {
        sSpeed = way * sMaxSpeed;
        yield return Wait.UnscaledSeconds(way > 0 ? 2 : 3);
        Play?.ReturnNavigationUI();
    }

    IEnumerator<Wait> SkipAhead(int way)
    {
        // The one that it left last lies behind it, or still ahead if it has come out on the other side.
        int count = trainStationTriggers.Length, next = currentStationIndex;
        if (didExitRight == way > 0) next = (next + way + count) % count;
        BringClouds(way);
        while (Play is { AreCloudsPassing: true, DoCloudsHideAll: false }) yield return Wait.Frame;
        // Meanwhile it has rolled on: into a station, where it may stay, or up to a barrier, which has to let it go.
        if (currentStation.IsAlive()) yield break;
        parking?.Kill();
        isStopping = false;
        TeleportAndPark(GetClosestDistanceOnTrack(trainStationTriggers[next].ParkingPoint.Position));
    }

    float HalfSpeed(bool goesForward) => goesForward ? sMaxSpeed / 2 : -sMaxSpeed / 2;

    void Rest()
    {
        sSpeed = 0;
        Play?.SetStopButtonActive(false);
        OnTrainParked?.Invoke(currentStation.OrNone());
    }
}
