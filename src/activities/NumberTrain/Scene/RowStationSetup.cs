namespace Mobbi.NumberTrain;

/// <summary>Adds the two stations with a row of bricks: the numbers station in a village, and the load-up station at a harbour.</summary>
static class RowStationSetup
{
    /// <summary>Z coordinate of the scenery behind the platform of a station.</summary>
    const float BackgroundZ = 4.4f;

    /// <summary>Adds the scenery and the bricks of the numbers station.</summary>
    public static void SetUpNumbersStation(this Scene scene, NumbersStation station)
    {
        station.fitWoman = scene.AddCarrier(Characters.Postie, station);
        station.aSource = station.Add<SoundSource>();
        station.numberBricks = [.. Enumerable.Range(1, 9).Select(_ => AddNumberBrick(scene, station))];
        station.shinyPeg = scene.AddMarker();
        station.confettis = AddFallingConfetti(scene, station.Transform);
        AddVillage(scene, station.Transform);
    }

    static ParticleSystem AddFallingConfetti(Scene scene, Transform ground)
    {
        var confetti = scene.Add(ParticleEffect.Confetti, new(ground.Position.X, 8, -1), parent: ground).Require<ParticleSystem>();
        confetti.Transform.EulerAngles = new(90, 0, 0);
        confetti.Loops = true;
        confetti.Bursts.Clear();
        confetti.Rate = 50;
        confetti.Shape = EmissionShape.Box(new(14, 3, .2f));
        confetti.Speed = (4, 22);
        // Long enough for the confetti to reach the ground.
        confetti.Lifetime = (7, 9);
        return confetti;
    }

    // Adds the village of the numbers station: buildings in white and sky blue, and a large clock.
    static void AddVillage(Scene scene, Transform ground)
    {
        const float PlatformY = .24f;
        scene.Add(Toy.Platform(width: 26, depth: 4.4f, new(0xF0ECE2)), new(0, 0, 2.7f), parent: ground);
        var house = Toy.StationHouse(Palette.Milk, Palette.Sky, new(0x8FC4E6));
        AddTappable(scene, ground, house, new(-5.6f, 0, BackgroundZ + .8f), sound: "door_knock");
        scene.Add(RowMarkerModels.Clock, new(4.6f, PlatformY, BackgroundZ - .6f), parent: ground).AddTapResponse(sound: "clock_chime");
        AddTappable(scene, ground, Toy.FlowerTub(Palette.Sky), new(2.4f, PlatformY, 3.6f), sound: "pop");
        AddTappable(scene, ground, Toy.Bench(Palette.Sky, Palette.Milk), new(-.4f, PlatformY, 4), sound: "wood_knock");
        scene.Add(Toy.Sun(), new(-4, 6.4f, 17), scale: 1.1f, parent: ground).AddTapResponse(sound: "sun_sparkle");
        scene.Add(Toy.Cloud(kind: 1), new(5, 8.4f, 16), scale: 1.3f, parent: ground).AddTapResponse(sound: "sfx_default_cloud_puff");
    }

    /// <summary>Adds an object that plays a sound when it is tapped. Figures can pass through it.</summary>
    static void AddTappable(Scene scene, Transform ground, Toy toy, Vector3 position, string sound, float yaw = 0, float scale = 1) =>
        scene.Add(toy, position, yaw, scale, parent: ground).MakeCollidersTriggers().AddTapResponse(sound);

    /// <summary>Adds the scenery and the bricks of the load-up station.</summary>
    public static void SetUpLoadUpStation(this Scene scene, LoadUpStation station)
    {
        station.fitWoman = scene.AddCarrier(Characters.Sailor, station);
        station.colors = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Leaf, Palette.Night.Mix(Palette.Ocean, .25f)];
        station.loadUpBrickPrefabs = [.. BrickShapes.CargoBricks.Select(shape => AddCargo(scene, shape))];
        AddDeck(scene, station.Transform.Position);
        AddHarbour(scene, station.Transform);
    }

    // Adds the wooden deck of the load-up station, on which the colours of the cargo stand out.
    static void AddDeck(Scene scene, Vector3 position)
    {
        var deck = scene.Add("Deck", position);
        deck.Transform.Sizing = Sizing.Toy;
        var boards = new FloorPanel(Pattern.Boards(new(0xC9B48F))) { Width = 84, FrontZ = -10.6f, BackZ = -5.2f, IsSolid = false };
        deck.AddScaledPrefab(boards, new(0, .06f, 0));
    }

    static void AddHarbour(Scene scene, Transform ground)
    {
        var crane = Toy.Crane(new(0xB9C4CC), new(0xD8DEE2));
        var ship = Toy.Ship(new(0xA9B7C2), new(0xD6DCE0));
        var lighthouse = Toy.Lighthouse(new(0xC2CCD2));
        AddTappable(scene, ground, crane, new(-6.4f, 0, 5.2f), sound: "crane_creak", yaw: 118, scale: .9f);
        AddTappable(scene, ground, ship, new(5.4f, -.35f, 9.4f), sound: "ship_horn", yaw: 90, scale: 1.1f);
        AddTappable(scene, ground, lighthouse, new(11.6f, 0, 12), sound: "ship_horn", scale: .8f);
        AddFruitCrate(-3.1f, yaw: -10);
        AddFruitCrate(-1.9f, yaw: 4);
        AddFruitCrate(2.8f, yaw: 18);
        AddTappable(scene, ground, Toy.Animal("seagull"), new(-7.5f, 0, 2.6f), sound: "seagull", yaw: 150, scale: 1.4f);
        scene.Add(Toy.Cloud(kind: 0), new(-3, 9, 17), scale: 1.5f, parent: ground).AddTapResponse(sound: "sfx_default_cloud_puff");

        void AddFruitCrate(float x, float yaw) =>
            AddTappable(scene, ground, Toy.FruitCrate(new(0xD5CBB6)), new(x, 0, 3.2f), sound: "wood_knock", yaw, scale: .9f);
    }

    static NumberBrick AddNumberBrick(Scene scene, NumbersStation station)
    {
        var sceneObject = AddRowBrick<NumberBrick>(scene, "Number", BrickShapes.NumberHeight);
        var brick = sceneObject.Require<NumberBrick>();
        brick.station = station;
        brick.renderer = sceneObject.AddRenderer(BrickShapes.NumberBricks[1]);
        brick.numberModels = BrickShapes.NumberBricks;
        brick.numberColors = BrickShapes.NumberColours;
        brick.virtualKiroBrick = AddSpaceReservation(sceneObject, brick.SnapPegForHuman);
        sceneObject.IsActive = false;
        return brick;
    }

    // Adds an invisible brick to a number brick. It reserves space on the train, so that no figure stands inside the number brick.
    static KiroBrick AddSpaceReservation(SceneObject numberBrick, BaseSnapPeg seat) => numberBrick.AddChild("Room").Add<KiroBrick>(brick =>
    {
        const float Bottom = .03f;
        const float Top = BrickShapes.NumberHeight - .03f;
        float halfWidth = Grid.PegSpacing / 2 - .04f;
        brick.isBase = true;
        brick.snapPegsForHuman = [seat];
        brick.polygonCollider2d = brick.Add<Silhouette>(silhouette => silhouette.Corners =
            [new(halfWidth, Bottom), new(halfWidth, Top), new(-halfWidth, Top), new(-halfWidth, Bottom)]);
    });

    // Adds the inactive prefab of a cargo brick.
    static SceneObject AddCargo(Scene scene, Model shape)
    {
        var sceneObject = AddRowBrick<LoadUpBrick>(scene, "Cargo", BrickShapes.CargoHeight);
        sceneObject.Require<LoadUpBrick>().modelRenderer = sceneObject.AddRenderer(shape);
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

    // Adds the marker that highlights the peg of the next number.
    static ShinyPeg AddMarker(this Scene scene)
    {
        var marker = scene.Add("Marker");
        marker.Transform.Sizing = Sizing.Grid;
        marker.IsActive = false;
        return marker.Add<ShinyPeg>(peg => peg.rndrer = marker.AddChild("Arrow").AddRenderer(RowMarkerModels.Marker, RenderRole.Backdrop));
    }
}
