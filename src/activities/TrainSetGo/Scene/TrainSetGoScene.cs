namespace Mobbi.TrainSetGo;

/// <summary>The whole line in one scene: rails through the land, four stations, and the train.</summary>
/// <param name="start">The stretch where the train stands at first.</param>
/// <param name="carts">How many it has by then.</param>
sealed class TrainSetGoScene(int start = Line.MakeYourTrain, int carts = 1) : Scene
{
    protected override void Build()
    {
        Add<AudioManagerSettingsHandler>(name: "Sound settings");
        float x = Line.MiddleOf(start) + StationGround.EngineAt;
        var play = this.AddPlay(this.AddView(Line.MiddleOf(start)));
        var rails = Add<SplineContainer>(name: "Rails");
        rails.knots = Line.Knots;
        this.AddLand();
        StationGround[] stations =
        [
            Station("Make your train", Line.MakeYourTrain, MakeYourTrainPlace.Furnish),
            Station("Station stop", Line.StationStop, StationStopPlace.Furnish),
            Station("Rail station", Line.RailStation, RailStationPlace.Furnish),
            Station("Train wash", Line.TrainWash, TrainWashPlace.Furnish),
        ];
        var train = this.AddTrain(rails, x);
        train.cartAmount = carts;
        train.trainStationTriggers = [.. stations.Select(static station => station.Trigger)];
        this.AddControls(play, train);
        this.AddIncidentals();
    }

    StationGround Station(string name, int stretch, Action<StationGround> furnish)
    {
        var ground = new StationGround(this, name, stretch);
        furnish(ground);
        return ground;
    }
}
