namespace Mobbi.HomeSweetHome;

/// <summary>Builds the building area of the vegetable garden: the beds, and the menu of bricks and seeds.</summary>
sealed class GardenBuilding(SubScene scene, ZIRO_SceneController garden)
{
    /// <summary>Distance from the centre of the garden to each side wall, in units.</summary>
    const float WallX = 4.9f;

    /// <summary>X coordinate of the large vegetable bed's centre.</summary>
    const float FirstBedX = -1.35f;

    static readonly Texture[] numbers = [.. Enumerable.Range(1, 9).Select(static number =>
        Texture.FromDrawing(width: 128, height: 128, canvas => canvas.Draw($"{number}", 64, 0, size: 96, Palette.Night)))];

    static readonly BrickMenuItem[] menuItems =
    [
        new(GardenBricks.Seed, Palette.Cocoa),
        new(BrickShape.Brick(2), [Palette.Poppy, Palette.Sky, Palette.Lime, Palette.Blossom]),
        new(GardenBricks.CountingBrick, [Palette.Honey], numbers),
        new(GardenBricks.Flower, [Palette.Blossom, Palette.Poppy, Palette.Plum, Palette.Carrot]),
        new(BrickShape.Brick(4), [Palette.Honey, Palette.Lagoon, Palette.Carrot, Palette.Plum]),
        new(BrickShape.Arch(), [Palette.Leaf, Palette.Ocean, Palette.Poppy]),
    ];

    /// <summary>Adds the vegetable beds and the brick menu to the scene.</summary>
    public void Build()
    {
        AddBeds();
        AddMenu();
    }

    void AddBeds()
    {
        garden.building = AddBuilding();
        AddBed(pegs: 8, x: FirstBedX, height: 0);
        AddBed(pegs: 3, x: 3.55f, height: Grid.BrickHeight);
        garden.building.resetAvailableBrickCountTreshold = garden.building.AnchoredKiroBricks.Count;
        // Some bricks are already in place as an example for the player.
        AddFirstBrick(BrickShape.Brick(2), Palette.Sky, peg: -3, layer: 1);
        AddFirstBrick(GardenBricks.Flower, Palette.Blossom, peg: -3, layer: 3);
        AddFirstBrick(GardenBricks.Seed, Palette.Cocoa, peg: 0, layer: 1);
    }

    ZIRO_BrickBuilding AddBuilding()
    {
        var building = scene.Add<ZIRO_BrickBuilding>(name: "Building");
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = scene.FindSound(SFX.default_brick_click_01);
        building.unclickAudioClip = scene.FindSound(SFX.default_brick_un_click);
        building.shakeCurve = BrickCurves.Swing;
        building.looseDepth = GardenScene.PathZ + .35f;
        building.catchesBricks = true;
        building.brickLimit = 100;
        return building;
    }

    /// <summary>Adds a vegetable bed, which works as a base plate for bricks and seeds.</summary>
    /// <param name="pegs">Width of the bed, in pegs.</param>
    /// <param name="height">Height of the underside of the soil, in units.</param>
    void AddBed(int pegs, float x, float height)
    {
        var plate = AddBrick(BrickShape.Brick(pegs, layers: 1, depth: 4), GardenBeds.Soil);
        plate.Object.Name = "Soil";
        plate.Transform.Position = new(x, height, 0);
        plate.isBase = true;
        garden.building.AnchoredKiroBricks.Add(plate);
        scene.Add("Trough", new(x, 0, 0)).AddRenderer(GardenBeds.CreateTrough(pegs, height + Grid.PlateHeight + .02f));
    }

    void AddFirstBrick(BrickShape shape, Colour colour, int peg, int layer)
    {
        var brick = AddBrick(shape, colour);
        brick.Transform.Position = new Vector3(FirstBedX, 0, 0) + Grid.GetPosition(peg, layer, 0);
        brick.IsClicked = true;
        garden.building.AnchoredKiroBricks.Add(brick);
    }

    void AddMenu()
    {
        var canvas = scene.AddCanvas("Menu", new(1280, 720), distance: 6);
        var menu = new BrickMenu(canvas.Rect, AddBrick) { Colour = new(0xF6E3C8) };
        garden.menu = menu;
        menu.AddTopBar<AlternatingColorBrickUIElement, DragOutController>(menuItems);
        menu.AddVacuumButton(garden.building, new(-24, -24));
        foreach (var button in menu.Buttons)
        {
            button.dropSound = SFX.default_brick_drop_01;
            button.pullSound = SFX.default_brick_drop_01;
            button.promptSound = SFX.default_prompt_01;
            button.wobbleMagnitude = 12;
        }
    }

    KiroBrick AddBrick(BrickShape shape, Colour colour)
    {
        var brick = scene.Add(new BuildingBrick<KiroBrick>(shape, colour)).Require<KiroBrick>();
        brick.dropSound = SFX.default_brick_drop_01;
        brick.leftWallPos = -WallX;
        brick.rightWallPos = WallX;
        brick.roofLevel = 4.4f;
        AddExtras(brick, shape);
        return brick;
    }

    /// <summary>Adds the special behaviour of a brick's shape: seeds grow, flowers spin, and counting bricks say their number.</summary>
    void AddExtras(KiroBrick brick, BrickShape shape)
    {
        if (shape == GardenBricks.Seed) MakeSeed(brick);
        else if (shape == GardenBricks.Flower) brick.Add<ZIRO_Spin>();
        else
        {
            shape.AddAttachPoints(brick);
            if (shape == GardenBricks.CountingBrick) MakeCounter(brick);
        }
    }

    /// <summary>Makes a brick say the number printed on it, when it appears and whenever the player touches it.</summary>
    static void MakeCounter(KiroBrick brick)
    {
        var voice = brick.Add<ZIRO_NumberBrickSound>();
        voice.numberTextures = numbers;
        voice.speaksImmediately = true;
        voice.speaksOnTouch = true;
    }

    /// <summary>Turns a brick into a seed that can grow into a carrot.</summary>
    void MakeSeed(KiroBrick brick)
    {
        var seed = brick.Add<ZIRO_SeedBrick>();
        seed.dirtParticles = scene.AddBurst(GardenBeds.Dirt, new(0, .3f, -.4f), brick.Transform, seconds: .8f);
        seed.carrotPrefab = AddBrick(GardenBricks.Carrot, Palette.Carrot);
        SubScene.MakeTemplate(seed.carrotPrefab.Object);
    }
}
