namespace Mobbi.TrainSetGo.Tests;

/// <summary>Extension methods for tests that open the train set at a station, and drive the train out of stations and back.</summary>
static class TrainRide
{
    public static TrainController_TSG Train => TrainController_TSG.Instance!;

    public static SceneController_TSG MainScene => SceneController_TSG.Instance!;

    public static Vector2 OnScreen(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    /// <summary>Opens the train set.</summary>
    /// <param name="place">"Stop", "Station", "Wash" or "Way" to start there with a complete train. Null to start at the beginning, with
    /// only an empty engine.</param>
    public static PlaySession OpenTrainSet(string? place = null, int seed = 1)
    {
        TrainSetGoSet.Register();
        return PlaySession.Open(place is null ? TrainSetGoSet.SceneName : $"{TrainSetGoSet.SceneName}/{place}", seed);
    }

    /// <summary>Waits until the train has parked at a station.</summary>
    public static PlaySession WaitUntilParked(this PlaySession play)
    {
        bool isParked = false;
        void HandleParked(TrainStationTrigger_TSG? station) => isParked = station is not null;
        Train.OnTrainParked += HandleParked;
        play.WaitUntil(() => isParked);
        Train.OnTrainParked -= HandleParked;
        return play;
    }

    /// <summary>Drives out of the station to the right, and stops between two stations.</summary>
    public static PlaySession LeaveStation(this PlaySession play)
    {
        Train.FastForward();
        play.WaitUntil(() => MainScene.ActiveTrainStation is null).Wait(.5f);
        Train.Brake();
        return play.Wait(3.5f);
    }

    /// <summary>Drives back to the station on the left, and waits until the train has parked.</summary>
    public static PlaySession ReturnToStation(this PlaySession play)
    {
        Train.FastBackward();
        return play.WaitUntilParked();
    }
}
