using Toybox.Toys.Sounds;

namespace Mobbi.HomeSweetHome;

/// <summary>
/// Sub-scene of the vegetable garden: beds of soil on which the player builds, a menu of bricks and seeds, and a watering can.
/// </summary>
sealed class GardenScene : SubScene
{
    /// <summary>Distance between the middle of the garden and each of its side walls, in units.</summary>
    const float WallX = 4.9f;

    /// <summary>Z coordinate of the path in front of the vegetable beds.</summary>
    const float PathZ = -2.1f;

    /// <summary>Z coordinate of the garden wall behind the beds.</summary>
    const float WallZ = 3.6f;

    /// <summary>X coordinate of the centre of the large vegetable bed.</summary>
    const float FirstBedX = -1.35f;

    // Z coordinate of the watering can while it is above the beds: in front of the bricks, but still above the soil.
    const float WateringZ = -1.4f;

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

    ZIRO_SceneController garden = null!;

    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => HomeSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 3.1f, -13), new(0, 2.45f, 0));
        LightingZone.Lighting = LightingPresets.AfterRain;
        ViewSettings.musicLoop = FindSound(SFX.hh_gardentime_loop);
        ViewSettings.ambientLoop = FindSound(SFX.hh_ambience_gardentime_loop);
        garden = AddController<ZIRO_SceneController>();
        AddLand();
        AddBeds();
        AddMenu();
        AddWateringCan();
        AddGardeners();
    }

    void AddLand()
    {
        var trees = Skyline.Trees(new(0x8CC98A), new(0xB5DDC0)) with { Height = 1.25f };
        Add(new LandBackdrop(Pattern.Slabs(new(0xD9C3A4)), trees) { BackZ = 12 });
        Add(new WallPanel(Pattern.Bricks(new(0xEBC0A4))) { Height = 6.6f, HasSkirting = false }, new(0, 0, WallZ));
        Add(Toy.Rainbow(radius: 11), new(-.5f, .6f, WallZ + 4)).AddTapResponse(sound: "sfx_default_rainbow_01");
        Add("Coping", new(0, 3.3f, WallZ)).AddRenderer(GardenBeds.Coping).Transform.Sizing = Sizing.Toy;
        AddSunflower(-5.3f, scale: 1.35f);
        AddSunflower(5.5f, scale: 1.2f);
        Scatter(Toy.Lavender(), sound: "sfx_leaves_rustle", scale: 1.3f, (-4.1f, WallZ - .6f), (-2.9f, WallZ - .7f), (4.4f, WallZ - .6f));

        void AddSunflower(float x, float scale)
        {
            var sunflower = Add(Toy.Sunflower(), new(x, 0, WallZ - .7f), scale: scale);
            var leaves = sunflower.AddTappableEffect<TappableEffect>(
                SFX.hh_vine_shake_particles, new(0, 3.4f, -.5f), BurstEffects.Leaves);
            leaves.restartVFXTime = 3;
        }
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
        var building = Add<ZIRO_BrickBuilding>(name: "Building");
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = FindSound(SFX.default_brick_click_01);
        building.unclickAudioClip = FindSound(SFX.default_brick_un_click);
        building.shakeCurve = BrickCurves.Swing;
        building.looseDepth = PathZ + .35f;
        building.catchesBricks = true;
        building.brickLimit = 100;
        return building;
    }

    /// <summary>Adds a garden bed in which bricks can be planted.</summary>
    /// <param name="pegs">Width of the bed, in pegs.</param>
    /// <param name="height">Height of the soil's lower edge, in units.</param>
    void AddBed(int pegs, float x, float height)
    {
        var plate = AddBrick(BrickShape.Brick(pegs, layers: 1, depth: 4), GardenBeds.Soil);
        plate.Object.Name = "Soil";
        plate.Transform.Position = new(x, height, 0);
        plate.isBase = true;
        garden.building.AnchoredKiroBricks.Add(plate);
        Add("Trough", new(x, 0, 0)).AddRenderer(GardenBeds.CreateTrough(pegs, height + Grid.PlateHeight + .02f));
    }

    void AddFirstBrick(BrickShape shape, Colour colour, int peg, int layer)
    {
        var brick = AddBrick(shape, colour);
        brick.Transform.Position = new Vector3(FirstBedX, 0, 0) + Grid.GetPosition(peg, layer, 0);
        garden.building.AnchoredKiroBricks.Add(brick);
    }

    void AddMenu()
    {
        var canvas = AddCanvas("Menu", new(1280, 720), distance: 6);
        var menu = new BrickMenu(canvas.Rect, AddBrick) { Colour = new(0xF6E3C8) };
        garden.menu = menu;
        menu.AddTopBar<AlternatingColorBrickUIElement, DragOutController>(menuItems);
        menu.AddVacuumButton(garden.building, new(-24, -24));
        foreach (var button in menu.Buttons)
        {
            button.dropSound = SFX.default_brick_drop_01;
            button.promptSound = SFX.default_prompt_01;
        }
    }

    KiroBrick AddBrick(BrickShape shape, Colour colour)
    {
        var brick = Add(new BuildingBrick<KiroBrick>(shape, colour)).Require<KiroBrick>();
        brick.dropSound = SFX.default_brick_drop_01;
        brick.leftWallPos = -WallX;
        brick.rightWallPos = WallX;
        brick.roofLevel = 4.4f;
        AddExtras(brick, shape);
        return brick;
    }

    /// <summary>Adds the components for the special behaviour of a brick's shape, such as growing, spinning or counting.</summary>
    void AddExtras(KiroBrick brick, BrickShape shape)
    {
        if (shape == GardenBricks.Seed) MakeSeed(brick);
        else if (shape == GardenBricks.Flower) brick.Add<ZIRO_Spin>();
        else shape.AddAttachPoints(brick);
        if (shape == GardenBricks.CountingBrick) MakeCounter(brick);
    }

    /// <summary>Makes a brick say the number that is printed on it, when it appears and whenever it is touched.</summary>
    static void MakeCounter(KiroBrick brick)
    {
        var voice = brick.Add<NumberCallBlock>();
        voice.soundSource = voice.Add<SoundSource>();
        voice.numberTextures = numbers;
        voice.speaksImmediately = true;
        voice.speaksOnTouch = true;
    }

    /// <summary>Turns a brick into a seed, from which a carrot can grow.</summary>
    void MakeSeed(KiroBrick brick)
    {
        var seed = brick.Add<ZIRO_SeedBrick>();
        seed.dirtParticles = AddBurst(GardenBeds.Dirt, new(0, .3f, -.4f), brick.Transform, seconds: .8f);
        seed.carrotPrefab = AddBrick(GardenBricks.Carrot, Palette.Carrot);
        MakeTemplate(seed.carrotPrefab.Object);
    }

    void AddWateringCan()
    {
        var can = Add(Toy.WateringCan(Palette.Lagoon), new(4, 0, PathZ), yaw: 8, scale: 1.75f).AddWateringCan<WateringCan>();
        can.pickUpSound = SFX.hh_mobbi_wateringCan_pickUp;
        can.wateringSound = SFX.hh_mobbi_wateringCan_loop;
        can.promptSound = SFX.default_prompt_01;
        // Keeps the spout at the pointer, even if the player drags the can by its other end.
        can.useDragOffset = false;
        // Moves the can further back when it is above the beds.
        can.depthOffset = WateringZ - PathZ;
        can.depthOffsetRange = new(-5.5f, 5);
        can.autoWaterPath = [.. new[] { 2.6f, .4f, -1.8f, -3 }.Select((x, i) =>
            Add($"Where it waters {i + 1}", new(x, 2.6f, WateringZ), new(0, 0, 62)).Transform)];
        garden.wateringCan = can;
    }

    void AddGardeners()
    {
        garden.adults = [AddGuest(Family.Mom, -4.5f), AddGuest(Family.Dad, -4.5f)];
        garden.kids = [AddGuest(Family.Daughter, 1.6f), AddGuest(Family.Son, 1.6f)];

        Tottle_HH AddGuest(Appearance appearance, float x)
        {
            var figure = AddFigure<Tottle_HH>(appearance, new(x, 0, PathZ));
            figure.Object.MakeCollidersTriggers();
            figure.Add<BrickGuest>();
            return figure;
        }
    }
}
