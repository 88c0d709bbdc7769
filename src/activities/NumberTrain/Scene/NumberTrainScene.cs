using Mobbi.SeasonalHunt;
using Mobbi.UI;
using Quillmark.Core;
using Quillmark.Vantaro;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.NumberTrain;

/// <summary>Scene of the number train, with four stations in a row and a camera that follows the train.</summary>
/// <param name="firstStationIndex">Zero-based index of the station where the train first arrives.</param>
/// <param name="season">Season that determines the hidden items, or null to use the current date.</param>
sealed class NumberTrainScene(int firstStationIndex = 0, Seasons? season = null) : Scene
{
    /// <summary>Size of the home button, in canvas units.</summary>
    const float ButtonSize = 104;

    // Position and target of the camera, relative to a station.
    static readonly Vector3 cameraPosition = new(0, 3.1f, -13.5f);
    static readonly Vector3 cameraTarget = new(0, 1.95f, 0);

    public override float ToyScale => .5f;

    protected override void Build()
    {
        IsIsolated = true;
        this.AddLand(NumberTrainSet.Stations.Length);
        var train = this.AddTrain(new(firstStationIndex * Land.StationSpacing - 10, 0, 0));
        var building = AddBuilding(train);
        AddPeople(train, building);
        Add<CrowdAvoidance>();
        Add<TouchFeedback>();
        var root = Add<UiRoot>(name: "Buttons");
        root.ReferenceSize = new(1280, 720);
        AddStations(train, building, root);
        train.camController = AddCamera(train);
        AddMusic(train);
        this.AddHunt(train, train.stations.OfType<BuildingStation>().First(), season ?? VantaroSeasonManager.currentSeason);
        AddHomeButton(root);
        root.SortingOrder = 10;
        this.AddLearningGoalsPopup(MobbiIAPProductID.NumberTrain, LearnCounting, MatchAndSort, ProblemSolving, BuildConfidence);
    }

    void AddStations(Train train, BrickBuildingTrain building, UiRoot root)
    {
        var numbers = AddStation<NumbersStation>(0, NumberTrainSet.Numbers);
        this.SetUpNumbersStation(numbers);
        var loadUp = AddStation<LoadUpStation>(1, NumberTrainSet.LoadUp);
        this.SetUpLoadUpStation(loadUp);
        var build = AddStation<BuildingStation>(2, NumberTrainSet.Build, pivotOffsetY: .45f);
        this.AddBuildingSite(build, building, root);
        var party = AddStation<CelebrationStation>(3, NumberTrainSet.Party);
        this.AddParty(party, numbers);
        train.stations = [numbers, loadUp, build, party];
        train.firstStation = train.stations[firstStationIndex];
        train.TargetStation = train.firstStation;
    }

    static void AddHomeButton(UiRoot root) =>
        root.Rect.AddRoundButton("Home", UiTextures.House, Palette.Poppy, ButtonSize, new(28, -24), new(0, 1)).Clicked +=
            static () => ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();

    // Adds a station to the scene, and a component that tracks how long the player spends there.
    T AddStation<T>(int index, Lesson lesson, float pivotOffsetY = 0) where T : TrainStation, new()
    {
        var ground = Add(NumberTrainSet.Stations[index], new(index * Land.StationSpacing, 0, 0));
        var station = ground.Add<T>();
        station.camGyroPosRef = ground.AddChild("Camera height", cameraPosition).Transform;
        station.camGyroPivotRef = ground.AddChild("Camera pivot", cameraTarget.Add(y: pivotOffsetY)).Transform;
        var clock = ground.AddPlayTimer(lesson);
        station.OnTrainArrived += clock.StartTiming;
        station.OnTrainDeparted += clock.StopTiming;
        return station;
    }

    BrickBuildingTrain AddBuilding(Train train)
    {
        var building = Add<BrickBuildingTrain>(name: "Building");
        building.train = train;
        building.trainEngineBrick = train.engineCarriage.RequireInChildren<KiroBrick>();
        building.marvelTransform = Add("Marvelled at").Transform;
        building.looseDepth = -3.3f;
        building.catchesBricks = true;
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = Sound.GetClip("brick_click");
        building.unclickAudioClip = Sound.GetClip("brick_unclick");
        building.shakeCurve = BrickCurves.Swing;
        building.vacuumLoop = Sound.GetClip("brick_vacuum_loop");
        building.suckInClips = [Sound.GetClip("mobbi_pop"), Sound.GetClip("pop_01")];
        return building;
    }

    void AddPeople(Train train, BrickBuildingTrain building)
    {
        train.trainKids = [this.AddKid(Characters.Leo, depth: -1.25f), this.AddKid(Characters.Mei, depth: -2.1f),
            this.AddKid(Characters.Zuri, depth: -1.4f)];
        // The third rider is the driver of the train.
        train.animalSnapPegsOnTrainEngine[0].Attach(train.trainKids[2]);
        building.humanBricks = [.. train.trainKids];
        train.trainCat = this.AddCat().Require<TrainCat>();
        train.catRef = this.AddCat();
        train.catRef.IsActive = false;
    }

    /// <summary>Adds the camera, which follows the train and responds to device tilt.</summary>
    TrainCameraController AddCamera(Train train)
    {
        var pivot = Add("Camera pivot", cameraTarget.Add(x: firstStationIndex * Land.StationSpacing));
        var rig = Add("Camera rig", cameraPosition.Add(x: firstStationIndex * Land.StationSpacing));
        var sway = rig.AddChild("Camera sway");
        MainCamera = sway.AddChild("Camera").Add<Camera>(static camera =>
        {
            camera.IsMain = true;
            camera.NearPlane = 1;
            camera.FocusRange = new(7, 22);
        });
        sway.Add<CameraGyroEffect>(gyro =>
        {
            gyro.camWrapper = sway.Transform;
            gyro.camPivot = pivot.Transform;
            gyro.gyroEffectExtent *= ToyScale;
        });
        sway.Add<CameraEffects>().camTransform = MainCamera.Transform;
        return rig.Add<TrainCameraController>(controller =>
        {
            controller.gyroPivot = pivot.Transform;
            controller.train = train;
        });
    }

    static void AddMusic(Train train) => train.Object.AddChild("Music").Add<TrainBGMusicController>(music =>
    {
        music.train = train;
        music.ambientClip = Sound.GetClip("ambience_country_loop");
        music.musicClipBase = TrainSounds.Book.GetClip("mus_trot_base_loop");
        music.musicClipRich = TrainSounds.Book.GetClip("mus_trot_rich_loop");
        music.drumStingClip = TrainSounds.Book.GetClip("mus_drumfill");
        music.bpm = TrainSounds.Tempo;
    });
}
