using Toybox.Toys.Mazes;

namespace Mobbi.Cars;

/// <summary>
/// Scene of the car maze, seen from above: on a play mat in a nursery, roads of felt lead a toy car through a wooden town to a trophy.
/// </summary>
sealed class CarMazeScene : MazeScene
{
    static readonly Colour boards = new(0xE8B27A);

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Day with { SunDirection = Vector3.Normalize(new(-.4f, .45f, -.8f)) };
        Data.musicLoop = CarsSounds.GetMusic("maze");
        Data.ambientLoop = Sound.GetClip("ambience_house");

        var cars = CarSelector.DreamCars.ToDictionary(static car => car, MatToys.RenderSprites);
        var game = AddMaze<CarMazeController, CarMazeSelectionScreen, MazeArrowPanel>(new()
        {
            Vehicles = [.. cars.Values],
            UnderVehicle = MatArt.CarShadows,
            Themes = MatToys.Themes,
            Goal = MatToys.Finish,
            GoalHeight = .8f,
            Road = PlayMatRoads.All,
            Shadow = MatArt.Shadow,
            MaxLargeObstacles = 9,
            Arrow = MatArt.Arrow,
            Panel = MatArt.CarPark,
            ButtonColour = Palette.Poppy,
        });
        game.dreamCarChoices = [.. cars.Select(static car => new ActiveMazeOption(car.Key, car.Value.Right))];
        game.celebrationPause = .6f;
        game.celebrations = AddCelebrations();
        game.buttonPanel.slideEase = Ease.OutBack;
        game.idleScenery = AddNursery();

        var selectionScreen = (CarMazeSelectionScreen)game.selectionScreenContainer;
        selectionScreen.controller = game;
        foreach (float x in new[] { -600, 0, 600 }) AddBehindVehicle(selectionScreen, MatArt.CarShadows.Right, new(1292), new(x, 0));
    }

    // Adds the floor, which stands upright behind the board, and objects that lean toward the camera, so that the scene seems to be seen
    // from above.
    SceneObject AddNursery()
    {
        LightingZone.ShadowBounds = new(new(-22, -10, -4), new(22, 10, 3));
        Add(MatToys.Underlay, new(0, 0, 1.5f));
        var mat = Add<MeshRenderer>(name: "Mat", at: new(0, 0, 1.3f));
        mat.IsLit = true;
        mat.Texture = MatArt.Mat;
        MatToys.BuildFace(mat.Mesh);
        AddGround(Pattern.Boards(boards));

        // The roads enter from the left, at any height above the teddy bear.
        AddOnGround(Toy.TeddyBear(), -13.6f, -8, 20, "squeaky_toy", size: 1.15f);
        AddOnGround(Toy.LetterBlock('A', Palette.Poppy), 13.6f, 5.4f, 20, "wood_knock", size: 1.7f);
        AddOnGround(Toy.LetterBlock('B', Palette.Lagoon), 13.2f, 3.1f, -14, "wood_knock", size: 1.7f);
        // These objects are only visible in a wide view.
        AddOnGround(Toy.SoftRabbit(), -17, -8, -15, "squeaky_toy", size: 1);
        AddOnGround(Toy.Drum(), 17.2f, 4.6f, 0, "drum", size: 1.5f);
        AddOnGround(Toy.Football(), 16, 1.9f, 0, "ball_bounce", size: 1.2f);

        var forecourt = Add("Forecourt");
        AddToTown(MatToys.TownHouse, -7.1f, 4.5f, "wood_knock", .85f);
        AddToTown(MatToys.Tree, -4.3f, 4.6f, "bush_ontap", .9f);
        AddToTown(MatToys.FireStation, -1, 4.5f, "sfx_tsg_loader_bell", .85f);
        AddToTown(MatToys.Fir, 2.6f, 4.6f, "bush_ontap", .9f);
        AddToTown(MatToys.SchoolHouse, 6.4f, 4.5f, "sfx_sd_school_bell", .85f);
        AddToTown(MatToys.AppleTree, -8.6f, -7.4f, "bush_ontap", .9f);
        AddToTown(MatToys.DuckPond, -4.8f, -6.9f, "duck_call", .9f);
        AddToTown(MatToys.House, -.4f, -7.4f, "wood_knock", .85f);
        AddToTown(Toy.ToyTrain(), 4, -7.2f, "train_whistle", 1);
        AddToTown(MatToys.Fir, 8, -7.4f, "bush_ontap", .9f);
        return forecourt;

        void AddToTown(Toy toy, float x, float y, string sound, float size) =>
            AddOnGround(toy, x, y, 0, sound, size, forecourt);
    }
}
