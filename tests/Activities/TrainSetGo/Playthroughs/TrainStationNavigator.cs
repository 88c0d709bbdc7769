using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>
/// Scene navigator for tests of the train set, which has all its stations in one scene. Drives the train from station to station.
/// </summary>
/// <param name="station">Type of the station's controller, or null for the line between the stations.</param>
sealed class TrainStationNavigator(string place, Type? station) : SceneNavigator(place)
{
    /// <summary>Duration of the train's parking manoeuvre, in seconds.</summary>
    const float ParkingDuration = 2.2f;

    static readonly Dictionary<Type, string> placeNames = new()
    {
        [typeof(SceneController_MKTR)] = "Yard",
        [typeof(SceneController_PSTP)] = "Stop",
        [typeof(SceneController_RAIL)] = "Station",
        [typeof(SceneController_TWSH)] = "Wash",
    };

    public override bool IsInScene => CurrentStationType == station;

    public override string CurrentSceneName =>
        $"{TrainSetGoSet.SceneName}/{(CurrentStationType is null ? "Way" : placeNames[CurrentStationType])}";

    public override bool IsListedInReport => !IsOpenLine;

    bool IsOpenLine => station is null;

    static Type? CurrentStationType => SceneController_TSG.Instance?.ActiveTrainStation?.GetType();

    public override bool Owns(SceneObject sceneObject) =>
        !IsOpenLine && sceneObject.GetInParents<TrainStationController_TSG>()?.GetType() == station;

    public override bool IsExit(SceneObject sceneObject) =>
        IsStationButton(sceneObject) || (!IsOpenLine && IsTrainControl(sceneObject));

    static bool IsStationButton(SceneObject sceneObject) => sceneObject.Name is "Home" or "Next station" or "Previous station";

    static bool IsTrainControl(SceneObject sceneObject) =>
        sceneObject.Name == "Go" || (sceneObject == Train.Object && Train.IsDraggable);

    public override void Arrive()
    {
        if (IsOpenLine) RideToOpenLine();
        else RideToStation();
    }

    void RideToOpenLine()
    {
        TrialRun.Simulate(.2f);
        RideUntil("the train is on the open line", () => IsInScene, Train.FastForward);
    }

    void RideToStation()
    {
        do
        {
            TrialRun.Simulate(.2f);
            RideUntil("the train is back", () => IsInScene, Train.FastBackward);
            TrialRun.WaitUntil("the train stands", () => MathF.Abs(Train.VisibleSpeed) < .001f, 20);
        }
        // An earlier push may have carried the train out of the station, so the ride is repeated.
        while (!IsInScene);
    }

    public override bool TryLeave()
    {
        if (Train.IsBuildMode && TrialRun.TryTap("Back")) TrialRun.Simulate(.3f);
        if (!TrialRun.TryTap("Next station")) return false;
        for (float seconds = 0; seconds < 4 && IsInScene; seconds += .1f) TrialRun.Simulate(.1f);
        return !IsInScene;
    }

    public override void ReachNeighbour() =>
        RideUntil("the train is at the next station", () => CurrentStationType is not null && !IsInScene, Train.FastForward);

    public override void GoToDistantScene()
    {
        var neighbour = CurrentStationType;
        RideUntil("the train is a station further on", () => CurrentStationType is not null && CurrentStationType != neighbour,
            Train.FastForward);
    }

    // Pulls the train back to its parking position if it has been dragged away with the hidden object on it.
    public override bool TryMoveIntoView(SceneObject hidden)
    {
        const float MinDistance = .5f;
        bool isOnTrain = Array.Exists(Train.carriages, carriage => hidden.Transform.IsDescendantOf(carriage.Transform));
        if (!Train.IsInStation || !isOnTrain) return false;
        var trainPosition = Train.Transform.Position;
        var parkingPosition = Train.trainStationTriggers.Select(static trigger => trigger.parkingPoint.Position)
            .MinBy(position => Vector3.Distance(position, trainPosition));
        if (Vector3.Distance(parkingPosition, trainPosition) <= MinDistance) return false;
        var camera = Camera.Main!;
        float pixelDistance = camera.ToScreen(parkingPosition).X - camera.ToScreen(trainPosition).X;
        return TrialRun.TryDrag(Train.Object, pixelDistance / Screen.Height);
    }

    /// <summary>Taps an arrow button repeatedly until a condition is true.</summary>
    /// <param name="until">Description of the condition for the test report.</param>
    void RideUntil(string until, Func<bool> condition, Action useArrow)
    {
        if (condition()) return;
        TrialRun.WaitUntil(until, condition, 120, step: () =>
        {
            useArrow();
            for (float seconds = 0; seconds < 3.5f && !condition(); seconds += .1f) TrialRun.Simulate(.1f);
        });
        if (CurrentStationType is not null) TrialRun.Simulate(ParkingDuration);
    }
}
