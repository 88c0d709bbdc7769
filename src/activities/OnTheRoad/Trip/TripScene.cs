using Toybox.Toys.Cards;

namespace Mobbi.OnTheRoad;

/// <summary>Sub-scene of the drive: an open car travels through a desert, along the sea or through a forest.</summary>
sealed class TripScene : SubScene
{
    // Z coordinate of the near edge of the road.
    const float NearEdgeZ = -1.3f;
    const float NearLaneZ = -.35f;
    const float FarLaneZ = 1.4f;
    const float FarEdgeZ = 2.3f;
    const float RoadsideZ = 3.2f;
    const float BehindStopsZ = 7.2f;

    /// <summary>Length of the visible road, in units.</summary>
    const float RoadLength = 40;

    /// <summary>Length of a tile of the scrolling landscape, in units.</summary>
    const float TileLength = 15;

    /// <summary>Zero-based index of the road tile that belongs to the station.</summary>
    const int StationTile = 2;

    /// <summary>Probability that an optional object on a road tile is visible.</summary>
    const float SpawnChance = .45f;

    /// <summary>Animals at the roadside and on the bingo card. Their indices are the species of <see cref="RoadAnimal"/>.</summary>
    static readonly (string Kind, string Call, float Scale)[] animals =
    [
        ("cow", VO.or_checkup_cow, 1.15f),
        ("pig", VO.or_checkup_pig, 1.3f),
        ("bear", VO.or_bear_growl_01, 1.15f),
        ("llama", VO.or_checkup_sheep, 1.1f),
        ("fox", VO.or_fox_01, 1.45f),
        ("elephant", "vo_pets_pet_elephant_happy", 1),
    ];

    static readonly Colour asphalt = new(0x6B6F84);

    RoadtripSceneController game = null!;
    TripStops stops = null!;
    Transform road = null!;

    public override float ToyScale => .6f;

    protected override void Build()
    {
        LookFrom(new(0, 5.1f, -9.6f), new(0, 1.75f, 1.1f));
        game = AddController<RoadtripSceneController>();
        game.lightingZone = LightingZone;
        game.drivingTime = 18;
        game.stopLine = AddMarker("Stop line", default);
        game.laneTarget = AddMarker("Tapped", default, yaw: 0);
        AddRoad();
        AddNpcCars();
        AddFamilyCars();
        AddOverlay();
        game.celebration = AddConfettiCannons();
    }

    /// <summary>Adds the road with its station, and the three landscapes, which share the road.</summary>
    void AddRoad()
    {
        road = Add("Road").Transform;
        var tiles = road.Object.AddTiles(TileLength, BuildRoadTile);
        road.Object.AddModel("Asphalt", BackdropParts.CreateModel(DrawAsphalt));
        Transform[] lanes = [AddLane(FarLaneZ, .85f, FarEdgeZ), AddLane(NearLaneZ, NearEdgeZ, .5f)];
        stops = new(this, tiles[StationTile], game.splatter);
        var station = stops.Build();
        var roadsideAnimals = FindBingoAnimals(tiles);
        foreach (var land in TripLand.All)
        {
            var background = AddLand(land);
            background.elements.StageMidgroundLayer = road;
            background.elements.StageMidgroundElements = tiles;
            background.lanes = [.. lanes];
            background.station = station;
            background.animals = roadsideAnimals;
            background.relativeParallaxRef = tiles[0].Transform;
            game.backgrounds.Add(background);
        }
    }

    static void DrawAsphalt(MeshBuilder mesh)
    {
        mesh.Paint = asphalt;
        using (mesh.PushTransform(0, -.3f, (NearEdgeZ + FarEdgeZ) / 2))
            mesh.AddStandingBox(new(RoadLength, .32f, FarEdgeZ - NearEdgeZ), edgeRadius: .05f);
        // Solid lines at both edges.
        mesh.Paint = Palette.Milk;
        foreach (float z in (float[])[NearEdgeZ + .14f, FarEdgeZ - .14f])
        {
            using (mesh.PushTransform(0, .02f, z)) mesh.AddBox(new(RoadLength, .02f, .07f), edgeRadius: .01f, steps: 1);
        }
    }

    /// <summary>Adds a lane that covers the road between two z coordinates.</summary>
    Transform AddLane(float z, float minZ, float maxZ)
    {
        var lane = Add("Lane", new(0, 0, z));
        lane.WithBoxCollider(new(RoadLength, .1f, maxZ - minZ), new(0, -.05f, (minZ + maxZ) / 2 - z), isTrigger: true);
        lane.Add<SwipeSurface>();
        lane.Add<ParticleFloor>().pattern = Pattern.Plain(asphalt);
        lane.Add<RoadLane>();
        return lane.Transform;
    }

    /// <summary>
    /// Returns all roadside animals that can change their species. The horse at the snack bar cannot, and is not on the bingo card.
    /// </summary>
    static List<RoadAnimal> FindBingoAnimals(IEnumerable<ParallaxingElement> tiles)
    {
        var allAnimals = tiles.SelectMany(static tile => tile.Object.GetAllInChildren<RoadAnimal>(includeInactive: true));
        return [.. allAnimals.Where(static animal => animal.options.Count == animals.Length)];
    }

    /// <summary>Adds a landscape with four parallax layers. The fifth layer is the road, which all landscapes share.</summary>
    RoadBackground AddLand(TripLand land)
    {
        var root = Add(land.Name);
        Add(new FloorPanel(land.Ground) { FrontZ = -20, BackZ = 44 }, new(0, -.06f, 0), parent: root.Transform);
        Add(land.Skyline with { Width = 90 }, new(0, 0, 22), parent: root.Transform);
        return root.Add<RoadBackground>(background =>
        {
            background.lighting = land.Lighting;
            background.ambience = land.Ambience;
            var layers = background.elements;
            layers.GeneralParallaxMultiplier = .15f;
            (layers.DistantBackgroundLayer, layers.DistantBackgroundElements) = AddLayer(14, AddDistantScenery);
            (layers.BackgroundLayer, layers.BackgroundElements) = AddLayer(10, AddFarScenery);
            (layers.MidgroundLayer, layers.MidgroundElements) = AddLayer(BehindStopsZ, AddNearScenery);
            (layers.ForegroundLayer, layers.ForegroundElements) = AddLayer(-1.75f, AddForeground);
        });

        (Transform Layer, ParallaxingElement[] Tiles) AddLayer(float z, Action<TripLand, ParallaxingElement> addScenery)
        {
            var layer = Add($"Layer {z}", new(0, 0, z), parent: root.Transform);
            var tiles = layer.AddTiles(TileLength, (tile, _) =>
            {
                addScenery(land, tile);
                tile.chanceToShow = SpawnChance;
            });
            return (layer.Transform, tiles);
        }
    }

    void AddDistantScenery(TripLand land, ParallaxingElement tile) =>
        tile.AddRandomOption(mayBeEmpty: true, [.. land.FarScenery.Select(scenery => AddProp(scenery.Toy, 1, 0, scenery.Scale * 1.3f))]);

    void AddFarScenery(TripLand land, ParallaxingElement tile)
    {
        for (int i = 0; i < 2; i++)
        {
            float x = 7 * i - 4;
            float z = .8f * i;
            tile.AddRandomOption(mayBeEmpty: true, [.. land.FarScenery.Select(scenery => AddProp(scenery.Toy, x, z, scenery.Scale))]);
        }
    }

    void AddNearScenery(TripLand land, ParallaxingElement tile)
    {
        for (int i = 0; i < 3; i++)
        {
            float x = 5 * i - 5.5f;
            float z = .4f * (i % 2);
            tile.AddRandomOption(mayBeEmpty: true,
                [.. land.NearScenery.Select(scenery => AddProp(scenery.Toy, x, z, scenery.Scale, scenery.Sound))]);
        }
    }

    void AddForeground(TripLand land, ParallaxingElement tile)
    {
        for (int i = 0; i < 3; i++) tile.AddOptional(AddProp(land.ForegroundToy, 5 * i - 4, 0, scale: .8f, sound: "sfx_leaves_rustle"));
    }

    /// <summary>Adds a model to the scenery. If no sound is given, it does not respond to touches.</summary>
    SceneObject AddProp(Toy toy, float x, float z, float scale, string? sound = null)
    {
        var prop = Add(toy, new(x, 0, z), yaw: 14 * MathF.Sin(x * 5), scale);
        return sound is null ? prop.DisableColliders() : prop.AddTapResponse(sound).Object;
    }

    /// <summary>Adds the content of a road tile: two roadside animals, a puddle, and a banana skin on two of the three tiles.</summary>
    void BuildRoadTile(ParallaxingElement tile, int index)
    {
        tile.chanceToShow = SpawnChance;
        tile.Object.AddModel("Dashes", BackdropParts.CreateModel(DrawDashedLine));
        var verge = tile.Object.AddChild("Verge");
        for (int i = 0; i < 2; i++) AddAnimal(verge.Transform, new(7.2f * i - 3.4f, 0, RoadsideZ + .5f * i));

        float puddleZ = index % 2 == 0 ? NearLaneZ : FarLaneZ;
        tile.AddOptional(AddPuddle(new(4.5f - 3 * index, 0, puddleZ)));
        if (index == StationTile) return;
        float bananaZ = index == 0 ? FarLaneZ : NearLaneZ;
        tile.AddOptional(AddBananaSkin(new(-5, 0, bananaZ)));
    }

    static void DrawDashedLine(MeshBuilder mesh)
    {
        const int DashCount = 6;
        mesh.Paint = Palette.Honey;
        for (int i = 0; i < DashCount; i++)
        {
            float dashesFromCentre = i - (DashCount - 1) / 2f;
            using (mesh.PushTransform(dashesFromCentre * TileLength / DashCount, .02f, .68f))
                mesh.AddBox(new(1.3f, .02f, .1f), edgeRadius: .01f, steps: 1);
        }
    }

    SceneObject AddPuddle(Vector3 position)
    {
        var sceneObject = Add("Puddle", position);
        sceneObject.IsActive = false;
        sceneObject.WithBoxCollider(new(1.6f, .3f, .8f), new(0, .1f, 0), isTrigger: true);
        sceneObject.Add<RoadPuddle>(puddle =>
        {
            game.splatter ??= AddSplatter();
            puddle.splatter = game.splatter;
            puddle.shapes = [.. Enumerable.Range(0, 3).Select(kind => Add(TripToys.CreatePuddle(kind), parent: sceneObject.Transform))];
        });
        sceneObject.Add<ExitLeft>();
        return sceneObject;
    }

    SceneObject AddBananaSkin(Vector3 position)
    {
        var sceneObject = Add("Banana skin", position);
        sceneObject.IsActive = false;
        var toy = Add(TripToys.BananaSkin, scale: .75f, parent: sceneObject.Transform);
        sceneObject.WithBoxCollider(new(.7f, .5f, .7f), new(0, .2f, 0), isTrigger: true);
        sceneObject.Add<RoadObstacle>(obstacle =>
        {
            obstacle.causesSpin = true;
            obstacle.touchCollision = true;
            obstacle.touch = sceneObject.AddTapInput();
            obstacle.anim = toy.Require<Animator>();
        });
        sceneObject.Add<ExitLeft>();
        return sceneObject;
    }

    RoadSplatter AddSplatter()
    {
        return Add("Splashes", new(0, .1f, 0))
            .Add<RoadSplatter>(splatter => splatter.splatters = [AddSplash(splatter), AddSplash(splatter), AddSplash(splatter)]);

        ParticleSystem AddSplash(RoadSplatter splatter)
        {
            var splash = Add(ParticleEffect.Splash, parent: splatter.Transform).Require<ParticleSystem>();
            splash.Loops = false;
            splash.PlaysOnStart = false;
            return splash;
        }
    }

    void AddAnimal(Transform parent, Vector3 position) => Add("Animal", position, parent: parent).Add<RoadAnimal>(roadAnimal =>
    {
        roadAnimal.options = [.. animals.Select(animal => AddAnimalToy(animal.Kind, animal.Scale, roadAnimal.Transform))];
        roadAnimal.callSounds = [.. animals.Select(static animal => animal.Call)];
        roadAnimal.Object.AddTapInput();
        roadAnimal.SetUp();
    });

    SceneObject AddAnimalToy(string kind, float scale, Transform parent)
    {
        var animal = Add(Toy.Animal(kind), yaw: 205, scale: scale, parent: parent);
        animal.Require<Animator>().Controller = RoadAnimators.RoadsideAnimal;
        return animal;
    }

    void AddNpcCars() => game.npcs =
    [
        AddNpcCar(Toy.Taxi(), Characters.Otto),
        AddNpcCar(Toy.Car(Palette.Ocean), Characters.Noor),
        AddNpcCar(Toy.CamperVan(), Characters.Tom),
    ];

    RoadNpcCar AddNpcCar(Toy design, Appearance driver)
    {
        var root = Add(design.Name, new(0, 0, NearLaneZ));
        var toy = Add(design, yaw: 90, parent: root.Transform);
        root.Add<PhysicsBody>().IsDynamic = false;
        foreach (var collider in toy.GetAllInChildren<Collider>()) collider.IsTrigger = true;
        // The collider is narrower than the car, so that the family can pass in the other lane.
        foreach (var box in toy.GetAllInChildren<BoxCollider>()) box.Size *= new Vector3(.7f, 1, 1);
        if (toy.AddAttachPoints().FirstOrDefault() is { } seat) AddDriver(seat, driver);
        var car = root.Add<RoadNpcCar>();
        car.activeSceneCheckObject = game;
        car.direction = ScreenCrosser2022.CameoDirection.LeftToRight;
        car.rightFacingRotation = default;
        car.timeToCrossScreen = 5;
        car.tapClips = [Sound.GetClip(SFX.or_car_horn_02)];
        car.oneShotAudio = root.Add<SoundSource>();
        root.Add<RoadObstacle>().causesStop = true;
        return car;
    }

    /// <summary>Adds the driver of another car, who does not respond to touches.</summary>
    void AddDriver(AttachPoint seat, Appearance appearance)
    {
        // The driver faces forwards, but is turned slightly towards the camera.
        seat.Transform.Rotate(y: 74);
        var driver = AddFigure<RoadFig>(appearance, yaw: 0, parent: seat.Transform);
        driver.Object.DisableColliders();
        seat.attachedItem = driver;
    }

    void AddFamilyCars() => game.cars =
    [
        AddFamilyCar(RoadCars.Red, Characters.Amara, Characters.Leo),
        AddFamilyCar(RoadCars.Yellow, Characters.Grandfather, Characters.Mei),
        AddFamilyCar(RoadCars.Mint, Characters.Ravi, Characters.Zuri),
    ];

    /// <summary>Adds a car with a family.</summary>
    /// <param name="family">Appearances of the family members, starting with the driver.</param>
    RoadCar AddFamilyCar(Toy design, params ReadOnlySpan<Appearance> family)
    {
        var root = Add(design.Name, new(-9, 0, FarLaneZ));
        var toy = Add(design, yaw: 90, parent: root.Transform);
        root.Add<PhysicsBody>().IsDynamic = false;
        var car = root.Add<RoadCar>();
        car.animator = toy.Require<Animator>();
        car.wheels = toy.AddSpinningWheels(root);
        car.wheels.vehicleForwardOrientation = -Vector3.UnitX;
        car.seats = toy.AddAttachPoints();
        foreach (var seat in car.seats) seat.Transform.Rotate(y: 34);
        car.startingPoint = AddMarker("Way in", new(-9, 0, FarLaneZ), yaw: 0);
        car.drivingPoint = AddMarker("Place on the road", new(-1.3f, 0, FarLaneZ), yaw: 0);
        car.gearSpeeds = [1, 1.5f, 2, 2.5f, 3];
        car.peers = game.npcs;
        foreach (var appearance in family) car.owners.Add(AddTraveller(appearance));
        return car;
    }

    RoadFig AddTraveller(Appearance appearance)
    {
        // Allows the figure to snap onto the seats from any height, because the seats are low.
        var figure = AddFigure<RoadFig>(appearance, configure: static figure => figure.dragHengHeight = 0);
        figure.Require<Animator>().Controller = RoadAnimators.Traveller;
        return figure;
    }

    void AddOverlay()
    {
        game.overlay = AddCanvas("Card and radio", new(1280, 720), distance: 3.2f);
        AddBingoCard();
        AddRadio();
        game.photoEffect = AddCanvas("Photos", new(1280, 720), distance: 2.6f).AddPhotos([.. stops.PhotoCameras]);
        foreach (var photographer in stops.Photographers) photographer.WithCamera(game.photoEffect);
    }

    void AddBingoCard()
    {
        Texture[] faces = [.. animals.Select(static animal => RenderFace(animal.Kind))];
        game.bingo = game.overlay.Rect.AddBingoCard<RoadBingo>(faces, 3, Palette.Lagoon, squareSize: 116, new(-185, -6), new(.5f, 1));
        // Prevents a swipe on the card from changing the sub-scene.
        game.bingo.Get<UiImage>()!.ReceivesTouches = true;

        static Texture RenderFace(string kind) =>
            new Portrait(Toy.Animal(kind)) { CloseUpJoint = Joint.Head, Margin = .1f }.CreateTexture();
    }

    void AddRadio()
    {
        string[] stationAnimals = ["snail", "tortoise", "duck", "rabbit", "horse"];
        var panel = game.overlay.Rect.AddPanel("Radio", new(0xE8604C), new(336, 146), new(250, -6), new(.5f, 1)).Rect;
        var window = panel.AddPanel("Window", new(0xFFF0CC), new(112), new(0, 4));
        window.ReceivesTouches = false;
        game.radio = panel.Add<RoadRadio>();
        game.radio.pictures = [.. stationAnimals.Select(AddPicture)];
        game.radio.down = AddButton("Slower", -112, arrowAngle: 180);
        game.radio.up = AddButton("Faster", 112, arrowAngle: 0);

        SceneObject AddPicture(string kind)
        {
            var portrait = new Portrait(Toy.Animal(kind)) { Yaw = 235 };
            return window.Rect.AddImage(kind, portrait.CreateTexture(), new(100)).Object;
        }

        UiButton AddButton(string name, float x, float arrowAngle)
        {
            var button = panel.AddRoundButton(name, UiTextures.Arrow, Palette.Honey, size: 88, new(x, 4));
            button.Object.Require("Sign").Transform.LocalEulerAngles = new(0, 0, arrowAngle);
            return button;
        }
    }
}
