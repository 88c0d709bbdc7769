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
        new CartPrefab(this, game).Build();
        AddPanel();
        AddSky();
    }

    void AddLaunchPad()
    {
        Add(LaunchPadModels.Pad, new(PadX, 0, .2f));
        Add(LaunchPadModels.Tower, new(PadX + 3.1f, 0, 2.6f)).AddTapResponse(sound: "sfx_metal_knock");
        game.PlatformPegs = [AddWaitingSpot(-4.85f), AddWaitingSpot(-3.3f), AddWaitingSpot(-1.75f)];
        Scatter(Toy.BallCactus(), sound: "sfx_leaves_rustle", scale: .8f, (-6.3f, 3), (-.4f, 4.6f));
        Scatter(Toy.Cactus(), sound: "sfx_leaves_rustle", scale: .9f, (-1.2f, 5.5f));
    }

    BaseSnapPeg AddWaitingSpot(float x)
    {
        Add(LaunchPadModels.WaitingSpot, new(x, 0, -2.4f), scale: CrewSize);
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
        game.blastOff = BlastOffPrefab.AddTo(this, game, PadX, sunrise);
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
