namespace Mobbi.NumberTrain;

/// <summary>Adds the two stations with a row of bricks: the numbers station in a village, and the load-up station at a harbour.</summary>
static class RowStationSetup
{
    /// <summary>Z coordinate of the scenery behind the platform.</summary>
    const float BackgroundZ = 4.4f;

    /// <summary>Adds the scenery and the bricks of the numbers station.</summary>
    public static void AddNumbers(this Scene scene, NumbersStation station)
    {
        var ground = station.Transform;
        station.fitWoman = scene.AddCarrier(Characters.Postie, station);
        station.aSource = station.Add<SoundSource>();
        station.numberBricks = [.. Enumerable.Range(1, 9).Select(_ => AddNumberBrick(scene, station))];
        station.shinyPeg = scene.AddMarker();
        station.confettis = scene.Add(ParticleEffect.Confetti, new(ground.Position.X, 8, -1), parent: ground).Require<ParticleSystem>();
        station.confettis.Transform.EulerAngles = new(90, 0, 0);
        station.confettis.Loops = true;
        station.confettis.Bursts.Clear();
        station.confettis.Rate = 50;
        station.confettis.Shape = EmissionShape.Box(new(14, 3, .2f));
        station.confettis.Speed = (4, 22);
        // Long enough for the confetti to reach the ground.
        station.confettis.Lifetime = (7, 9);

        // Buildings in white and sky blue, and a large clock.
        scene.Add(Toy.Platform(width: 26, depth: 4.4f, new(0xF0ECE2)), new(0, 0, 2.7f), parent: ground);
        scene.Add(Toy.StationHouse(Palette.Milk, Palette.Sky, new(0x8FC4E6)), new(-5.6f, 0, BackgroundZ + .8f), parent: ground)
            .MakeCollidersTriggers().AddTapResponse("door_knock");
        var clock = scene.Add(RowMarkerModels.Clock, new(4.6f, .24f, BackgroundZ - .6f), parent: ground);
        clock.AddTapResponse("clock_chime");
        scene.Add(Toy.FlowerTub(Palette.Sky), new(2.4f, .24f, 3.6f), parent: ground).MakeCollidersTriggers().AddTapResponse("pop");
        scene.Add(Toy.Bench(Palette.Sky, Palette.Milk), new(-.4f, .24f, 4), parent: ground).MakeCollidersTriggers()
            .AddTapResponse("wood_knock");
        scene.Add(Toy.Sun(), new(-4, 6.4f, 17), scale: 1.1f, parent: ground).AddTapResponse("sun_sparkle");
        scene.Add(Toy.Cloud(kind: 1), new(5, 8.4f, 16), scale: 1.3f, parent: ground).AddTapResponse("sfx_default_cloud_puff");
    }

    /// <summary>Adds the scenery and the bricks of the load-up station.</summary>
    public static void AddLoadUp(this Scene scene, LoadUpStation station)
    {
        var ground = station.Transform;
        station.fitWoman = scene.AddCarrier(Characters.Sailor, station);
        station.colors = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Leaf, Palette.Night.Mix(Palette.Ocean, .25f)];
        station.loadUpBrickPrefabs = [.. BrickShapes.Cargoes.Select(shape => AddCargo(scene, shape))];
        // A wooden deck, on which the colours of the cargo stand out.
        var deck = scene.Add("Deck", ground.Position);
        deck.Transform.Sizing = Sizing.Toy;
        deck.AddScaledPrefab(new FloorPanel(Pattern.Boards(new(0xC9B48F))) { Width = 84, FrontZ = -10.6f, BackZ = -5.2f, IsSolid = false },
            new(0, .06f, 0));
        scene.Add(Toy.Crane(new(0xB9C4CC), new(0xD8DEE2)), new(-6.4f, 0, 5.2f), yaw: 118, scale: .9f, ground)
            .MakeCollidersTriggers().AddTapResponse("crane_creak");
        scene.Add(Toy.Ship(new(0xA9B7C2), new(0xD6DCE0)), new(5.4f, -.35f, 9.4f), yaw: 90, scale: 1.1f, ground)
            .MakeCollidersTriggers().AddTapResponse("ship_horn");
        scene.Add(Toy.Lighthouse(new(0xC2CCD2)), new(11.6f, 0, 12), scale: .8f, parent: ground).MakeCollidersTriggers()
            .AddTapResponse("ship_horn");
        foreach (var (i, x) in new[] { -3.1f, -1.9f, 2.8f }.Index())
            scene.Add(Toy.FruitCrate(new(0xD5CBB6)), new(x, 0, 3.2f), 14 * i - 10, scale: .9f, ground).MakeCollidersTriggers()
                .AddTapResponse("wood_knock");
        scene.Add(Toy.Animal("seagull"), new(-7.5f, 0, 2.6f), yaw: 150, scale: 1.4f, ground).MakeCollidersTriggers()
            .AddTapResponse("seagull");
        scene.Add(Toy.Cloud(kind: 0), new(-3, 9, 17), scale: 1.5f, parent: ground).AddTapResponse("sfx_default_cloud_puff");
    }

    static NumberBrick AddNumberBrick(Scene scene, NumbersStation station)
    {
        var sceneObject = AddRowBrick<NumberBrick>(scene, "Number", BrickShapes.NumberHeight);
        var brick = sceneObject.Require<NumberBrick>();
        brick.station = station;
        brick.renderer = sceneObject.AddRenderer(BrickShapes.Numbers[1]);
        brick.numberModels = BrickShapes.Numbers;
        brick.numberColors = BrickShapes.NumberColours;
        // The invisible brick reserves space on the train, so that no figure stands inside the number brick.
        brick.virtualKiroBrick = sceneObject.AddChild("Room").Add<KiroBrick>(room =>
        {
            room.isBase = true;
            room.snapPegsForHuman = [brick.SnapPegForHuman];
            float half = Grid.PegSpacing / 2 - .04f;
            room.polygonCollider2d = room.Add<Silhouette>(side => side.Corners =
                [new(half, .03f), new(half, BrickShapes.NumberHeight - .03f), new(-half, BrickShapes.NumberHeight - .03f),
                new(-half, .03f)]);
        });
        sceneObject.IsActive = false;
        return brick;
    }

    // Adds an inactive cargo brick, which serves as a prefab.
    static SceneObject AddCargo(Scene scene, Model shape)
    {
        var sceneObject = AddRowBrick<LoadUpBrick>(scene, "Cargo", BrickShapes.CargoHeight);
        sceneObject.Require<LoadUpBrick>().look = sceneObject.AddRenderer(shape);
        sceneObject.IsActive = false;
        return sceneObject;
    }

    static SceneObject AddRowBrick<T>(Scene scene, string name, float height) where T : RowBrick, new()
    {
        var sceneObject = scene.Add(name);
        // The brick keeps its size when a figure holds it.
        sceneObject.Transform.Sizing = Sizing.Grid;
        sceneObject.AddTouchArea(new(.86f, height + .1f, .86f), new(0, height / 2, 0));
        sceneObject.Add<T>(brick =>
        {
            brick.SnapPegForHuman = sceneObject.AddChild("Top", new(0, height, 0), new(0, 180, 0)).Add<BaseSnapPeg>();
            brick.aSource = sceneObject.Add<SoundSource>();
            brick.clickClip = Sound.GetClip("brick_click");
            brick.unclickClip = Sound.GetClip("brick_unclick");
            brick.landClip = Sound.GetClip("toy_land");
            brick.promptClip = Sound.GetClip("brick_prompt");
        });
        return sceneObject;
    }

    // Adds the marker on the peg of the next number.
    static ShinyPeg AddMarker(this Scene scene)
    {
        var marker = scene.Add("Marker");
        marker.Transform.Sizing = Sizing.Grid;
        marker.IsActive = false;
        return marker.Add<ShinyPeg>(peg => peg.rndrer = marker.AddChild("Arrow").AddRenderer(RowMarkerModels.Marker, RenderRole.Backdrop));
    }
}
