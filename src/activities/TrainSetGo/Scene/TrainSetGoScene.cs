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
        float x = Railway.MiddleOf(start) + StationGround.EngineX;
        // All this takes a while, and is needed last. The first sound waits for all that sounds are made of.
        foreach (int away in (int[])[0, -1, 1, -2, 2]) Task.Run(() => Plot.Get(Plot.IndexAt(x) + away));
        Task.Run(static () => Sound.Clip("sun_spin"));
        Task.Run(static () => Toy.Burger().Bounds);
        Task.Run(static () => TrainWashSetup.Tub);
        Add<AudioManagerSettingsHandler>(name: "Sound settings");
        var play = this.AddController(this.AddView(Railway.MiddleOf(start)));
        StationGround[] stations =
        [
            Station("Make your train", Railway.MakeYourTrain, TrainSetGoSet.Yard, MakeYourTrainSetup.Build),
            Station("Station stop", Railway.StationStop, TrainSetGoSet.Stop, StationStopSetup.Build),
            Station("Rail station", Railway.RailStation, TrainSetGoSet.Station, RailStationSetup.Build),
            Station("Train wash", Railway.TrainWash, TrainSetGoSet.Wash, TrainWashSetup.Build),
        ];
        this.AddLand();
        var train = this.AddTrain(x);
        train.cartAmount = carts;
        foreach (var cart in train.MudControllers) cart.SetDirtAmount(mud);
        train.trainStationTriggers = [.. stations.Select(static station => station.Trigger)];
        var building = this.AddBuilding(train);
        var yard = this.AddYardController(stations[0], building, isBeginning: start == Railway.MakeYourTrain);
        if (carts > 1)
            building.Add<PrebuiltTrain>(ready =>
            {
                ready.building = building;
                ready.conductor = yard.quennaTottle;
            }).Build();
        this.AddControls(play, train);
        Add<Wayside>();
        Add<CrowdAvoidance>();
        Add<TouchFeedback>();
        this.AddLearningGoals(MobbiIAPProductID.TrainSetGo, ProblemSolving, LearnTakingTurns, CareForOthers, Practice);
    }

    /// <param name="lesson">What parents know it by, in their report of play time.</param>
    StationGround Station(string name, int stretch, Lesson lesson, Action<StationGround> furnish)
    {
        var ground = new StationGround(this, name, stretch);
        furnish(ground);
        var clock = ground.Object.AddPlayClock(lesson);
        ground.Trigger.OnTrainEnterStation += clock.StartTiming;
        ground.Trigger.OnTrainExitStation += clock.StopTiming;
        return ground;
    }
}
