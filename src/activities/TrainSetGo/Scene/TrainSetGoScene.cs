using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.TrainSetGo;

/// <summary>The whole line in one scene: rails through the land, four stations, and the train.</summary>
/// <param name="start">The stretch where the train stands at first.</param>
/// <param name="carts">How many it has by then.</param>
/// <param name="mud">How muddy they are, from 0 to 1.</param>
sealed class TrainSetGoScene(int start = Railway.MakeYourTrain, int carts = 1, float mud = 0) : Scene
{
    protected override void Build()
    {
        Add<AudioManagerSettingsHandler>(name: "Sound settings");
        float x = Railway.MiddleOf(start) + StationGround.EngineAt;
        var play = this.AddPlay(this.AddView(Railway.MiddleOf(start)));
        this.AddLand(start);
        // It takes a while to be cast, and is needed last.
        Task.Run(static () => TrainWashPlace.Tub);
        StationGround[] stations =
        [
            Station("Make your train", Railway.MakeYourTrain, TrainSetGoSet.Yard, MakeYourTrainPlace.Furnish),
            Station("Station stop", Railway.StationStop, TrainSetGoSet.Stop, StationStopPlace.Furnish),
            Station("Rail station", Railway.RailStation, TrainSetGoSet.Station, RailStationPlace.Furnish),
            Station("Train wash", Railway.TrainWash, TrainSetGoSet.Wash, TrainWashPlace.Furnish),
        ];
        var train = this.AddTrain(x);
        train.cartAmount = carts;
        foreach (var cart in train.MudControllers) cart.SetDirtAmount(mud);
        train.trainStationTriggers = [.. stations.Select(static station => station.Trigger)];
        var building = this.AddBuilding(train);
        var yard = this.OpenYard(stations[0], building, isBeginning: start == Railway.MakeYourTrain);
        if (carts > 1)
            building.With<ReadyTrain>(ready =>
            {
                ready.building = building;
                ready.conductor = yard.quennaTottle;
            }).Build();
        this.AddControls(play, train);
        Add<Wayside>();
        this.AddLearningGoals(MobbiIAPProductID.TrainSetGo, ProblemSolving, LearnTakingTurns, CareForOthers, Practice);
    }

    /// <param name="lesson">What parents know it by, in their report of play time.</param>
    StationGround Station(string name, int stretch, Lesson lesson, Action<StationGround> furnish)
    {
        var ground = new StationGround(this, name, stretch);
        furnish(ground);
        var clock = ground.Object.AddPlayClock(lesson);
        ground.Trigger.OnTrainEnter += clock.StartTiming;
        ground.Trigger.OnTrainExit += clock.StopTiming;
        return ground;
    }
}
