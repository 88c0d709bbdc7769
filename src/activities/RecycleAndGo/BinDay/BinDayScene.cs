using Toybox.Toys.Mazes;

namespace Mobbi.RecycleAndGo;

/// <summary>Maze sub-scene, seen from above. The player steers a bin truck through the streets to a bin.</summary>
sealed class BinDayScene : MazeScene
{
    static readonly Colour paving = new(0xEFC6A8);

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Morning with { SunDirection = Vector3.Normalize(new(-.5f, .45f, -.75f)) };
        SetSoundscape("tincans_town", ambience: "town");
        Colour[] colours = [Bins.Blue, Bins.Green, Bins.Yellow];
        var controller = AddMaze<BinDaySceneController, BinDayMazeSelectionPanel, MazeArrowPanel>(new()
        {
            Vehicles = [.. colours.Select(TownPictures.CreateTruckSprites)],
            UnderVehicle = TownPictures.TruckShadows,
            Themes = TownObstacles.Themes,
            Goal = TownPictures.CreateBin(Bins.Blue),
            Road = new RoadTileSet(0xC98F78, 0xFBF4EA, 0xDDCBC6, HasTracks: false).Draw(),
            Shadow = TownObstacles.Shadow,
            MaxLargeObstacles = 8,
            Arrow = TownPictures.Arrow,
            Panel = TownPictures.SelectionPanel,
            ButtonColour = Palette.Carrot,
        });
        controller.endPieces = [.. colours.Select(TownPictures.CreateBin)];
        controller.celebrationPause = .6f;
        controller.confettiParticles = AddConfetti();
        controller.buttonPanel.slideEase = Ease.OutBack;
        controller.idleScenery = AddTown();
        var selectionPanel = (BinDayMazeSelectionPanel)controller.selectionScreenContainer;
        selectionPanel.controller = controller;
    }

    // Adds the town around the maze. Its ground is an upright wall behind the maze, and the objects on it lean towards the camera.
    SceneObject AddTown()
    {
        LightingZone.ShadowBounds = new(new(-22, -10, -4), new(22, 10, 3));
        Add(new WallPanel(Pattern.Strewn(paving, paving.Mix(Palette.Milk, .35f))) { HasSkirting = false, Height = 30 }, new(0, -15, 1.5f));
        var forecourt = Add("Forecourt");

        AddObject(TownObstacles.CreateHouse(Palette.Poppy), x: -7.3f, y: 4.5f, sound: "wood_knock");
        AddObject(Toy.Tree(), x: -4.2f, y: 4.6f, sound: "bush_ontap", size: .8f);
        AddObject(TownObstacles.CreateHouse(new(0xE2703F)), x: -.9f, y: 4.5f, sound: "wood_knock");
        AddObject(Toy.LampPost(), x: 2, y: 4.6f, sound: "metal_knock", size: .7f);
        AddObject(TownObstacles.CreateHouse(Palette.Poppy), x: 5.2f, y: 4.5f, sound: "wood_knock");
        AddObject(Toy.Tree(), x: 8.4f, y: 4.6f, sound: "bush_ontap", size: .8f);

        AddObject(Toy.RecyclingBin(Bins.Blue), x: -6.8f, y: -7.6f, sound: "bin_ontap_blue", size: 1.2f);
        AddObject(Toy.RoundPerson(Characters.Grandmother), x: -4.2f, y: -7.9f, sound: "vo_hello", size: .8f, yaw: FacingCamera);
        AddObject(Toy.RecyclingBin(Bins.Green), x: -1.4f, y: -7.6f, sound: "bin_ontap_green", size: 1.2f);
        AddObject(Toy.Animal("cat"), x: 1, y: -7.7f, sound: "cat", size: 1.2f, yaw: FacingCamera);
        AddObject(Toy.RecyclingBin(Bins.Yellow), x: 3.8f, y: -7.6f, sound: "bin_ontap_yellow", size: 1.2f);
        AddObject(Toy.Bush(), x: 7.2f, y: -7.6f, sound: "bush_ontap");
        return forecourt;

        void AddObject(Toy toy, float x, float y, string sound, float size = 1, float yaw = 0) =>
            AddOnGround(toy, x, y, yaw, sound, size, forecourt);
    }
}
