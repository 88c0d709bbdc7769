namespace Mobbi.TrainSetGo.Tests;

/// <summary>Test scene with the train on its track, the driving controls and four empty stations.</summary>
sealed class RailwayTestScene(int startSection) : Scene
{
    /// <summary>Index of a track section without a station.</summary>
    public const int OpenSection = Railway.MakeYourTrainSection + 1;

    public static readonly int[] StationSections =
        [Railway.MakeYourTrainSection, Railway.StationStopSection, Railway.RailStationSection, Railway.TrainWashSection];

    public List<StationGround> Grounds { get; } = [];

    public static float CurrentEngineX => TrainRide.Train.Transform.Position.X;

    public static float EnginePitch => Sound.GetBus("Train_Engine").Pitch;

    /// <summary>
    /// Opens the test scene with the train parked in a track section, and waits until the driving controls have appeared.
    /// </summary>
    public static PlaySession OpenAt(int section) => PlaySession.Open(new RailwayTestScene(section)).Wait(2.2f);

    public static float GetParkingX(int section) => Railway.GetSectionCentreX(section) + StationGround.EngineX;

    /// <summary>Returns the screen position of a point relative to the engine.</summary>
    public static Vector2 GetEnginePixel(Vector3 offset = default) => TrainRide.OnScreen(TrainRide.Train.Transform.Position + offset);

    protected override void Build()
    {
        var play = this.AddDrivingOverlay(this.AddRailwayCamera(Railway.GetSectionCentreX(startSection)));
        foreach (int section in StationSections)
        {
            Grounds.Add(new(this, $"Halt {section}", section));
            Grounds[^1].AddController<EmptyStation>(static _ => { });
        }
        var train = this.AddTrain(GetParkingX(startSection));
        train.cartAmount = 3;
        train.trainStationTriggers = [.. Grounds.Select(static ground => ground.Trigger)];
        this.AddBuilding(train);
        this.ConnectTrain(play, train);
    }

    /// <summary>Station controller stub without any activity.</summary>
    public sealed class EmptyStation : TrainStationController_TSG
    {
        public int PromptCount { get; private set; }

        public override void HandleActivityEnter()
        {
            base.HandleActivityEnter();
            MainScene.SetActiveTrainStation(this);
        }

        public override void HandleActivityExit()
        {
            base.HandleActivityExit();
            MainScene.ResetActiveTrainStation();
        }

        public override void TurnOnMusic() => Sound.RaiseEvent("switchto_scene02_music");

        public override void TurnOffMusic() => Sound.RaiseEvent("switchto_train_music");

        public override void HandleTimeOut() => PromptCount++;
    }
}
