using Mobbi.TrainSetGo;

namespace Toybox.Activities.Tests;

/// <summary>What all tests of the train play set do: begin somewhere on the line, leave a station, and come back to it.</summary>
static class Journey
{
    public static TrainController_TSG Train => TrainController_TSG.Instance!;

    public static SceneController_TSG TheLine => SceneController_TSG.Instance!;

    public static Vector2 OnScreen(Vector3 point) => Camera.Main!.ToScreen(point).AsVector2();

    /// <param name="place">"Stop", "Station", "Wash" or "Way", each with the whole train; none is the beginning, with a bare
    /// engine.</param>
    public static PlaySession Open(string? place = null, int seed = 1)
    {
        TrainSetGoSet.Register();
        return PlaySession.Open(place is null ? TrainSetGoSet.SceneName : $"{TrainSetGoSet.SceneName}/{place}", seed);
    }

    /// <summary>Waits until the train stands at a station.</summary>
    public static PlaySession UntilParked(this PlaySession play)
    {
        bool isParked = false;
        void Parked(TrainStationTrigger_TSG? station) => isParked = station is not null;
        Train.OnTrainParked += Parked;
        play.RunUntil(() => isParked);
        Train.OnTrainParked -= Parked;
        return play;
    }

    /// <summary>Drives off to the right, and stops on the open line.</summary>
    public static PlaySession Leave(this PlaySession play)
    {
        Train.FastForward();
        play.RunUntil(() => TheLine.ActiveTrainStation is null).Run(.5f);
        Train.Brake();
        return play.Run(3.5f);
    }

    /// <summary>Back to the station that it has just left to the right.</summary>
    public static PlaySession ComeBack(this PlaySession play)
    {
        Train.FastBackward();
        return play.UntilParked();
    }
}
