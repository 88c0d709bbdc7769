namespace Mobbi.RacingCars;

/// <summary>Sub-scene of the race, seen from behind the player's car. The road has three lanes and leads through a canyon.</summary>
sealed class RaceScene : RacingSubScene
{
    const float CarZ = -19;

    static readonly Colour horizon = new(0xFBE3B8);

    SceneController_GPRX race = null!;

    protected override void Build()
    {
        SetUpLighting();
        SetUpCamera();
        race = AddController<SceneController_GPRX>();
        var carParts = new CarPartLibrary(this, isTouchable: false);
        race.car = AddCar<Car_GPRX>(carParts, "Car", 0, CarZ);
        AddRoad(carParts);
        AddRivals(carParts);
        AddStars();
        AddSplats();
        Add("Chequered flag", parent: OwnCamera.Transform).Add<FlagTransitionController>(static flag => flag.distance = 2.4f);
        Add(Skyline.Mesas(new(0xE8B27E), new(0xF0CDA0)) with { Width = 150, Height = 1.15f }, new(0, -.3f, 41));
    }

    void SetUpLighting() => LightingZone.Lighting = LightingPresets.Noon with
    {
        SunDirection = Vector3.Normalize(new(-.45f, .9f, -.5f)),
        GroundLight = new(.42f, .31f, .18f),
        SkyTop = new(0x2F9BE8),
        SkyMiddle = new(0x8FD0F2),
        SkyBottom = horizon,
        SkyBottomOffset = .05f,
        FogColour = horizon,
        FogRange = new(46, 150),
    };

    void SetUpCamera()
    {
        LookFrom(new(0, 4.3f, CarZ - 7.9f), new(0, 1.75f, CarZ + 1.5f));
        ViewSettings.overrideFOV = 42;
        OwnCamera.FarPlane = 85;
    }

    T AddCar<T>(CarPartLibrary carParts, string name, float x, float z) where T : Car_GPRX, new()
    {
        var carrier = Add(name, new(x, .15f, z));
        var car = carrier.AddChild("Chassis");
        carParts.AddBuilder<CarComponentBuilder>(car);
        car.AddTouchArea(new(1.8f, 1.7f, 3), new(0, .85f, 0));
        car.Add<PhysicsBody>(static body => body.IsDynamic = false);
        return car.Add<T>(component =>
        {
            component.rainbowTrail = AddRainbowTrail(car);
            component.driftParticlesLeft = AddTyreSmoke(car, -.9f);
            component.driftParticlesRight = AddTyreSmoke(car, .9f);
            component.landingDustParticles = AddLandingDust(car);
        });
    }

    /// <summary>Adds a rainbow trail behind a car. It lies flat on the road, with its colours side by side.</summary>
    static RainbowTrail AddRainbowTrail(SceneObject car)
    {
        var pivot = car.AddChild("Rainbow", new(0, .35f, -.9f), new(0, -90, 0));
        return pivot.AddChild("Flat", angles: new(78, 0, 0)).Add<RainbowTrail>(static trail =>
        {
            trail.length = 6;
            trail.width = 2.8f;
        });
    }

    ParticleSystem AddTyreSmoke(SceneObject car, float x)
    {
        var smoke = Add(ParticleEffect.Smoke, new(x, .2f, -1.8f), parent: car.Transform).Require<ParticleSystem>();
        smoke.PlaysOnStart = false;
        smoke.Rate = 14;
        smoke.Lifetime = .7f;
        return smoke;
    }

    ParticleSystem AddLandingDust(SceneObject car)
    {
        var dust = AddBurst(ParticleEffect.Stars, new(0, .2f, -1.2f), car.Transform);
        dust.Model = ParticleArt.Puff;
        dust.StartColourChoices = [new Colour(0xF0D0A0)];
        dust.Shape = EmissionShape.Cone(angle: 80, radius: 1.6f);
        dust.Size = (.7f, 1.2f);
        dust.Gravity = 0;
        return dust;
    }

    void AddRoad(CarPartLibrary carParts)
    {
        // Floor on which the tyres of an obstacle bounce.
        Add("Floor").WithBoxCollider(new(60, 2, 90), new(0, -1, 10));
        var roadsides = new RoadSegmentTemplates(this);
        var templates = new ObstacleTemplates(this);
        race.roadManager = Add<RoadManager_GPRX>(name: "Road");
        var road = race.roadManager;
        road.car = race.car;
        road.startingRoad = roadsides.CreateStartRoad();
        road.roads = roadsides.CreateOrdinaryRoads();
        road.incidentalRoads = [this.AddBreakdownRoad()];
        road.obstacles = CreateObstacles(templates);
        road.speedBoosterPrefab = templates.CreateSpeedBooster();
        road.finishLine = templates.CreateFinishLine();
        road.trafficLightPrefab = templates.CreateTrafficLight();
        road.passingCar = AddCar<CarNPC_GPRX>(carParts, "Passing car", 0, -40);
        road.passingCar.Object.IsActive = false;
    }

    /// <summary>Creates the prefabs of the obstacles. Half of them are stars, so that stars appear most often.</summary>
    static Obstacle_GPRX[] CreateObstacles(ObstacleTemplates templates)
    {
        const int StarWeight = 6;
        var star = templates.CreateStar();
        return
        [
            .. Enumerable.Repeat(star, StarWeight),
            templates.CreateCone(),
            templates.CreateTyres(),
            templates.CreateRamp(hasStar: true),
            templates.CreateRamp(hasStar: false),
            templates.CreatePuddle(),
            templates.CreateBananaPeel(),
        ];
    }

    // The rivals stand behind the player's car. The camera flies over them at the beginning.
    void AddRivals(CarPartLibrary carParts)
    {
        race.npcCars =
        [
            AddCar<CarNPC_GPRX>(carParts, "Rival", -3.5f, CarZ - 11),
            AddCar<CarNPC_GPRX>(carParts, "Rival", 3.5f, CarZ - 13.5f),
            AddCar<CarNPC_GPRX>(carParts, "Rival", 0, CarZ - 16),
        ];
    }

    /// <summary>Adds the row of stars at the top of the screen, and the component that counts them.</summary>
    void AddStars()
    {
        var canvas = AddCanvas("Stars", new(1280, 720), distance: 4);
        (race.starPanel, var display) = StarDisplay.Build(canvas.Rect);
        // The confetti cannons are at the edges of the view, at the distance of the car.
        using var origin = WithOrigin(new(0, 0, CarZ + 3));
        race.collectableManager = race.Add<CollectableManager_GPRX>(component =>
        {
            component.collectableUI = display;
            component.car = race.car;
            component.numberReaderAudioSource = race.Add<SoundSource>();
            component.confettiCelebration = AddConfettiCannons();
        });
        race.roadManager.collectableManager = race.collectableManager;
    }

    void AddSplats()
    {
        var canvas = AddCanvas("Splats", new(1280, 720), distance: 3.4f);
        Vector2[] positions = [new(-330, 110), new(260, 150), new(-60, -60), new(400, -120)];
        race.splatEffect = canvas.Object.Add<ScreenSplatEffect_GPRX>(component =>
        {
            component.water = Add<ScreenSplat>(name: "Water");
            component.water.transitionData = ViewSettings;
            component.bananaSplatImages = [.. positions.Select(AddBananaSplat)];
        });

        UiImage AddBananaSplat(Vector2 position)
        {
            var splat = canvas.Rect.AddImage("Banana", BananaSplat.Picture, new(250), position);
            splat.ReceivesTouches = false;
            return splat;
        }
    }
}
