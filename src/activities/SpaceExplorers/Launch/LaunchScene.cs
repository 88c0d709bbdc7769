namespace Mobbi.SpaceExplorers;

/// <summary>Launch pad sub-scene, in the desert at sunrise.</summary>
sealed class LaunchScene : SubScene
{
    /// <summary>Scale of the astronauts. Larger than other characters, so that they are easy to drag.</summary>
    const float CrewSize = 1.42f;

    static readonly LightingPreset sunrise = LightingPresets.Dawn with
    {
        SkyTop = new(0x86B6F0), SkyMiddle = new(0xFFC9A8), SkyBottom = new(0xFFE7B0), FogColour = new(0xFFD3AE),
        SkyGlow = new(.6f, .4f, .12f), SkyGlowPosition = new(-.25f, .06f),
    };

    /// <summary>Centre of the launch pad on the ground.</summary>
    static readonly Vector3 padPosition = new(2.9f, 0, .2f);

    /// <summary>Positions and scales of the clouds that the shuttle passes on its ascent, from bottom to top.</summary>
    static readonly (Vector3 Position, float Scale)[] clouds =
    [
        (new(-4, 9.5f, 7), 1.6f),
        (new(5.5f, 13, 8), 1.3f),
        (new(-6, 17, 6), 1.2f),
        (new(.5f, 21, 9), 2),
        (new(6, 25, 5), 1.4f),
        (new(-3.5f, 30, 8), 1.5f),
        (new(4.5f, 36, 8), 1.1f),
    ];

    BO_SceneController game = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        AddDesert();
        game = AddController<BO_SceneController>();
        AddLaunchPad();
        new ShuttlePrefab(this, game, padPosition).Build();
        game.blastOff = BlastOffPrefab.AddTo(this, game, padPosition.X, sunrise);
        AddAstronauts();
        new CartPrefab(this, game).Build();
        AddPanel();
        AddSky();
    }

    void AddDesert()
    {
        LightingZone.Lighting = sunrise;
        LookFrom(new(0, 1.7f, -17), new(0, 3.05f, 0));
        ViewSettings.overrideFOV = 26;
        SetSoundscape("countdown", ambience: "desert");
        Add(new LandBackdrop(Pattern.Sand(new(0xF7D09A)), Skyline.Mesas(new(0xE79A78), new(0xF3BE9C))) { FrontZ = -36, BackZ = 22 });
    }

    void AddLaunchPad()
    {
        Add(LaunchPadModels.Pad, padPosition);
        Add(LaunchPadModels.Tower, new(padPosition.X + 3.1f, 0, 2.6f)).AddTapResponse(sound: "sfx_metal_knock");
        game.PlatformPegs = [AddWaitingSpot(-1), AddWaitingSpot(0), AddWaitingSpot(1)];
        Scatter(Toy.BallCactus(), sound: "sfx_leaves_rustle", scale: .8f, (-6.3f, 3), (-.4f, 4.6f));
        Scatter(Toy.Cactus(), sound: "sfx_leaves_rustle", scale: .9f, (-1.2f, 5.5f));
    }

    /// <summary>Adds a marked waiting spot for an astronaut.</summary>
    /// <param name="column">Column of the spot: -1 for left, 0 for middle, 1 for right.</param>
    BaseSnapPeg AddWaitingSpot(int column)
    {
        const float MiddleX = -3.3f;
        const float Spacing = 1.55f;
        const float Thickness = .07f;
        Vector3 position = new(MiddleX + column * Spacing, 0, -1);
        Add(LaunchPadModels.WaitingSpot, position, scale: CrewSize);
        return AddSnapPeg<BaseSnapPeg>("Waiting spot", position with { Y = Thickness }, yaw: 170, isSeat: false);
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

    /// <summary>Adds the clouds, the planet and the moon that the shuttle passes on its ascent.</summary>
    void AddSky()
    {
        foreach (var (position, scale) in clouds) Add(Toy.Cloud(), position, scale: scale).DisableColliders();
        Add(Toy.Planet(hasRing: true), new(-4.4f, 74, 8), scale: 1.5f);
        Add(Toy.Moon(), new(-.6f, 60, 9), scale: 1.5f);
    }
}
