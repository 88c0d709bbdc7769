namespace Mobbi.SpaceExplorers;

/// <summary>
/// Launch pad scene controller. The shuttle rolls in and stands up when tapped. The player loads two of the three astronauts and three
/// cargo items. Then the control panel opens for the launch (<see cref="BlastOff"/>).
/// </summary>
public sealed class BO_SceneController : AbstractSceneController<BO_SceneController>
{
    public int maxAstronauts = 2;
    public int maxProps = 3;

    /// <summary>Pegs (<see cref="BaseSnapPeg"/>) where the astronauts wait on the launch pad.</summary>
    public BaseSnapPeg[] PlatformPegs = [];

    /// <summary>Peg (<see cref="BaseSnapPeg"/>) at the doors of the upright shuttle, where astronauts and cargo items are loaded.</summary>
    public SpaceShuttleSnapPeg ShuttlePeg = null!;

    /// <summary>Prefabs of the astronauts. Each is instantiated once per visit to the sub-scene.</summary>
    public BO_Astronaut[] astronautsPrefabs = [];

    public SpaceShuttle spaceShuttle = null!;

    /// <summary>Parent transform of the shuttle, animated when the shuttle rolls, stands up, hops or shakes.</summary>
    public Transform shuttleParent = null!;

    /// <summary>Off-screen start position of the shuttle.</summary>
    public Transform shuttleEntry = null!;

    /// <summary>Position where the shuttle, still lying on its side, waits for a tap to stand up.</summary>
    public Transform shuttleStandupPosition = null!;

    /// <summary>Position and rotation of the upright shuttle on the launch pad.</summary>
    public Transform plintPlacement = null!;

    public SceneObject shuttleWheels = null!;
    public SceneObject confettiParticle = null!;
    public BO_Cart cart = null!;
    public BO_PanelController panelController = null!;
    public BlastOff blastOff = null!;

    readonly List<BO_Astronaut> astronautsInScene = [];
    readonly LaunchCrew crew;
    readonly ShuttleArrival arrival;
    BO_Astronaut? pilot;
    int loadedProps;
    bool isAnimatingDoors;

    public BO_SceneController()
    {
        crew = new(this, astronautsInScene);
        arrival = new(this);
    }

    public int LoadedAstronauts { get; private set; }

    /// <summary>Whether the shuttle has rolled in and is waiting for a tap to stand up.</summary>
    public bool CanStandUp => arrival.CanStandUp;

    /// <summary>Whether the shuttle is upright or already standing up, so that astronauts can board.</summary>
    public bool IsShuttleStanding => arrival.IsStanding;

    public bool IsAstronautsLoaded => LoadedAstronauts >= maxAstronauts;

    public bool IsPropsLoaded => loadedProps >= maxProps;

    protected override void OnCreated()
    {
        base.OnCreated();
        spaceShuttle.OnTap += OnShuttleTap;
    }

    // Replaces the astronauts and the cart while they are off the screen. They stay visible while the view moves away.
    protected override void Prepare()
    {
        StopCoroutines();
        crew.Clear();
        panelController.ClosePanelImmediately();
        confettiParticle.IsActive = false;
        blastOff.SetUp();
        arrival.ReturnToEntry();
        spaceShuttle.CloseDoors();
        spaceShuttle.HidePilot();
        ShuttlePeg.SetAvailable(false);
        cart.SetUp();
        crew.Spawn();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        UnloadShuttle();
        ResetShuttle();
        panelController.SetupPanel();
        confettiParticle.IsActive = false;
        RunCoroutine(PlayEntering());
    }

    void UnloadShuttle()
    {
        SharedShuttleCargo.Instance.ClearAll();
        loadedProps = 0;
        LoadedAstronauts = 0;
    }

    void ResetShuttle()
    {
        isAnimatingDoors = false;
        arrival.LieDown();
        spaceShuttle.Init();
        spaceShuttle.IsInteractive = true;
    }

    IEnumerator<Wait> PlayEntering()
    {
        const float SurpriseDelay = 1;
        const float WaveDelay = 1;
        const float WaveSeconds = 1.2f;
        const float RollSeconds = 3;
        const float PromptDelay = 2;
        yield return Wait.Seconds(WaveDelay);
        foreach (var astronaut in astronautsInScene) astronaut.Wave();
        yield return Wait.Seconds(WaveSeconds);
        Sound.RaiseEvent("Shuttle_Enter", spaceShuttle.Transform);
        foreach (var astronaut in astronautsInScene) astronaut.LookAtShuttle(RollSeconds);
        After(SurpriseDelay, MarvelAtShuttle);
        yield return arrival.RollIn(RollSeconds);
        arrival.AllowStandingUp();
        yield return Wait.Seconds(PromptDelay);
        ShuttleTapSignal();
    }

    void MarvelAtShuttle() => RunCoroutine(crew.ForEachInTurn(.3f, static astronaut => astronaut.OhReaction()));

    /// <summary>Prompts the player to tap the shuttle to make it stand up.</summary>
    void ShuttleTapSignal() => arrival.PromptPlayer();

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        StopCoroutines();
        Tweening.Kill(shuttleParent);
        spaceShuttle.StopSwingingDoors();
        panelController.ClosePanel();
        blastOff.ResetLaunch();
    }

    /// <summary>
    /// Returns whether an object was dropped on the shuttle or its standing place on the launch pad, whether or not the doors are open.
    /// </summary>
    public bool IsOverShuttle(SceneObject sceneObject, PointerEvent pointer) =>
        new DropArea(sceneObject, Camera.GetCameraOf(this), pointer).FindDropTarget<Component>([ShuttlePeg, spaceShuttle]) is not null;

    /// <summary>
    /// Registers an astronaut who is about to board. If the shuttle is still lying on its side, prompts the player to tap it.
    /// </summary>
    public void AddAstronautToShuttle(BO_Astronaut astronaut)
    {
        if (CanStandUp) ShuttleTapSignal();
        if (LoadedAstronauts == 0) SetPilot(astronaut);
        LoadedAstronauts++;
        SharedShuttleCargo.Instance.AddPilotType(astronaut.pilotType);
        if (!IsAstronautsLoaded) return;
        foreach (var waitingAstronaut in astronautsInScene) waitingAstronaut.RemoveSnapPeg(ShuttlePeg);
        RunCoroutine(CelebrateAndCallCart());
    }

    void SetPilot(BO_Astronaut astronaut)
    {
        pilot = astronaut;
        // Clears random pilots that a neighbouring sub-scene may already have requested.
        SharedShuttleCargo.Instance.ClearPilots();
    }

    IEnumerator<Wait> CelebrateAndCallCart()
    {
        const float CheerDelay = .2f;
        const float ConfettiDelay = .6f;
        const float CartDelay = 1;
        while (!spaceShuttle.IsOpen) yield return Wait.NextFrame;
        yield return Wait.Seconds(CheerDelay);
        yield return Wait.For(CelebrateInTurn());
        yield return Wait.Seconds(ConfettiDelay);
        ShowConfetti();
        foreach (var astronaut in astronautsInScene) astronaut.Disable();
        yield return Wait.Seconds(CartDelay);
        cart.DriveIn();
    }

    IEnumerator<Wait> CelebrateInTurn() => crew.ForEachInTurn(.1f, static astronaut => astronaut.JumpCelebration());

    void ShowConfetti()
    {
        const float ConfettiSeconds = 4;
        confettiParticle.IsActive = true;
        After(ConfettiSeconds, () => confettiParticle.IsActive = false);
    }

    /// <summary>
    /// Shows the pilot at the shuttle's window. Called for each astronaut who has boarded. The first to board is the pilot.
    /// </summary>
    public void HandleBoarded(BO_Astronaut astronaut)
    {
        if (astronaut == pilot) spaceShuttle.ShowPilot(astronaut.pilotType);
    }

    /// <summary>Counts a cargo item as loaded, and prepares the launch after the last one.</summary>
    public void AddCargoToShuttle(BO_Cargo cargo)
    {
        SharedShuttleCargo.Instance.AddCargoType(cargo.cargoType);
        loadedProps++;
        if (!IsPropsLoaded) return;
        cart.ClearItemSnapPegs();
        RunCoroutine(EnableBlastOff());
    }

    IEnumerator<Wait> EnableBlastOff()
    {
        const float LoadingSeconds = .8f;
        const float CelebrationSeconds = 1.5f;
        const float DepartureSeconds = 3;
        yield return Wait.Seconds(LoadingSeconds);
        ShowConfetti();
        spaceShuttle.StopSwingingDoors();
        spaceShuttle.CloseDoors();
        cart.cartDriver.Celebrate();
        foreach (var astronaut in astronautsInScene)
            if (astronaut.Object.IsActive) astronaut.JumpCelebration();
        yield return Wait.Seconds(CelebrationSeconds);
        cart.DriveOut();
        yield return Wait.Seconds(DepartureSeconds);
        panelController.OpenPanel();
    }

    public void StandUp() => arrival.StandUp();

    /// <summary>Opens the shuttle's doors for boarding once it is upright.</summary>
    public void HandleShuttleStanding()
    {
        const float CelebrationDelay = .2f;
        OpenForBoarding();
        After(CelebrationDelay, () => RunCoroutine(CelebrateInTurn()));
        blastOff.StartSteam();
    }

    void OpenForBoarding()
    {
        const float OpeningSeconds = 1.2f;
        isAnimatingDoors = true;
        spaceShuttle.OpenDoors();
        ShuttlePeg.SetAvailable(true);
        After(OpeningSeconds, () => isAnimatingDoors = false);
    }

    public override void HandleTimeOut()
    {
        if (cart.Object.IsActive && !IsPropsLoaded) cart.HandleTimeOut();
        else if (!IsShuttleStanding) ShuttleTapSignal();
        else if (!IsAstronautsLoaded) crew.PromptPlayer();
    }

    void OnShuttleTap()
    {
        ResetTimeout();
        if (CanStandUp) StandUp();
        else if (IsShuttleStanding) HandleTapWhileStanding();
    }

    void HandleTapWhileStanding()
    {
        if (blastOff.AreEnginesRunning) blastOff.PlayRandomShuttleReaction();
        else OnShuttleTapDoors();
    }

    /// <summary>Swings the shuttle's doors when the player taps the upright shuttle.</summary>
    void OnShuttleTapDoors()
    {
        if (isAnimatingDoors || IsPropsLoaded) return;
        isAnimatingDoors = true;
        Sound.RaiseEvent("Shuttle_Door_Open", spaceShuttle.Transform);
        spaceShuttle.SwingDoors(degrees: -60, seconds: 3, vibrato: 4).WhenDone(() => isAnimatingDoors = false);
    }
}
