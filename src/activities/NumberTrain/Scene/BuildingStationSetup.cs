namespace Mobbi.NumberTrain;

/// <summary>Adds the building station: a clearing in an autumn wood, with a brick menu.</summary>
static class BuildingStationSetup
{
    // Textures of the numbers 1 to 10, which are printed on the counting bricks.
    static readonly Texture[] numbers = [.. Enumerable.Range(1, 10).Select(static number =>
        Texture.FromDrawing(width: 128, height: 128, canvas => canvas.Draw($"{number}", 64, 0, size: 92, Palette.Milk)))];

    // Shape of the counting bricks, which speak their number.
    static readonly BrickShape countingBrick = BrickShape.Brick(width: 2, layers: 2);

    static readonly BrickMenuItem[] menuItems =
    [
        new(BrickShape.Brick(2), [Palette.Poppy, Palette.Sky, Palette.Honey]),
        new(countingBrick, [Palette.Ocean], numbers),
        new(BrickShape.Brick(3), [Palette.Leaf, Palette.Blossom, Palette.Carrot]),
        new(BrickShape.Brick(1), [Palette.Honey, Palette.Plum, Palette.Lime]),
        new(BrickShape.Round(), [Palette.Carrot, Palette.Lagoon, Palette.Blossom]),
        new(BrickShape.Cone(), [Palette.Plum, Palette.Poppy, Palette.Leaf]),
        new(BrickShape.Brick(width: 1, layers: 4), [Palette.Sky, Palette.Lime, Palette.Poppy]),
    ];

    /// <summary>Adds the scenery, the settings and the brick menu of the building station.</summary>
    public static void AddBuildingSite(this Scene scene, BuildingStation station, BrickBuildingTrain building, UiRoot root)
    {
        var ground = station.Transform;
        station.noOfCarriages = 3;
        AddMenu(scene, station, building, root);
        scene.Add(Toy.Animal("squirrel"), new(-5.5f, 0, 2.4f), yaw: 160, scale: 1.5f, ground)
            .MakeCollidersTriggers().AddTapResponse(sound: "squirrel");
        scene.Add(Toy.Log(), new(-6.9f, 0, 2.9f), yaw: 12, scale: .9f, ground).MakeCollidersTriggers().AddTapResponse(sound: "wood_knock");
        var fallingLeaves = Weather.CreateLeaves(new Colour(0xE08A3C), new Colour(0xD8643C), new Colour(0xF0C050));
        scene.Add(fallingLeaves, new(0, 4, 1), scale: .7f, parent: ground);
    }

    /// <summary>Adds the brick menu, which is visible only at the building station.</summary>
    static void AddMenu(Scene scene, BuildingStation station, BrickBuildingTrain building, UiRoot root)
    {
        var panel = root.Rect.AddChild("Menu panel").FillParent();
        var menu = new BrickMenu(panel, (shape, colour) => AddBrick(scene, shape, colour));
        menu.AddTopBar<AlternatingColorBrickUIElement, DragOutController>(menuItems, maxVisibleBricks: 6.5f);
        building.resetAvailableBrickCountTreshold = 4;
        menu.AddVacuumButton(building, new(-28, -24)).Clicked += building.Reset;
        station.tutorialBrickUIElement = menu.Buttons[0];
        scene.Add("Menu hider").Add<TransitionMenuHider>(hider =>
        {
            hider.targtStation = station;
            hider.menuRect = panel;
        });
        var wobble = scene.Add<NumberTrainWobbleController>(name: "Menu invitation");
        wobble.station = station;
        wobble.brickUIElements = menu.Buttons;
        wobble.aSource = building.aSource;
        wobble.promptClip = Sound.GetClip("brick_prompt");
        station.OnTrainArrived += wobble.OnTransitionComplete;
    }

    static KiroBrick AddBrick(Scene scene, BrickShape shape, Colour colour)
    {
        var brick = scene.Add(new BuildingBrick<TrainBrick>(shape, colour)).Require<TrainBrick>();
        brick.dropSound = "brick_drop";
        brick.snapPegsForHuman = [.. shape.Pegs.Select(AddSeat)];
        bool isCountingBrick = shape == countingBrick && colour == Palette.Ocean;
        if (isCountingBrick) MakeCountingBrick(brick);
        return brick;

        BaseSnapPeg AddSeat(float x) => brick.Object
            .AddChild("Seat", new(x, shape.Height + .02f, -.05f), new(0, 180, 0))
            .Add<BaseSnapPeg>(static seat => seat.IsSitPegForHuman = true);
    }

    // Makes a brick speak the number that is printed on it.
    static void MakeCountingBrick(KiroBrick brick)
    {
        var voice = brick.Add<NumberCallBlock>();
        voice.soundSource = voice.Add<SoundSource>();
        voice.numberTextures = numbers;
        voice.speaksImmediately = true;
        voice.speaksOnTouch = true;
        // The brick cannot be turned upside down, because a 6 would become a 9.
        brick.Require<PhysicsBody>().FrozenAxes |= Axes.RotateZ;
    }
}
