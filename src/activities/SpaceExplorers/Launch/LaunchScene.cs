namespace Mobbi.SpaceExplorers;

/// <summary>Sub-scene of the shuttle's launch pad in the desert at sunrise.</summary>
sealed class LaunchScene : SubScene
{
    /// <summary>X coordinate of the centre of the launch pad, in world space.</summary>
    const float PadX = 2.9f;

    /// <summary>Scale of the astronauts. Larger than other figures, so that the player can drag them easily.</summary>
    const float CrewSize = 1.42f;

    static readonly LightingPreset sunrise = LightingPresets.Dawn with
    {
        SkyTop = new(0x86B6F0), SkyMiddle = new(0xFFC9A8), SkyBottom = new(0xFFE7B0), FogColour = new(0xFFD3AE),
        SkyGlow = new(.6f, .4f, .12f), SkyGlowPosition = new(-.25f, .06f),
    };

    /// <summary>Position of the shuttle when it stands on the launch pad.</summary>
    static readonly Vector3 launchPosition = new(PadX, 2.98f, .2f);

    static readonly AnimatorState driverWaving =
        AnimatorState.While("isWaving", Clip.Loop("Waving from a seat", seconds: .8f, WaveFromSeat));

    static readonly AnimatorController driverController = AnimalControllers.Person
        .With(new AnimatorLayer("Near arm", driverWaving with { BlendSeconds = .2f }) { Joints = [.. ArmClips.Left, Joint.Head] });

    BO_SceneController game = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = sunrise;
        LookFrom(new(0, 1.7f, -17), new(0, 3.05f, 0));
        ViewSettings.overrideFOV = 26;
        SetSoundscape("countdown", ambience: "desert");
        Add(new LandBackdrop(Pattern.Sand(new(0xF7D09A)), Skyline.Mesas(new(0xE79A78), new(0xF3BE9C))) { FrontZ = -36, BackZ = 22 });

        game = AddController<BO_SceneController>();
        AddLaunchPad();
        AddShuttle();
        AddAstronauts();
        AddCart();
        AddPanel();
        AddSky();
    }

    /// <summary>
    /// Makes the driver, who is seen from the side, wave with the arm closest to the camera, and turn the head towards the player.
    /// </summary>
    static void WaveFromSeat(Pose pose, float t)
    {
        float wave = Curves.SineWave(t, 2.5f);
        pose.Rotate(Joint.Head, y: -48, z: 4 * wave);
        pose.Rotate(Joint.ArmLeft, x: -6 + 26 * wave, z: -104);
        pose.Rotate(Joint.ElbowLeft, x: 24 * wave, z: -12);
    }

    void AddLaunchPad()
    {
        Add(LaunchModels.Pad, new(PadX, 0, .2f));
        Add(LaunchModels.Tower, new(PadX + 3.1f, 0, 2.6f)).AddTapResponse(sound: "sfx_metal_knock");
        game.PlatformPegs = [AddWaitingSpot(-4.85f), AddWaitingSpot(-3.3f), AddWaitingSpot(-1.75f)];
        Scatter(Toy.BallCactus(), sound: "sfx_leaves_rustle", scale: .8f, (-6.3f, 3), (-.4f, 4.6f));
        Scatter(Toy.Cactus(), sound: "sfx_leaves_rustle", scale: .9f, (-1.2f, 5.5f));
    }

    BaseSnapPeg AddWaitingSpot(float x)
    {
        Add(LaunchModels.WaitingSpot, new(x, 0, -2.4f), scale: CrewSize);
        return AddSnapPeg<BaseSnapPeg>("Waiting spot", new(x, .07f, -2.4f), yaw: 170, isSeat: false);
    }

    void AddShuttle()
    {
        // The shuttle rolls in lying on its wheels, and is then rotated to stand on its fins.
        game.shuttleEntry = AddMarker("Entry", new(-15.2f, 2.02f, 1.4f), yaw: 0);
        game.shuttleStandupPosition = AddMarker("Stop", new(PadX - .2f, 2.3f, .2f), yaw: 0);
        game.plintPlacement = Add("Standing shuttle", launchPosition, new(0, 0, 90)).Transform;
        game.shuttleParent = Add("Shuttle carrier", game.shuttleEntry.LocalPosition).Transform;
        game.spaceShuttle = Add(SpaceToys.Shuttle, parent: game.shuttleParent).Require<SpaceShuttle>();
        SetUpCabin(game.spaceShuttle.Object.Require("Cabin"));
        game.shuttleWheels = game.spaceShuttle.Object.AddChild("Wheels").WithModel(ShuttleModels.Wheels);
        game.ShuttlePeg = AddMarker("Loading peg", launchPosition + new Vector3(0, -1.45f, -1), yaw: 180).Add<SpaceShuttleSnapPeg>();

        game.confettiParticle = SpaceToys.AddConfetti(this, launchPosition + new Vector3(0, -2, -1.8f));
        AddBlastOff();
    }

    static void SetUpCabin(SceneObject cabin)
    {
        cabin.Add<StaysUpright>();
        // The pilot is moved off centre, because the lower edge of the window would hide a pilot in the middle.
        cabin.Transform.LocalPosition += new Vector3(.35f, 0, 0);
        cabin.AddChild("Lamp", new(0, .3f, -1.5f)).Add<Glow>(static lamp =>
        {
            lamp.Colour = new(0xFFF0DC);
            lamp.Intensity = 1.4f;
            lamp.Radius = 0;
            lamp.Range = 2.4f;
        });
    }

    void AddBlastOff()
    {
        var blastOff = Add<BlastOff>(new(PadX, .3f, 0), name: "Engine dust");
        game.blastOff = blastOff;
        blastOff.game = game;
        blastOff.lightingZone = LightingZone;
        blastOff.day = sunrise;
        blastOff.aboveClouds = LightingPresets.Noon with
        {
            SkyTop = new(0x12309A), SkyMiddle = new(0x2B6CE0), SkyBottom = new(0x8CC8FF), FogColour = new(0x5C9CF0), Stars = .3f,
        };
        blastOff.night = LightingPresets.Space;
        blastOff.defaultDustParticles =
        [
            AddDust(new(-.9f, 0, -.6f), direction: new(-.5f, .4f, -.3f)),
            AddDust(new(.9f, 0, -.6f), direction: new(.5f, .4f, -.3f)),
        ];
        blastOff.sidewaysDustParticles =
        [
            AddDust(new(-1.4f, 0, -.3f), direction: new(-1, .06f, 0)),
            AddDust(new(1.4f, 0, -.3f), direction: new(1, .06f, 0)),
        ];
        blastOff.frontDustParticles = [AddDust(new(0, 0, -1), direction: new(0, .12f, -1))];
    }

    ParticleSystem AddDust(Vector3 position, Vector3 direction)
    {
        var dust = game.blastOff.Object.AddChild("Dust", position);
        dust.Transform.Forward = direction;
        return dust.Add<ParticleSystem>(static system =>
        {
            system.Model = ParticleArt.Puff;
            system.StartColourChoices = [new Colour(0xFFF4E6), new Colour(0xFFE2C8), new Colour(0xF6EAF4)];
            system.Rate = 0;
            system.Shape = EmissionShape.Cone(angle: 22, radius: .25f);
            system.Speed = (1.2f, 2.6f);
            system.Size = (.45f, 1.1f);
            system.Drag = .9f;
            system.Gravity = -.02f;
            system.Lifetime = (1.6f, 2.6f);
            system.SizeOverLife = KeyframeCurve.Linear((0, .25f), (.3f, 1), (.8f, .9f), (1, 0));
        });
    }

    void AddAstronauts() => game.astronautsPrefabs =
    [
        AddAstronaut<BO_Astronaut>(PilotType.Male),
        AddAstronaut<BO_Astronaut>(PilotType.Female),
        AddAstronaut<BO_PugAstronuat>(PilotType.Pug),
    ];

    T AddAstronaut<T>(PilotType type) where T : BO_Astronaut, new()
    {
        var astronaut = AddRoundPerson<T>(Crew.GetAppearance(type), scale: CrewSize);
        astronaut.game = game;
        astronaut.pilotType = type;
        // The default clip is a human voice, which does not suit the pug.
        if (type == PilotType.Pug) astronaut.buttDropClip = null;
        MakeTemplate(astronaut.Object);
        return astronaut;
    }

    void AddCart()
    {
        var cart = Add<BO_Cart>(new(-.7f, 0, -2.3f), name: "Cart");
        game.cart = cart;
        cart.Transform.Sizing = Sizing.Toy;
        cart.Object.AddRenderer(LaunchModels.Cart);
        cart.Object.AddTouchArea(new(8, 2, 2.4f), new(.2f, 1, 0));
        cart.game = game;
        cart.draggable = cart.Add<DraggableItem>();
        cart.draggable.draggingPlane = cart.Transform.LocalPosition;
        AddCartFlag(cart);
        AddCartDriver(cart);
        cart.cargoItems = [AddCargoSlot(0), AddCargoSlot(1), AddCargoSlot(2)];
    }

    void AddCartFlag(BO_Cart cart)
    {
        var flag = cart.Object.AddChild("Flag", new(4.3f, LaunchModels.BedHeight, .3f)).WithModel(LaunchModels.Flag);
        cart.flag = flag.Add<BO_CartFlag>();
        flag.AddTouchArea(new(2, 2.6f, .6f), new(.5f, 1.3f, 0));
        cart.flag.game = game;
    }

    void AddCartDriver(BO_Cart cart)
    {
        var driver =
            AddRoundPerson<BO_CartDriver>(Crew.Driver, new(-2.35f, 1.2f, 0), yaw: 235, parent: cart.Transform, moves: driverController);
        cart.cartDriver = driver;
        driver.game = game;
        driver.lookForwardSpot = cart.Object.AddChild("Road ahead", new(-12, 3, -2)).Transform;
    }

    /// <summary>
    /// Adds one third of the cargo types at the same slot of the cart, where one of them appears at a time. Returns the items.
    /// </summary>
    /// <param name="slot">Zero-based index of the slot.</param>
    BO_Cargo[] AddCargoSlot(int slot)
    {
        var types = Enum.GetValues<CargoType>().Where(type => (int)type % 3 == slot);
        return [.. types.Select(type => AddCargo(type, slot))];
    }

    BO_Cargo AddCargo(CargoType type, int slot)
    {
        Vector3 position = new(LaunchModels.GetSlotX(slot), LaunchModels.BedHeight + 1, -.2f);
        var sceneObject = CargoToys.AddCargo(this, type, position, game.cart.Transform);
        var cargo = sceneObject.Add<BO_Cargo>();
        cargo.game = game;
        cargo.cargoType = type;
        cargo.SnapHole = sceneObject.AddChild("Hole").Add<BaseSnapHole>();
        cargo.draggable = sceneObject.Add<DraggableItem>();
        cargo.draggable.snappableItem = cargo;
        cargo.draggable.snapHole = cargo.SnapHole;
        return cargo;
    }

    void AddPanel()
    {
        var canvas = AddCanvas("Panel canvas", new(2048, 1152));
        game.panelController = LaunchPanel.AddTo<BO_PanelController>(canvas, -330, ShuttleModels.Teal);
        game.panelController.blastOff = game.blastOff;
        game.panelController.countDownAudioSource = game.panelController.Add<SoundSource>();
    }

    /// <summary>Adds clouds, a planet and the moon, which the shuttle passes during its ascent.</summary>
    void AddSky()
    {
        AddCloud(new(-4, 9.5f, 7), scale: 1.6f);
        AddCloud(new(5.5f, 13, 8), scale: 1.3f);
        AddCloud(new(-6, 17, 6), scale: 1.2f);
        AddCloud(new(.5f, 21, 9), scale: 2);
        AddCloud(new(6, 25, 5), scale: 1.4f);
        AddCloud(new(-3.5f, 30, 8), scale: 1.5f);
        AddCloud(new(4.5f, 36, 8), scale: 1.1f);
        Add(Toy.Planet(hasRing: true), new(-4.4f, 74, 8), scale: 1.5f);
        Add(Toy.Moon(), new(-.6f, 60, 9), scale: 1.5f);
    }

    void AddCloud(Vector3 position, float scale) => Add(Toy.Cloud(), position, scale: scale).DisableColliders();
}
