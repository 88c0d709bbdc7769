using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.TrainSetGo;

/// <summary>Train play set scene with the whole railway line: the land, four stations and the train.</summary>
/// <param name="startSection">Index of the railway section where the train starts.</param>
/// <param name="carts">Number of carts at the start, including the engine.</param>
/// <param name="dirtAmount">Initial amount of mud on the carts, from 0 to 1.</param>
sealed class TrainSetGoScene(int startSection = Railway.MakeYourTrainSection, int carts = 1, float dirtAmount = 0) : Scene
{
    protected override void Build()
    {
        float engineX = Railway.GetSectionCentreX(startSection) + StationGround.EngineX;
        Preload(engineX);
        Add<AudioManagerSettingsHandler>(name: "Sound settings");
        var controller = this.AddDrivingOverlay(this.AddRailwayCamera(Railway.GetSectionCentreX(startSection)));
        var stations = AddStations();
        this.AddLand();
        var train = this.AddTrain(engineX);
        train.cartAmount = carts;
        foreach (var cart in train.MudControllers) cart.SetDirtAmount(dirtAmount);
        train.trainStationTriggers = [.. stations.Select(static station => station.Trigger)];
        var building = this.AddBuilding(train);
        var yard = this.AddYardController(stations[0], building, isBeginning: startSection == Railway.MakeYourTrainSection);
        if (carts > 1) AddPrebuiltTrain(building, yard);
        this.ConnectTrain(controller, train);
        Add<WaysidePlaces>();
        Add<CrowdAvoidance>();
        Add<TouchFeedback>();
        this.AddLearningGoalsPopup(MobbiIAPProductID.TrainSetGo, ProblemSolving, LearnTakingTurns, CareForOthers, Practice);
    }

    // Loads slow parts of the scene in the background, because the first sound can only be played when all sound definitions are loaded.
    // Exceptions are thrown again when the scene needs the part.
    static void Preload(float x)
    {
        foreach (int offset in (int[])[0, -1, 1, -2, 2]) Task.Run(() => LandPlot.Get(LandPlot.GetIndexAt(x) + offset));
        Task.Run(static () => Sound.GetClip("sun_spin"));
        Task.Run(static () => BuildModel(Toy.Burger()));
        Task.Run(BathSetup.CreateTub);

        // The model is built when its bounds are first needed.
        static void BuildModel(Toy toy) => _ = toy.Bounds;
    }

    StationGround[] AddStations() =>
    [
        AddStation("Make your train", Railway.MakeYourTrainSection, TrainSetGoSet.Yard, MakeYourTrainSetup.Build),
        AddStation("Station stop", Railway.StationStopSection, TrainSetGoSet.Stop, StationStopSetup.Build),
        AddStation("Rail station", Railway.RailStationSection, TrainSetGoSet.Station, RailStationSetup.Build),
        AddStation("Train wash", Railway.TrainWashSection, TrainSetGoSet.Wash, TrainWashSetup.Build),
    ];

    /// <summary>Adds a station to the railway line, and records the time that the player spends there.</summary>
    /// <param name="lesson">Entry for the recorded time in the parents' report.</param>
    /// <param name="furnish">Adds the objects of the station to its ground.</param>
    StationGround AddStation(string name, int section, Lesson lesson, Action<StationGround> furnish)
    {
        var ground = new StationGround(this, name, section);
        furnish(ground);
        var clock = ground.Object.AddPlayTimer(lesson);
        ground.Trigger.OnTrainEnterStation += clock.StartTiming;
        ground.Trigger.OnTrainExitStation += clock.StopTiming;
        return ground;
    }

    static void AddPrebuiltTrain(BrickBuildingController_MKTR building, SceneController_MKTR yard)
    {
        var prebuiltTrain = building.Add<PrebuiltTrain>(prebuilt =>
        {
            prebuilt.building = building;
            prebuilt.conductor = yard.quennaTottle;
        });
        prebuiltTrain.Build();
    }
}
