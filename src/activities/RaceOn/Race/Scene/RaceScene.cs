namespace Mobbi.RacingCars;

/// <summary>Race sub-scene, seen from behind the player's car, on a three-lane road through a canyon.</summary>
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
        var cars = new RaceCarSetup(this);
        race.car = cars.AddCar<Car_GPRX>("Car", 0, CarZ);
        race.roadManager = this.AddRoad(race.car, cars);
        AddRivals(cars);
        AddStars();
        race.splatEffect = this.AddSplats(AddCanvas("Splats", new(1280, 720), distance: 3.4f), ViewSettings);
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

    // The rivals stand behind the player's car. The camera flies over them at the beginning.
    void AddRivals(RaceCarSetup cars)
    {
        race.npcCars =
        [
            cars.AddCar<CarNPC_GPRX>("Rival", -3.5f, CarZ - 11),
            cars.AddCar<CarNPC_GPRX>("Rival", 3.5f, CarZ - 13.5f),
            cars.AddCar<CarNPC_GPRX>("Rival", 0, CarZ - 16),
        ];
    }

    /// <summary>Adds the row of stars at the top of the screen and the component that counts collected stars.</summary>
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
}
