using Mobbi.TrainSetGo;
using static Toybox.Activities.Tests.Journey;

namespace Toybox.Activities.Tests;

/// <summary>The train's places lie along one line, and the child comes and goes by train.</summary>
/// <param name="station">The class of its controller; none for the way between the stations.</param>
sealed class TrainTour(string place, Type? station) : Tour(place)
{
    const float Parking = 2.2f;

    static readonly Dictionary<Type, string> doors = new()
    {
        [typeof(SceneController_MKTR)] = "Yard",
        [typeof(SceneController_PSTP)] = "Stop",
        [typeof(SceneController_RAIL)] = "Station",
        [typeof(SceneController_TWSH)] = "Wash",
    };

    public override bool IsHere => Current == station;

    public override string CurrentScene => $"{TrainSetGoSet.SceneName}/{(Current is null ? "Way" : doors[Current])}";

    public override bool IsReported => station is not null;

    static Type? Current => SceneController_TSG.Instance?.ActiveTrainStation?.GetType();

    public override bool Owns(SceneObject sceneObject) =>
        station is not null && sceneObject.GetAbove<TrainStationController_TSG>()?.GetType() == station;

    public override bool IsWayOut(SceneObject sceneObject) =>
        sceneObject.Name is "Home" or "Next station" or "Previous station"
        || station is not null && (sceneObject.Name == "Go" || sceneObject == Train.Object && Train.IsDraggable);

    public override void Arrive()
    {
        TrialRun.Run(.2f);
        if (station is null) Ride("the train is on the open line", () => IsHere, Train.FastForward);
        else Ride("the train is back", () => IsHere, Train.FastBackward);
        if (station is null) return;
        TrialRun.WaitUntil("the train stands", () => MathF.Abs(Train.VisibleSpeed) < .001f, 20);
        // Somebody may have given it a push before.
        if (!IsHere) Arrive();
    }

    public override bool TryLeave()
    {
        if (Train.IsBuildMode && TrialRun.TryTap("Back")) TrialRun.Run(.3f);
        if (!TrialRun.TryTap("Next station")) return false;
        for (float seconds = 0; seconds < 4 && IsHere; seconds += .1f) TrialRun.Run(.1f);
        return !IsHere;
    }

    public override void ReachNeighbour() =>
        Ride("the train is at the next station", () => Current is not null && !IsHere, Train.FastForward);

    public override void GoFar()
    {
        var neighbour = Current;
        Ride("the train is a station further on", () => Current is not null && Current != neighbour, Train.FastForward);
    }

    // Within its station, the train may have been pulled away, with its passengers behind a house.
    public override bool TryBringBack(SceneObject hidden)
    {
        const float Beside = .5f;
        if (!Train.IsInStation || !Array.Exists(Train.carriages, carriage => hidden.Transform.IsDescendantOf(carriage.Transform)))
            return false;
        var camera = Camera.Main!;
        var position = Train.Transform.Position;
        var parking = Train.trainStationTriggers.MinBy(trigger => Vector3.Distance(trigger.parkingPoint.Position, position))!.parkingPoint;
        float way = camera.ToScreen(parking.Position).X - camera.ToScreen(position).X;
        return Vector3.Distance(parking.Position, position) > Beside && TrialRun.TryPull(Train.Object, way / Screen.Height);
    }

    void Ride(string until, Func<bool> condition, Action arrow)
    {
        if (condition()) return;
        TrialRun.WaitUntil(until, condition, 120, step: () =>
        {
            arrow();
            for (float seconds = 0; seconds < 3.5f && !condition(); seconds += .1f) TrialRun.Run(.1f);
        });
        if (Current is not null) TrialRun.Run(Parking);
    }
}
