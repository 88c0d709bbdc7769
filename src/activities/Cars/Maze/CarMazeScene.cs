using Toybox.Toys.Mazes;

namespace Mobbi.Cars;

/// <summary>
/// Sub-scene of the car maze, seen from above. Felt roads on a nursery play mat lead a toy car through a wooden town to a trophy.
/// </summary>
sealed class CarMazeScene : MazeScene
{
    static readonly Colour boards = new(0xE8B27A);

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Day with { SunDirection = Vector3.Normalize(new(-.4f, .45f, -.8f)) };
        ViewSettings.musicLoop = CarsSounds.GetMusic("maze");
        ViewSettings.ambientLoop = Sound.GetClip("ambience_house");

        var cars = CarSelector.DreamCars.ToDictionary(static car => car, PlayMatObstacles.RenderSprites);
        var game = AddMaze<CarMazeController, CarMazeSelectionScreen, MazeArrowPanel>(new()
        {
            Vehicles = [.. cars.Values],
            UnderVehicle = PlayMatTextures.CarShadows,
            Themes = PlayMatObstacles.Themes,
            Goal = PlayMatObstacles.Finish,
            GoalHeight = .8f,
            Road = PlayMatRoads.All,
            Shadow = PlayMatTextures.Shadow,
            MaxLargeObstacles = 9,
            Arrow = PlayMatTextures.Arrow,
            Panel = PlayMatTextures.CarPark,
            ButtonColour = Palette.Poppy,
        });
        game.dreamCarChoices = [.. cars.Select(static car => new ActiveMazeOption(car.Key, car.Value.Right))];
        game.celebrationPause = .6f;
        game.celebrations = AddCelebrations();
        game.buttonPanel.slideEase = Ease.OutBack;
        game.idleScenery = AddNursery();
        SetUpCarPark(game);
    }

    /// <summary>Sets up the selection screen: a car park with a car in each bay.</summary>
    void SetUpCarPark(CarMazeController game)
    {
        const int BaySpacing = 600;
        const int BayPictureSize = 1292;
        var selectionScreen = (CarMazeSelectionScreen)game.selectionScreenContainer;
        selectionScreen.controller = game;
        foreach (int x in new[] { -BaySpacing, 0, BaySpacing })
            AddBayPicture(selectionScreen, PlayMatTextures.CarShadows.Right, size: new(BayPictureSize), position: new(x, 0));
    }

    // Adds the nursery around the maze. The floor stands upright behind the board, and objects lean towards the camera, so that the scene
    // seems to be seen from above.
    SceneObject AddNursery()
    {
        LightingZone.ShadowBounds = new(new(-22, -10, -4), new(22, 10, 3));
        AddMat();
        AddGround(Pattern.Boards(boards));
        AddToysOnFloor();
        return AddTown();
    }

    void AddMat()
    {
        Add(PlayMat.Edge, new(0, 0, 1.5f));
        var mat = Add<MeshRenderer>(name: "Mat", position: new(0, 0, 1.3f));
        mat.IsLit = true;
        mat.Texture = PlayMatFelt.Picture;
        PlayMat.BuildSurface(mat.Mesh);
    }

    void AddToysOnFloor()
    {
        // The roads enter from the left, at any height above the teddy bear.
        AddOnGround(Toy.TeddyBear(), x: -13.6f, y: -8, yaw: 20, sound: "squeaky_toy", size: 1.15f);
        AddOnGround(Toy.LetterBlock('A', Palette.Poppy), x: 13.6f, y: 5.4f, yaw: 20, sound: "wood_knock", size: 1.7f);
        AddOnGround(Toy.LetterBlock('B', Palette.Lagoon), x: 13.2f, y: 3.1f, yaw: -14, sound: "wood_knock", size: 1.7f);
        // These objects are only visible in a wide view.
        AddOnGround(Toy.SoftRabbit(), x: -17, y: -8, yaw: -15, sound: "squeaky_toy", size: 1);
        AddOnGround(Toy.Drum(), x: 17.2f, y: 4.6f, yaw: 0, sound: "drum", size: 1.5f);
        AddOnGround(Toy.Football(), x: 16, y: 1.9f, yaw: 0, sound: "ball_bounce", size: 1.2f);
    }

    /// <summary>Adds the buildings and trees beside the maze, and returns their common parent.</summary>
    SceneObject AddTown()
    {
        var forecourt = Add("Forecourt");
        AddToTown(PlayMatBuildings.TownHouse, x: -7.1f, y: 4.5f, sound: "wood_knock", size: .85f);
        AddToTown(PlayMatGardens.Tree, x: -4.3f, y: 4.6f, sound: "bush_ontap", size: .9f);
        AddToTown(PlayMatBuildings.FireStation, x: -1, y: 4.5f, sound: "sfx_tsg_loader_bell", size: .85f);
        AddToTown(PlayMatGardens.Fir, x: 2.6f, y: 4.6f, sound: "bush_ontap", size: .9f);
        AddToTown(PlayMatBuildings.SchoolHouse, x: 6.4f, y: 4.5f, sound: "sfx_sd_school_bell", size: .85f);
        AddToTown(PlayMatGardens.AppleTree, x: -8.6f, y: -7.4f, sound: "bush_ontap", size: .9f);
        AddToTown(PlayMatGardens.DuckPond, x: -4.8f, y: -6.9f, sound: "duck_call", size: .9f);
        AddToTown(PlayMatBuildings.House, x: -.4f, y: -7.4f, sound: "wood_knock", size: .85f);
        AddToTown(Toy.ToyTrain(), x: 4, y: -7.2f, sound: "train_whistle", size: 1);
        AddToTown(PlayMatGardens.Fir, x: 8, y: -7.4f, sound: "bush_ontap", size: .9f);
        return forecourt;

        void AddToTown(Toy toy, float x, float y, string sound, float size) =>
            AddOnGround(toy, x, y, yaw: 0, sound, size, forecourt);
    }
}
