namespace Mobbi.NumberTrain;

/// <summary>Makes a child who waits at a station wave to the player when the train arrives, and wave goodbye when it leaves.</summary>
sealed class StationGreeting(TrainKid kid)
{
    /// <summary>Coroutine in which the rider walks to a place at the station, from off the screen if necessary, and waves.</summary>
    public IEnumerator<Wait> WalkInAndWave(CharacterTask task, TrainStation station)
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

    /// <summary>Coroutine in which the rider turns to the departing train and waves.</summary>
    public IEnumerator<Wait> WaveGoodbye(CharacterTask task)
    {
        var funnel = Train.Instance.funnel.Transform;
        kid.SetTemporaryObjectOfInterest(funnel, timeOut: 3, overrideCurrent: true);
        yield return task.TurnTo(funnel);
        kid.WaveAt(funnel);
    }
}
