namespace Mobbi.RacingCars;

/// <summary>Noon in an ochre canyon, seen from behind the child's own car: three lanes, red and white kerbs and full stands.</summary>
sealed class RaceScene : RacingSubScene
{
    const float CarZ = -19;

    static readonly Colour horizon = new(0xFBE3B8);

    SceneController_GPRX race = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon with
        {
            SunDirection = Vector3.Normalize(new(-.45f, .9f, -.5f)), SkyTop = new(0x2F9BE8), SkyMiddle = new(0x8FD0F2), SkyBottom = horizon,
                FogColour = horizon,
            FogRange = new(46, 150), GroundLight = new(.42f, .31f, .18f), SkyBottomOffset = .05f,
        };
        LookFrom(new(0, 4.3f, CarZ - 7.9f), new(0, 1.75f, CarZ + 1.5f));
        Data.overrideFOV = 42;
        OwnCamera.Far = 85;
        race = AddController<SceneController_GPRX>();
        var shop = new CarPartLibrary(this, isTouchable: false);
        race.car = AddCar<Car_GPRX>(shop, "Car", 0, CarZ);
        AddRoad(shop);
        AddStars();
        AddSplats();
        Add("Chequered flag", parent: OwnCamera.Transform).Add<FlagTransitionController>(static flag => flag.distance = 2.4f);
        Add(Skyline.Mesas(new(0xE8B27E), new(0xF0CDA0)) with { Width = 150, Height = 1.15f }, new(0, -.3f, 41));
    }

    T AddCar<T>(CarPartLibrary shop, string name, float x, float z) where T : Car_GPRX, new()
    {
        var carrier = Add(name, new(x, .15f, z));
        var car = carrier.AddChild("Chassis");
        shop.AddBuilder<CarComponentBuilder>(car);
        car.Touchable(new(1.8f, 1.7f, 3), new(0, .85f, 0));
        car.Add<PhysicsBody>(static body => body.IsDynamic = false);
        return car.Add<T>(it =>
        {
            // Flat on the road, with its colours side by side.
            it.rainbowTrail = car.AddChild("Rainbow", new(0, .35f, -.9f), new(0, -90, 0)).AddChild("Flat",
                angles: new(78, 0, 0)).Add<RainbowTrail>(static trail =>
            {
                trail.length = 6;
                trail.width = 2.8f;
            });
            it.driftParticlesLeft = Smoke(new(-.9f, .2f, -1.8f));
            it.driftParticlesRight = Smoke(new(.9f, .2f, -1.8f));
            it.landingDustParticles = Burst(ParticleEffect.Stars, new(0, .2f, -1.2f), car.Transform);
            it.landingDustParticles.Model = ParticleArt.Puff;
            it.landingDustParticles.StartColours = [new Colour(0xF0D0A0)];
            it.landingDustParticles.Shape = EmissionShape.Cone(80, 1.6f);
            it.landingDustParticles.Size = (.7f, 1.2f);
            it.landingDustParticles.Gravity = 0;
        });

        ParticleSystem Smoke(Vector3 position)
        {
            var smoke = Add(ParticleEffect.Smoke, position, parent: car.Transform).Require<ParticleSystem>();
            smoke.PlaysOnStart = false;
            smoke.Rate = 14;
            smoke.Lifetime = .7f;
            return smoke;
        }
    }

    void AddRoad(CarPartLibrary shop)
    {
        // Tyres bounce on it.
        Add("Floor").WithBox(new(60, 2, 90), new(0, -1, 10));
        var land = new Roadsides(this);
        var things = new ObstacleTemplates(this);
        race.roadManager = Add<RoadManager_GPRX>(name: "Road");
        var road = race.roadManager;
        road.car = race.car;
        road.startingRoad = land.Start();
        road.roads = land.CreateOrdinaryRoads();
        road.incidentalRoads = [land.CreateBreakdownRoad()];
        // Every second one is a star.
        var star = things.Star();
        road.obstacles = [star, star, star, star, star, star, things.Cone(), things.Tyres(), things.Ramp(hasStar: true),
            things.Ramp(hasStar: false), things.Puddle(), things.Peel()];
        road.speedBoosterPrefab = things.Booster();
        road.finishLine = things.Finish();
        road.trafficLightPrefab = things.Light();
        road.passingCar = AddCar<CarNPC_GPRX>(shop, "Passing car", 0, -40);
        road.passingCar.Object.IsActive = false;
        // They stand behind, and the camera flies in over them.
        race.npcCars = [AddCar<CarNPC_GPRX>(shop, "Rival", -3.5f, CarZ - 11), AddCar<CarNPC_GPRX>(shop, "Rival", 3.5f, CarZ - 13.5f),
            AddCar<CarNPC_GPRX>(shop, "Rival", 0, CarZ - 16)];
    }

    void AddStars()
    {
        const float Icon = 54;
        var canvas = AddCanvas("Stars", new(1280, 720), distance: 4);
        var shade = canvas.Rect.Add("Shade").Fill().Add<UiImage>(static image => image.ReceivesTouches = false);
        var plate = canvas.Rect.AddPanel("Plate", Palette.Night, new(10 * Icon + 44, Icon + 26), anchor: new(.5f, 1));
        plate.ReceivesTouches = false;
        race.starPanel = plate.Add<CollectableUITransitionController_GPRX>(panel =>
        {
            panel.container = plate.Rect;
            panel.revealedPosition = new(0, -14);
            panel.hiddenPosition = new(0, 350);
        });
        var star = new Portrait(Toy.Star(face: false)) { Width = 128, Yaw = 0, Pitch = 0 }.Take();
        var number = canvas.Rect.AddImage("Number", new Portrait(RaceModels.Number(1)).Take(), new(300), new(0, 90));
        number.ReceivesTouches = false;
        var ui = canvas.Object.Add<CollectableUI_GPRX>(it =>
        {
            it.backgroundFadeImage = shade;
            it.numberImage = number;
            it.inactiveColor = Tint.White.WithAlpha(.2f);
            it.numbers = [.. Enumerable.Range(1, 10).Select(static i => new Portrait(RaceModels.Number(i)) { Width = 320, Yaw = 0,
                Pitch = 0, Margin = .1f }.Take())];
            it.collectablesUi = [.. Enumerable.Range(0, 10).Select(i =>
            {
                var icon = plate.Rect.AddImage($"Star {i + 1}", star, new(Icon), new((i - 4.5f) * Icon, 0));
                icon.ReceivesTouches = false;
                return icon;
            })];
        });
        // The cannons stand at the edges of the picture, as far off as the car.
        using var ahead = At(new(0, 0, CarZ + 3));
        race.roadManager.collectableManager = race.Add<CollectableManager_GPRX>(it =>
        {
            it.collectableUI = ui;
            it.car = race.car;
            it.numberReaderAudioSource = race.Add<SoundSource>();
            it.confettiCelebration = Confetti();
        });
        race.collectableManager = race.roadManager.collectableManager;
    }

    void AddSplats()
    {
        var canvas = AddCanvas("Splats", new(1280, 720), distance: 3.4f);
        race.splatEffect = canvas.Object.Add<ScreenSplatEffect_GPRX>(it =>
        {
            it.water = Add<ScreenSplat>(name: "Water");
            it.water.transitionData = Data;
            it.bananaSplatImages = [.. new[] { (-330, 110), (260, 150), (-60, -60), (400, -120) }.Select(at =>
            {
                var splat = canvas.Rect.AddImage("Banana", BananaSplat, new(250), new(at.Item1, at.Item2));
                splat.ReceivesTouches = false;
                return splat;
            })];
        });
    }

    static Texture BananaSplat { get; } = Texture.Draw(384, 384, static canvas =>
    {
        canvas.Translate(192, 192);
        using var paint = new SkiaSharp.SKPaint { IsAntialias = true };
        for (int layer = 0; layer < 2; layer++)
        {
            paint.Color = layer == 0 ? new(0xFFE9B92A) : new(0xFFFFE98A);
            float size = layer == 0 ? 1 : .82f;
            canvas.DrawCircle(0, 0, 92 * size, paint);
            for (int i = 0; i < 9; i++)
            {
                var direction = Angle.Direction(i * 40 + 7);
                float far = (110 + i * 29 % 50) * size;
                float drop = (18 + i * 13 % 14) * size;
                paint.StrokeWidth = drop * 1.5f;
                paint.StrokeCap = SkiaSharp.SKStrokeCap.Round;
                canvas.DrawLine(0, 0, direction.X * far, direction.Y * far, paint);
                canvas.DrawCircle(direction.X * far, direction.Y * far, drop, paint);
            }
        }
    });
}
