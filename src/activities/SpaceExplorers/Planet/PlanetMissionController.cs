namespace Mobbi.SpaceExplorers;

/// <summary>
/// Planet scene controller. The player takes a flag on the rover to the hole of the same colour. Each planted flag earns a star, and then a
/// new flag and landscape appear.
/// </summary>
public sealed class PlanetMissionController : AbstractSceneController<PlanetMissionController>
{
    /// <summary>Whether the crew has landed on a planet since the app started. The first landing is always on the moon.</summary>
    static bool hasPlayed;

    /// <summary>Spawn points around the planet for surface sections with a flag hole.</summary>
    public PlanetSurfacePoint[] planetSurfaceScenesPoints = [];

    /// <summary>Spawn points around the planet for surface sections with hills or geysers, between those with a flag hole.</summary>
    public PlanetSurfacePoint[] planetSurfaceHillsPoints = [];

    /// <summary>Prefabs of surface sections with a flag hole.</summary>
    public PlanetSurface[] surfaceScenesTemplates = [];

    /// <summary>Prefabs of surface sections with hills, craters or crystals.</summary>
    public PlanetSurface[] surfaceHillsTemplates = [];

    /// <summary>Prefabs of surface sections with geysers. Each is instantiated at most once per landscape.</summary>
    public PlanetSurface[] surfaceGeyserTemplates = [];

    public PlanetRover rover = null!;
    public WalkingAstronaut maleAstronaut = null!;
    public WalkingAstronaut femaleAstronaut = null!;
    public WalkingAstronaut pugAstronaut = null!;
    public BackgroundSufaceSetup backgroundSufaceSetup = null!;
    public CameraFollow cameraFollow = null!;
    public SpaceShuttle shuttle = null!;
    public PlanetMissionShuttle planetMissionShuttle = null!;
    public CollectableObject collectableObject = null!;
    public PlanetFlag planetFlagTemplate = null!;
    public SceneObject pSystemConfettiCelebration = null!;
    public ParticleSystem dust = null!;

    /// <summary>World-space x coordinate of the astronaut's landing spot.</summary>
    public float astronautPoint;

    /// <summary>World-space x coordinate of the rover's landing spot.</summary>
    public float roverPoint;

    readonly PlanetLandscape landscape;

    /// <summary>Whether the astronaut gives the next idle prompt, rather than the rover.</summary>
    bool isAstronautNext = true;

    bool isRewardOver;

    public PlanetMissionController() => landscape = new(this);

    static PlanetMissionController() => World.Ended += static () => hasPlayed = false;

    /// <summary>Explorer controlled by the player and followed by the camera. Can be null while the rover is fetching a new flag.</summary>
    public PlanetExplorer? ActiveExplorer { get; private set; }

    public WalkingAstronaut Astronaut { get; private set; } = null!;

    public PlanetFlag ActiveFlag { get; private set; } = null!;

    public FlagColors ActiveFlagColor { get; private set; }

    public bool IsAstronautInsideShuttle { get; private set; } = true;

    /// <summary>Whether the rover is fetching a new flag.</summary>
    public bool IsCollectingNewFlag { get; private set; }

    /// <summary>Whether the astronaut and the rover have landed on the planet.</summary>
    public bool ExplorersReady => Astronaut.HasLanded && rover.HasLanded;

    /// <summary>Flag holes around the planet without a planted flag.</summary>
    public IEnumerable<FlagHoleSnapPeg> FlagHoles => planetSurfaceScenesPoints
        .Select(static point => point.ActiveSurface?.ActiveHole).OfType<FlagHoleSnapPeg>()
        .Where(static hole => hole.AttachedItem is not PlanetFlag { IsPlanted: true });

    /// <summary>Pegs (<see cref="BaseSnapPeg"/>) on geysers, where the player can put explorers.</summary>
    public IEnumerable<BaseSnapPeg> GeyserPegs =>
        planetSurfaceHillsPoints.SelectMany(static point => point.ActiveSurface?.snapPegPositions ?? []);

    protected override void OnCreated()
    {
        timeOutPeriod = 6;
        base.OnCreated();
        collectableObject.OnObjectAppear += () => RaiseSound("StarAppear");
        collectableObject.OnObjectTapped += () => RaiseSound("StarTapped");
        collectableObject.OnCelebrationEvent += () => RaiseSound("StarCelebration");
        collectableObject.OnObjectDisappear += () => RaiseSound("StarDisappear");
        collectableObject.OnObjectToTopRow += () => Astronaut.CallCelebration();
        collectableObject.OnRewardEnded += () => isRewardOver = true;
        Astronaut = femaleAstronaut;

        void RaiseSound(string sound) => Sound.RaiseEvent(sound, Transform);
    }

    protected override void OnStarted()
    {
        backgroundSufaceSetup.SetSurfaceColors(hasPlayed ? GameRandom.Range(0, 3) : 0);
        GenerateNewLevel();
        planetMissionShuttle.WaitAtEdge();
        base.OnStarted();
    }

    /// <summary>Starts a new level with a flag in a new colour and a new landscape.</summary>
    void GenerateNewLevel()
    {
        ActiveFlagColor = GameRandom.Pick(GetOtherColours());
        ActiveFlag = planetFlagTemplate.Object.Copy(isActive: true).Require<PlanetFlag>();
        ActiveFlag.Initialize(ActiveFlagColor);
        landscape.CreateNewSurfaces(ActiveFlagColor, GetOtherColours());
    }

    /// <summary>Returns all flag colours except the current one.</summary>
    FlagColors[] GetOtherColours() => [.. Enum.GetValues<FlagColors>().Where(colour => colour != ActiveFlagColor)];

    protected override void Prepare()
    {
        if (IsAstronautInsideShuttle) SpawnCrew();
    }

    void SpawnCrew()
    {
        planetMissionShuttle.WaitAtEdge();
        var pilots = SharedShuttleCargo.Instance.GetPilots();
        shuttle.ShowPilot(pilots[0]);
        SelectAstronaut(pilots[1]);
        Astronaut.BoardShuttle(planetMissionShuttle.Exit);
        rover.BoardShuttle(planetMissionShuttle.Exit);
        SetActiveExplorer(Astronaut);
        cameraFollow.LookAtShuttle();
    }

    void SelectAstronaut(PilotType type)
    {
        WalkingAstronaut[] astronauts = [maleAstronaut, femaleAstronaut, pugAstronaut];
        foreach (var astronaut in astronauts) astronaut.Object.IsActive = false;
        Astronaut = type switch { PilotType.Male => maleAstronaut, PilotType.Female => femaleAstronaut, _ => pugAstronaut };
        Astronaut.Object.IsActive = true;
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        collectableObject.HandleTransitionIn();
        if (IsAstronautInsideShuttle) SpawnCrew();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (IsAstronautInsideShuttle) planetMissionShuttle.EnterScene();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        collectableObject.HandleTransitionAway();
        rover.ResetFuel();
        Sound.RaiseEvent("Rover_Engine_Stop", rover.Transform);
    }

    public void SetActiveExplorer(PlanetExplorer? explorer)
    {
        // The camera must not follow a rover that is driving off the screen to fetch a flag.
        if (explorer == rover && IsCollectingNewFlag) return;
        ActiveExplorer = explorer;
        if (explorer != rover) rover.fuelGauge.CallHideFuelGauge();
    }

    /// <summary>Emits a puff of dust in the planet's colour.</summary>
    public void StirUpDust(Vector3 position)
    {
        dust.Transform.Position = position;
        dust.StartColourChoices = [backgroundSufaceSetup.Stone, backgroundSufaceSetup.Stone.Mix(Palette.Milk, .4f)];
        dust.Play();
    }

    public override void HandleTimeOut()
    {
        if (!ExplorersReady)
        {
            planetMissionShuttle.DoorsTimeout();
            return;
        }
        if (IsCollectingNewFlag) return;
        ActiveFlag.Timeout();
        if (isAstronautNext) Astronaut.PromptPlayer();
        else rover.PromptPlayer();
        isAstronautNext = !isAstronautNext;
    }

    /// <summary>Makes the astronaut and the rover float down from the shuttle to the planet, and pans the camera with them.</summary>
    public void TransendToPlanet()
    {
        const float RoverDelay = 1;
        IsAstronautInsideShuttle = false;
        hasPlayed = true;
        LetOut(Astronaut, astronautPoint);
        After(RoverDelay, () => LetOut(rover, roverPoint));
        cameraFollow.CallPanToPlanet((astronautPoint + roverPoint) / 2);

        void LetOut(PlanetExplorer explorer, float landingX)
        {
            StirUpDust(planetMissionShuttle.Exit);
            explorer.CallFloatToPlanet(planetMissionShuttle.Exit, landingX);
        }
    }

    /// <summary>Celebrates a planted flag, and sends the rover to fetch a new one.</summary>
    public void CallCelebration() => RunCoroutine(CelebrateAndFetchFlag());

    // Celebrates a planted flag, and makes the rover fetch a new one. The coroutine also continues while the player is in another
    // sub-scene.
    IEnumerator<Wait> CelebrateAndFetchFlag()
    {
        const float RoverReturnDelay = 1.5f;
        // The player may plant the flag while the rover is still bringing it.
        while (IsCollectingNewFlag) yield return Wait.NextFrame;
        SendRoverForFlag();
        StartReward();
        while (!rover.HasLeftScreen) yield return Wait.NextFrame;
        GenerateNewLevel();
        while (!isRewardOver) yield return Wait.NextFrame;
        pSystemConfettiCelebration.IsActive = false;
        yield return Wait.Seconds(RoverReturnDelay);
        yield return Wait.For(rover.DriveOn());
        IsCollectingNewFlag = false;
        SetActiveExplorer(Astronaut);
        ResetTimeout();
    }

    void SendRoverForFlag()
    {
        IsCollectingNewFlag = true;
        SetActiveExplorer(null);
        rover.DriveOff();
    }

    /// <summary>Reveals the reward star for a planted flag, with confetti around the flag.</summary>
    void StartReward()
    {
        isRewardOver = false;
        collectableObject.RevealCollectableObject();
        pSystemConfettiCelebration.Transform.Position = ActiveFlag.Transform.Position + new Vector3(0, -.5f, -.8f);
        pSystemConfettiCelebration.IsActive = true;
    }
}
