namespace Mobbi.NumberTrain;

/// <summary>Makes a rider wave at the player when the train arrives at a station, and wave goodbye when it leaves.</summary>
sealed class StationGreeting(TrainKid kid)
{
    /// <summary>Distance from the edge of the screen within which a rider is partly cut off, in units.</summary>
    const float EdgeMargin = .4f;

    /// <summary>Called when the train arrives at a station. The rider jumps off or walks in, and waves.</summary>
    public void HandleArrival(TrainStation station)
    {
        bool wasOnGround = kid.SnapPeg is null;
        kid.JumpOffCarriage();
        bool isJumpingOff = kid.SnapPeg is null && !wasOnGround;
        bool isAtStation = kid.IsVisible && RiderPositions.IsAtWaitingDistance(kid, station);
        if (kid.IsFree && !isAtStation) kid.StartTask(task => WalkInAndWave(task, station));
        // A rider who jumps off the train waves after landing.
        else if (!isJumpingOff) kid.WaveAt(Camera.GetCameraOf(kid).Transform);
    }

    /// <summary>
    /// Called when the train has returned to a station after a short absence. A rider who is out of view walks in and waves. The others
    /// bring wrong numbers back.
    /// </summary>
    public void HandleReturn(TrainStation station) => kid.After(TrainKid.CameraRestDelay, () =>
    {
        if (Train.Instance.CurrentStation != station || !kid.IsFree || kid.IsBusy) return;
        bool isInView = Camera.GetCameraOf(kid).IsInView(kid.Transform.Position, EdgeMargin);
        if (!isInView) kid.StartTask(task => WalkInAndWave(task, station));
        else if (station is NumbersStation) kid.BrickCarrying.CheckForBricksToUnload();
    });

    /// <summary>Makes the rider wave goodbye. Called when the train leaves a station.</summary>
    public void HandleDeparture()
    {
        if (kid.SnapPeg is not null) kid.SetTriggerBriefly("Wave", resetAfter: .5f);
        else if (kid.IsFree) kid.StartTask(WaveGoodbye);
    }

    // Coroutine in which the rider walks to the waiting position at the station and waves. Starts off the screen if the rider is not
    // visible.
    IEnumerator<Wait> WalkInAndWave(CharacterTask task, TrainStation station)
    {
        var camera = Camera.GetCameraOf(kid);
        if (!kid.IsVisible) kid.Transform.Position = RiderPositions.GetEntryPosition(kid, station);
        yield return task.GoTo(RiderPositions.GetWaitingPosition(kid, station), kid.walkMaxSpeed);
        kid.SetTemporaryObjectOfInterest(camera.Transform, timeOut: 3, overrideCurrent: true);
        yield return task.TurnTo(camera.Transform);
        yield return Wait.Seconds(.5f);
        kid.WaveAt(camera.Transform);
        yield return Wait.Seconds(1);
        if (station is NumbersStation) kid.BrickCarrying.CheckForBricksToUnload();
    }

    // Coroutine in which the rider turns to the departing train and waves.
    IEnumerator<Wait> WaveGoodbye(CharacterTask task)
    {
        var funnel = Train.Instance.funnel.Transform;
        kid.SetTemporaryObjectOfInterest(funnel, timeOut: 3, overrideCurrent: true);
        yield return task.TurnTo(funnel);
        kid.WaveAt(funnel);
    }
}
