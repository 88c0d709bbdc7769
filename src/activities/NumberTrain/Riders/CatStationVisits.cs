namespace Mobbi.NumberTrain;

/// <summary>Makes the cat turn up at the train's stations, even if it did not travel on the train.</summary>
sealed class CatStationVisits(TrainCat cat)
{
    /// <summary>Z offset of the cat from a station with a row of bricks, in units. Keeps the cat visible above the row.</summary>
    public const float RowOffsetZ = -1.2f;

    /// <summary>X offset of the cat from a station, in units.</summary>
    const float StationOffsetX = 1.5f;

    /// <summary>Returns the cat's position at a station, in world space.</summary>
    public Vector3 GetPlace(TrainStation station)
    {
        float x = station.Transform.Position.X + StationOffsetX;
        return station.Transform.Position with { X = x, Z = cat.zPos };
    }

    /// <summary>Called when the train arrives at a station. A cat that was left behind walks in from off-screen.</summary>
    public void HandleArrival(TrainStation station) => cat.After(TrainKid.CameraRestDelay, () =>
    {
        if (Train.Instance.CurrentStation != station) return;
        bool isLeftBehind = cat.SnapPeg is null && !cat.IsDragged && !cat.IsBusy && !cat.IsVisible;
        if (isLeftBehind) cat.StartTask(task => WalkToStation(task, station));
    });

    IEnumerator<Wait> WalkToStation(CharacterTask task, TrainStation station)
    {
        var camera = Camera.GetCameraOf(cat);
        var position = station.Transform.Position + new Vector3(StationOffsetX, 0, RowOffsetZ);
        cat.Transform.Position = camera.GetLeftEdge(position, distance: .6f);
        yield return task.GoTo(position);
        yield return task.TurnTo(camera.Transform);
    }
}
