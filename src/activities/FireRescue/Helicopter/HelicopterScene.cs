using Toybox.Toys.Effects;

namespace Mobbi.FireRescue;

/// <summary>
/// Helicopter flight sub-scene, set at noon over an endless landscape of three scrolling tiles. The fire station and the mission sites are
/// on the middle tile.
/// </summary>
sealed class HelicopterScene : SubScene
{
    // Width of a landscape tile, in units. The three tiles together are as wide as the pattern of the landscape, so that it repeats
    // seamlessly.
    const float TileWidth = Land.PatternLength / 3;

    const float HoverHeight = 3.5f;
    const float Depth = HelicopterBuilder.Depth;

    HelicopterHighSceneController game = null!;

    public override float ToyScale => .5f;

    // Middle tile of the landscape, with the station and the mission sites.
    Transform Stage => game.centerParallaxingElement;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon with
        {
            SkyTop = new(0x1667D8),
            SkyMiddle = new(0x3FA0F0),
            SkyBottom = new(0xBFE6F8),
            SkyBottomOffset = .3f,
            FogColour = new(0x9FD4F2),
            FogRange = new(45, 190),
        };
        LightingZone.ShadowBounds = new(new(-22, -1, -12), new(22, 16, 18));
        ViewSettings.cameraRef.LocalPosition = new(0, 3.3f, -12.4f);
        ViewSettings.gyroPivotRef.LocalPosition = new(0, 2.1f, 0);
        ViewSettings.musicLoop = FireRescueSounds.GetTune("helicopter");
        ViewSettings.ambientLoop = HelicopterSounds.Book.GetClip("ambience_summer_loop");
        game = AddController<HelicopterHighSceneController>();
        AddParallaxLayers();
        AddFields();
        AddMissionPoints();
        AddGround();
        AddStation();
        var water = new HelicopterBuilder(this, game, Stage).Water;
        AddCamera(water);
        AddOverlay();
        game.missions.AddRange([new FireSite(this).Mission, new FarmSite(this).Mission, new PoolSite(this).Mission,
            new HotDogSite(this).Mission]);
        new CountrysideBuilder(this, Stage.Parent!).AddScenery();
    }

    void AddParallaxLayers()
    {
        var scenery = Add<ParallaxingController>(name: "Scenery");
        scenery.activeSceneCheckObject = ViewSettings;
        scenery.direction = ParallaxingController.Direction.Left;
        var layers = scenery.elements;
        layers.ElementSpriteWidth = TileWidth;
        layers.GeneralParallaxMultiplier = .06f;
        layers.MaxZDepth = 30;
        layers.StageMidgroundLayer = Add("Land").Transform;
        layers.StageMidgroundElements = layers.StageMidgroundLayer.Object.AddTiles(TileWidth, static (_, _) => { });
        game.centerParallaxingElement = layers.StageMidgroundElements[1].Transform;
    }

    void AddFields()
    {
        Stage.Object.AddModelRow("Fields", Land.Model, Land.PatternLength, width: 3 * Land.PatternLength, z: 0);
        foreach (var fields in Stage.Object.GetAllInChildren<Renderer>()) fields.MaskMode = MaskMode.Outside;
    }

    void AddMissionPoints()
    {
        game.missionGroup = Stage.Object.AddChild("Missions", new(0, 0, MissionSite.SiteZ - MissionTour.SiteOffsetZ)).Transform;
        game.missionHoverPoint = Stage.Object.AddChild("Hover point", new(0, HoverHeight, Depth)).Transform;
    }

    void AddGround()
    {
        var ground = Add("Ground");
        ground.Layer = WaterDroplet.GroundLayer;
        ground.WithBoxCollider(new(60, 2, 40), new(0, -1, 4));
    }

    void AddStation()
    {
        var place = Stage.Object.AddChild("Station");
        game.missions = [place.Add<HelicopterMission>()];
        AddAirfield(place);
        AddFlowers(place.Transform);
        foreach (var prop in place.GetAllInChildren<TapResponse>()) prop.Add<SkyTouchForwarder>();

        game.station = place.Add<HelicopterStation>();
        AddPilot(place, Characters.Flarro, new(2.7f, 0, -.9f), yaw: 230);
        AddPilot(place, Characters.Dorvan, new(-2.9f, 0, -.3f), yaw: 130);
        AddPilot(place, Characters.Pibbet, new(3.9f, 0, .4f), yaw: 215);
    }

    void AddAirfield(SceneObject place)
    {
        var parent = place.Transform;
        Add(HangarModel.Toy, new(-4.9f, 0, 4.5f), parent: parent).AddTapResponse(sound: "sfx_metal_knock");
        Add(AirfieldTowerModel.Toy, new(5, 0, 5.5f), parent: parent).AddTapResponse(sound: "bell");
        place.AddModel("Pad", AirfieldModels.Pad, new(0, 0, Depth));
        Add(Toy.FireExtinguisher(), new(-2.6f, 0, 3.1f), yaw: 150, scale: 1.3f, parent: parent).AddTapResponse(sound: "sfx_metal_knock");
        Add(AirfieldModels.Windsock, new(2.5f, 0, 4.9f), scale: .9f, parent: parent).AddTapResponse(sound: "sfx_flag_flutter");
    }

    void AddPilot(SceneObject place, Appearance appearance, Vector3 position, float yaw)
    {
        var point = place.AddChild($"{appearance.Name} attach point", position, new(0, yaw, 0)).Add<AttachPoint>();
        var person = Add(Toy.Person(appearance), position, yaw, parent: place.Transform);
        var pilot = person.AddFigure<HelicopterPilot>();
        pilot.stationAttachPoint = point;
        pilot.localMission = place.Transform;
        pilot.jumpingArc = Utils.JumpCurve;
        point.attachedItem = pilot;
        foreach (var collider in person.GetAllInChildren<Collider>(includeInactive: true))
            collider.Object.Layer = MissionSite.NoWaterCollisionLayer;
        game.pilots.Add(pilot);
        game.station.tottles.Add(pilot);
    }

    // Adds flowers at the lower edge of the screen, on both sides of the landing pad.
    void AddFlowers(Transform parent)
    {
        AddPlant(Toy.FlowerTub(), new(-4.7f, 0, -1.7f));
        AddPlant(Toy.Daisy(), new(-3.7f, 0, -2.4f));
        AddPlant(Toy.Grass(), new(-3.3f, 0, -2.8f), scale: 1.2f);
        AddPlant(Toy.Tulip(Palette.Honey), new(-2.9f, 0, -2.6f), scale: .9f);

        AddPlant(Toy.Tulip(Palette.Poppy), new(4, 0, -2.3f));
        AddPlant(Toy.Daisy(), new(3.5f, 0, -2.9f), scale: .8f);
        AddPlant(Toy.Grass(), new(4.4f, 0, -2.8f), scale: 1.2f);

        void AddPlant(IPrefab plant, Vector3 position, float scale = 1) =>
            Add(plant, position, scale: scale, parent: parent).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    void AddCamera(HelicopterHighWaterController water)
    {
        var cameraMark = Add("Camera mark", ViewSettings.cameraRef.LocalPosition).Transform;
        Add<HelicopterCameraController>().camRefTransform = cameraMark;
        AddSky(cameraMark);
        AddScreenSplash(water);
        AddConfetti(cameraMark);
    }

    // Adds the invisible plane that receives touches on the sky.
    void AddSky(Transform cameraMark)
    {
        var sky = Add("Sky", new(0, 0, 70));
        sky.Add<MobbiTouchInput>();
        var navigation = sky.Add<HelicopterPointerNavigationController>();
        navigation.cameraRefTransform = cameraMark;
        navigation.skyCollider = sky.AddTouchArea(new(400, 300, 1));
        navigation.skyCollider.IsEnabled = false;
    }

    // Adds the collider for water that is aimed at the front edge of a mission site, and splashes onto the screen.
    void AddScreenSplash(HelicopterHighWaterController water)
    {
        var splashObject = Add("Lens", new(0, 0, -2.1f));
        splashObject.AddTouchArea(new(30, 20, .2f));
        water.screenSplashCollider = splashObject.Transform;
        water.screenSplash = splashObject.Add<ScreenSplat>(splash =>
        {
            splash.splatDelay = .3f;
            splash.transitionData = ViewSettings;
        });
    }

    void AddConfetti(Transform cameraMark)
    {
        // The confetti is a child of the camera mark, because it is shot from the screen edges.
        var confetti = cameraMark.Object.AddChild("Confetti", new(0, -.9f, 12)).Add<ConfettiController>();
        game.confettiController = confetti;
        confetti.activeSceneCheckObject = game.Object;
        confetti.AddCannons(this);
        foreach (var cannon in confetti.GetAllInChildren<ParticleSystem>()) cannon.Size = (.45f, .8f);
        Arrived += confetti.HandleOnTransitionComplete;
    }

    void AddOverlay()
    {
        var canvas = AddCanvas("Overlay", new(2048, 1536), distance: 4).Rect;
        var locator = canvas.Add<HelicopterMissionLocator>();
        game.helicopterMissionLocator = locator;
        locator.locatorIcon = canvas.AddChild("Arrow", new(300), new(0, -500));
        locator.locatorIcon.Transform.LocalEulerAngles = new(70, 0, 0);
        var arrow = locator.locatorIcon.AddToy(AirfieldModels.Arrow, scale: 170);
        locator.animator = arrow.GetOrAdd<Animator>();
        locator.animator.Controller = HelicopterAnimators.Locator;
    }
}
