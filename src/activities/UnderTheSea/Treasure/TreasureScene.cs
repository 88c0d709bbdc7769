namespace Mobbi.UnderTheSea;

/// <summary>Treasure hunt sub-scene, with a submarine at a pier and an underwater cave full of coins.</summary>
sealed class TreasureScene : SeaSubScene
{
    /// <summary>Position of the docked submarine.</summary>
    static readonly Vector3 dockPosition = new(2.5f, .45f, 0);

    public override float ToyScale => .5f;

    protected override void Build()
    {
        SetUpView();
        var hunt = AddController<SubmarineActivityController>();
        hunt.aSource = hunt.Add<SoundSource>();
        var overlay = new CoinOverlay(this);
        hunt.coinPanel = overlay.Panel;
        hunt.coinCollectUISequence = overlay.Sequence;

        var submarine = SubmarineBuilder.AddSubmarine(this, dockPosition, overlay.Panel);
        AddCamera(submarine, overlay.Vignette);
        AddSea(submarine);
        AddPier(hunt);
        AddPassengers(hunt, submarine);
        hunt.caveGenerator = AddCave(submarine);

        Arrived += hunt.OnTransitionComplete;
        Leaving += submarine.Stop;
        Leaving += hunt.caveGenerator.Clear;
        Leaving += hunt.coinCollectUISequence.Cancel;
    }

    void SetUpView()
    {
        SetCamera(camera: new(.1f, 4, -18.4f), pivot: new(.1f, 1.2f, 0), ambience: "cave");
        ViewSettings.overrideFOV = 26;
        ViewSettings.fourToThreeScreenCamOffset = 5.6f;
        LightingZone.Lighting = LightingPresets.Sunset with
        {
            SunDirection = Vector3.Normalize(new(.6f, .5f, -.7f)), SideLight = new(.46f, .38f, .5f), FogRange = new(20, 190),
        };
    }

    void AddCamera(SubmarineController submarine, UiImage vignette)
    {
        var camera = submarine.Add<SubmarineCameraController>();
        submarine.subCamController = camera;
        camera.submarine = submarine;
        // The camera is far enough away to show the coins in the next cave piece.
        camera.minDistance = 32;
        camera.vignetteImage = vignette;
        camera.subSceneCamera = Session.Camera;
        camera.lightingZone = LightingZone;
        camera.lightingAboveWater = LightingZone.Lighting;
        camera.lightingUnderWater = LightingPresets.Shallows with
        {
            SunDirection = Vector3.Normalize(new(-.2f, .7f, -.8f)),
            SunLight = new(.9f, .88f, .8f), SideLight = new(.36f, .44f, .5f), LampLight = new(1.1f, 1, .6f),
            FogColour = new(0x0E5068), FogRange = new(2, 40),
            Caustics = .12f, Vignette = 0,
        };
        camera.beachAudioSource = submarine.Add<SoundSource>();
        camera.beachAudioSource.Clip = Sound.GetClip("ambience_beach_loop");
        camera.beachAudioSource.PlaysOnStart = true;
        camera.beachAudioSource.Loops = true;
    }

    void AddSea(SubmarineController submarine)
    {
        Add(SplashPrefabs.Splashes);
        HarbourWater.AddSurface(this);
        Add(Toy.Sun(), new(18.5f, 1.2f, 38), yaw: 0, scale: 2.4f);
        AddProp(Toy.Lighthouse(), new(-9.5f, 0, 22), yaw: 0, scale: 1.1f, sound: "ship_horn");
        AddProp(Toy.Animal("seagull"), new(5, -.3f, -2.3f), yaw: 235, scale: .9f, sound: "seagull_call");
        var turtlePosition = new Vector3(-.4f, -1.75f, HarbourWater.FrontZ - .4f);
        var turtle = AddProp(Toy.Animal("turtle"), turtlePosition, yaw: 120, scale: 1.5f, sound: "bubbles_short");
        turtle.Require<Animator>().SetBool("isSwimming", true);
        HarbourWater.AddDepths(this);
        HarbourWater.AddFront(this, submarine);
    }

    void AddPier(SubmarineActivityController hunt)
    {
        const float DeckHeight = .9f;
        Add("Pier", new(-.9f, DeckHeight, 0)).AddRenderer(PierModel.Model);
        hunt.pierPegs = [.. Enumerable.Range(0, 4).Select(AddPeg)];

        PierSnapPeg AddPeg(int i) =>
            Add("Pier peg", new(-1.5f - 1.15f * i, DeckHeight, -.2f), new(0, 135 + 9 * i, 0)).Add<PierSnapPeg>();
    }

    /// <summary>Adds the passenger prefabs. A random selection of the passengers waits on the pier.</summary>
    void AddPassengers(SubmarineActivityController hunt, SubmarineController submarine)
    {
        var prefabs = new PassengerPrefabs(this, pegs: [.. submarine.snapPegs, .. hunt.pierPegs]);
        Appearance[] people = [Characters.Captain, Characters.Mei, Characters.Leo, Characters.Amara, Characters.Grandmother];
        hunt.passengerPrefabsPool.AddRange(people.Select(prefabs.AddHuman));
        hunt.passengerPrefabsPool.Add(prefabs.AddDog());
    }

    CaveGenerator AddCave(SubmarineController submarine)
    {
        var cave = Add<CaveGenerator>(dockPosition with { Y = 0 });
        var objects = new CaveObjects(submarine);
        new TunnelPrefabs(this, objects).AddTo(cave);
        cave.decorations = objects.AddEmbeddedObjects(MakeTemplate("Bed"));
        cave.pirateShipWreck = TreasurePrefabs.CreateWreck(this);
        cave.treasureChestBottomLeft = TreasurePrefabs.CreateChest(this);
        cave.treasureChestBottomRight = TreasurePrefabs.CreateChest(this);
        SeaFloor.AddAround(cave, this);
        return cave;
    }
}
