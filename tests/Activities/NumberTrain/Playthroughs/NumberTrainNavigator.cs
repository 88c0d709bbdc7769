namespace Mobbi.NumberTrain.Tests;

/// <summary>
/// Scene navigator for tests of the stations along the number train's track. Swipes the train to the next station, and drives it back.
/// </summary>
/// <param name="stationType">Type of the station that belongs to the tested scene.</param>
sealed class NumberTrainNavigator(string place, Type stationType) : SceneNavigator(place)
{
    const int PointerId = 90;

    /// <summary>
    /// Maximum distance between the train and a station for the train to count as being in the station's scene, in units.
    /// </summary>
    const float StationHalfWidth = 20;

    public override bool IsInScene
    {
        get
        {
            var train = Train.Instance.AliveOrNull();
            var currentStation = train?.CurrentStation;
            if (currentStation?.GetType() != stationType) return false;
            // If the train turns back half-way, its current station does not change, so its distance is checked as well.
            float distance = MathF.Abs(train!.Transform.Position.X - currentStation.Transform.Position.X);
            return distance < StationHalfWidth;
        }
    }

    public override string CurrentSceneName
    {
        get
        {
            int targetIndex = Array.IndexOf(Stations, Train.Instance.TargetStation);
            return $"{NumberTrainSet.SceneName}/{NumberTrainSet.Stations[targetIndex]}";
        }
    }

    static TrainStation[] Stations => Train.Instance.stations;

    int StationIndex => Array.FindIndex(Stations, candidate => candidate.GetType() == stationType);

    public override bool Owns(SceneObject sceneObject) => sceneObject.GetInParents<UiRoot>() is not null
        || MathF.Abs(sceneObject.Transform.Position.X - Stations[StationIndex].Transform.Position.X) < StationHalfWidth;

    public override bool IsExit(SceneObject sceneObject) => sceneObject.Name == "Home";

    public override void Arrive()
    {
        TrialRun.Simulate(.2f);
        DriveTo(StationIndex);
    }

    public override bool TryLeave()
    {
        foreach (var vehicle in Train.Instance.carriages.Append(Train.Instance.engineCarriage).Reverse())
        {
            if (!vehicle.IsActiveAndEnabled || !Train.Instance.Interactable) continue;
            var grip = Camera.Main!.ToScreen(vehicle.Transform.PointToWorld(new(0, .6f, 0))).AsVector2();
            bool isOnScreen = grip.X >= 0 && grip.X <= Screen.Width;
            if (!isOnScreen) continue;
            FlickRight(grip);
            if (!IsInScene) return true;
        }
        return false;
    }

    void FlickRight(Vector2 position)
    {
        const int FrameCount = 10;
        var movementPerFrame = new Vector2(.04f * Screen.Height, 0);
        Pointers.Press(PointerId, position);
        for (int frame = 0; frame < FrameCount; frame++)
        {
            TrialRun.Step();
            position += movementPerFrame;
            Pointers.Move(PointerId, position);
        }
        Pointers.Release(PointerId);
        TrialRun.Simulate(.3f);
    }

    // Waits until the train stands at the next station. Sends it there again if an interrupted playthrough has made it turn back.
    public override void ReachNeighbour() => TrialRun.WaitUntil("the train stands at the next station",
        () => !IsInScene && Train.Instance.CurrentStation is not null, 60, step: () =>
        {
            if (IsInScene) Train.Instance.NextStation();
            TrialRun.Simulate(.2f);
        });

    public override void GoToDistantScene() => DriveTo((StationIndex + 2) % Stations.Length);

    // Drives the train to a station. If a completed level is being celebrated, the train leaves after the celebration.
    void DriveTo(int stationIndex)
    {
        var target = Stations[stationIndex];
        TrialRun.WaitUntil($"the train stands at station {stationIndex + 1}",
            () => Train.Instance.CurrentStation == target && target.TrainHasArrived, 90, step: () =>
            {
                if (Train.Instance.Interactable && Train.Instance.TargetStation != target) Train.Instance.GoToStation(target);
                TrialRun.Simulate(.2f);
            });
    }
}
