namespace Mobbi.SpaceExplorers;

/// <summary>
/// The crew comes down to a planet. A flag rides on the rover, and somewhere around the planet is a hole of its colour; for each flag that
/// is planted there are a star, a new flag and new ground.
/// </summary>
public sealed class PlanetMissionController : AbstractSceneController<PlanetMissionController>
{
    /// <summary>The first mission goes to the moon, later ones anywhere.</summary>
    static bool hasPlayed;

    public PlanetSurfacePoint[] planetSurfaceScenesPoints = [];
    public PlanetSurfacePoint[] planetSurfaceHillsPoints = [];

    /// <summary>Stretches of ground with holes, with hills, and with geysers.⧉3</summary>
    public PlanetSurface[] surfaceScenesTemplates = [];
    public PlanetSurface[] surfaceHillsTemplates = [];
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

    /// <summary>Where the crew comes down.⧉2</summary>
    public float astronautPoint;
    public float roverPoint;

    bool isFirstPlay = true;
    bool astronautIsNext = true;
    bool isRewardOver;

    static PlanetMissionController() => World.Ended += static () => hasPlayed = false;

    /// <summary>The one whom the child plays with, and the camera follows.</summary>
    public PlanetExplorer? ActiveExplorer { get; private set; }

    public WalkingAstronaut Astronaut { get; private set; } = null!;

    public PlanetFlag ActiveFlag { get; private set; } = null!;

    public FlagColors ActiveFlagColor { get; private set; }

    public bool IsAstronautInsideShuttle { get; private set; } = true;

    /// <summary>The rover is on its way to a new flag and back.</summary>
    public bool IsCollectingNewFlag { get; private set; }

    /// <summary>Both stand on the planet.</summary>
    public bool ExplorersReady => Astronaut.HasLanded && rover.HasLanded;

    /// <summary>Those that wait for a flag, all around the planet.</summary>
    public IEnumerable<FlagHoleSnapPeg> FlagHoles => planetSurfaceScenesPoints
        .Select(static point => point.ActiveSurface?.ActiveHole).OfType<FlagHoleSnapPeg>()
        .Where(static hole => hole.AttachedItem is not PlanetFlag { IsPlanted: true });

    /// <summary>What explorers can be put on.</summary>
    public IEnumerable<BaseSnapPeg> SeatPegs =>
        planetSurfaceHillsPoints.SelectMany(static point => point.ActiveSurface?.snapPegPositions ?? []);

    public void SetActiveExplorer(PlanetExplorer? explorer)
    {
        // Followed, it would never get out of the picture.
        if (explorer == rover && IsCollectingNewFlag) return;
        ActiveExplorer = explorer;
        if (explorer != rover) rover.fuelGauge.CallHideFuelGauge();
    }

    /// <summary>A puff where somebody jumps or lands.</summary>
    public void Dust(Vector3 position)
    {
        dust.Transform.Position = position;
        dust.StartColours = [backgroundSufaceSetup.Stone, backgroundSufaceSetup.Stone.Mix(Palette.Milk, .4f)];
        dust.Play();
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
        rover.FillUp();
        Sound.Fire("Rover_Engine_Stop", rover.Transform);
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
        if (astronautIsNext) Astronaut.Timeout();
        else rover.Timeout();
        astronautIsNext = !astronautIsNext;
    }

    /// <summary>The doors are open: everybody out.</summary>
    public void TransendToPlanet()
    {
        IsAstronautInsideShuttle = false;
        hasPlayed = true;
        LetOut(Astronaut, astronautPoint);
        After(1, () => LetOut(rover, roverPoint));
        cameraFollow.CallPanToPlanet((astronautPoint + roverPoint) / 2);

        void LetOut(PlanetExplorer explorer, float place)
        {
            Dust(planetMissionShuttle.Exit);
            explorer.CallFloatToPlanet(planetMissionShuttle.Exit, place);
        }
    }

    /// <summary>The flag is where it belongs.</summary>
    public void CallCelebration() => Run(Deliver());

    protected override void Prepare()
    {
        if (IsAstronautInsideShuttle) SpawnCrew();
    }

    protected override void OnCreated()
    {
        timeOutPeriod = 6;
        base.OnCreated();
        collectableObject.OnObjectAppear += () => Fire("StarAppear");
        collectableObject.OnObjectTapped += () => Fire("StarTapped");
        collectableObject.OnCelebrationEvent += () => Fire("StarCelebration");
        collectableObject.OnObjectDisappear += () => Fire("StarDisappear");
        collectableObject.OnObjectToTopRow += () => Astronaut.CallCelebration();
        collectableObject.OnRewardOver += () => isRewardOver = true;
        Astronaut = femaleAstronaut;

        void Fire(string sound) => Sound.Fire(sound, Transform);
    }

    protected override void OnStarted()
    {
        backgroundSufaceSetup.SetSurfaceColors(hasPlayed ? Chance.Range(0, 3) : 0);
        GenerateNewLevel();
        planetMissionShuttle.WaitAtEdge();
        base.OnStarted();
    }

    void SpawnCrew()
    {
        planetMissionShuttle.WaitAtEdge();
        var pilots = SharedShuttleCargo.Instance.GetPilots();
        shuttle.ShowPilot(pilots[0]);
        foreach (var astronaut in (ReadOnlySpan<WalkingAstronaut>)[maleAstronaut, femaleAstronaut,
            pugAstronaut]) astronaut.Object.IsActive = false;
        Astronaut = pilots[1] switch { PilotType.Male => maleAstronaut, PilotType.Female => femaleAstronaut, _ => pugAstronaut };
        Astronaut.Object.IsActive = true;
        Astronaut.Board(planetMissionShuttle.Exit);
        rover.Board(planetMissionShuttle.Exit);
        SetActiveExplorer(Astronaut);
        cameraFollow.LookAtShuttle();
    }

    /// <summary>A new flag, and new ground wherever nobody looks.</summary>
    void GenerateNewLevel()
    {
        var others = Enum.GetValues<FlagColors>().Where(colour => colour != ActiveFlagColor).ToArray();
        ActiveFlagColor = Chance.Pick(others);
        ActiveFlag = planetFlagTemplate.Object.Copy(isActive: true).Require<PlanetFlag>();
        ActiveFlag.Initialize(ActiveFlagColor);
        CreateNewSurfaces();
    }

    void CreateNewSurfaces()
    {
        int correct = isFirstPlay ? 1 : Chance.Range(0, planetSurfaceScenesPoints.Length);
        isFirstPlay = false;
        var wrong = Enum.GetValues<FlagColors>().Where(colour => colour != ActiveFlagColor).ToArray();
        Chance.Shuffle(wrong);
        PlanetSurface[] scenes = [.. surfaceScenesTemplates];
        PlanetSurface[] geysers = [.. surfaceGeyserTemplates];
        Chance.Shuffle(scenes);
        Chance.Shuffle(geysers);
        for (int i = 0; i < planetSurfaceScenesPoints.Length; i++)
        {
            var colour = i == correct ? ActiveFlagColor : wrong[i];
            planetSurfaceScenesPoints[i].SetNewSurface(scenes[i], surface =>
            {
                Tint(surface);
                surface.SetActiveSnapPeg(colour);
            });
        }
        int geyser = 0;
        foreach (var point in planetSurfaceHillsPoints)
        {
            bool isGeyser = geyser < geysers.Length && Chance.Value <= .5f;
            point.SetNewSurface(isGeyser ? geysers[geyser++] : Chance.Pick(surfaceHillsTemplates), Tint);
        }
    }

    void Tint(PlanetSurface surface)
    {
        foreach (var part in surface.stone) part.Colour = backgroundSufaceSetup.Stone;
    }

    // It goes on while the child is next door.
    IEnumerator<Wait> Deliver()
    {
        // It may have been planted while the rover was still on its way back with it.
        while (IsCollectingNewFlag) yield return Wait.Frame;
        IsCollectingNewFlag = true;
        isRewardOver = false;
        SetActiveExplorer(null);
        rover.DriveOff();
        collectableObject.RevealCollectableObject();
        pSystemConfettiCelebration.Transform.Position = ActiveFlag.Transform.Position + new Vector3(0, -.5f, -.8f);
        pSystemConfettiCelebration.IsActive = true;
        while (!rover.IsGone) yield return Wait.Frame;
        GenerateNewLevel();
        while (!isRewardOver) yield return Wait.Frame;
        pSystemConfettiCelebration.IsActive = false;
        yield return Wait.Seconds(1.5f);
        yield return Wait.For(rover.DriveOn());
        IsCollectingNewFlag = false;
        SetActiveExplorer(Astronaut);
        ResetTimeout();
    }
}
