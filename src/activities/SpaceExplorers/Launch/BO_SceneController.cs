namespace Mobbi.SpaceExplorers;

/// <summary>
/// Controller of the launch pad sub-scene. The shuttle rolls in, and a tap makes it stand up. The player loads two of three astronauts and
/// three items from the cart. Then the doors close, and the control panel for the <see cref="BlastOff"/> opens.
/// </summary>
public sealed class BO_SceneController : AbstractSceneController<BO_SceneController>
{
    public int maxAstronauts = 2;
    public int maxProps = 3;

    /// <summary>Pegs (<see cref="BaseSnapPeg"/>) on the launch pad on which the astronauts wait.</summary>
    public BaseSnapPeg[] PlatformPegs = [];

    /// <summary>
    /// Peg (<see cref="BaseSnapPeg"/>) at the open doors of the standing shuttle, where astronauts and cargo items board.
    /// </summary>
    public SpaceShuttleSnapPeg ShuttlePeg = null!;

    /// <summary>Prefabs of the astronauts. One copy of each is created each time the player enters the sub-scene.</summary>
    public BO_Astronaut[] astronautsPrefabs = [];

    public SpaceShuttle spaceShuttle = null!;

    /// <summary>Parent of the shuttle, which is animated when the shuttle rolls, stands up, hops or shakes.</summary>
    public Transform shuttleParent = null!;

    /// <summary>Off-screen position from which the shuttle rolls in.</summary>
    public Transform shuttleEntry = null!;

    /// <summary>Position where the shuttle, lying on its side, stops and waits for a tap.</summary>
    public Transform shuttleStandupPosition = null!;

    /// <summary>Position and rotation of the shuttle when it stands on the launch pad.</summary>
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

    /// <summary>Whether the shuttle has rolled in and will stand up when tapped.</summary>
    public bool CanStandUp => arrival.CanStandUp;

    /// <summary>Whether the shuttle stands upright or is standing up, so that astronauts can board.</summary>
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

    /// <summary>Prompts the player to tap the lying shuttle.</summary>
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
    /// Whether an object was dropped on the shuttle, or on the place where the shuttle will stand. The position of the doors does not
    /// matter.
    /// </summary>
    public bool IsOverShuttle(SceneObject sceneObject, PointerEvent pointer) =>
        new DropArea(sceneObject, Camera.GetCameraOf(this), pointer).FindDropTarget<Component>([ShuttlePeg, spaceShuttle]) is not null;

    /// <summary>
    /// Registers an astronaut who is about to board. If the shuttle is still lying on its side, prompts the player to tap it, and makes the
    /// astronaut wait.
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
    /// Called when an astronaut has boarded the shuttle. The first one becomes the pilot and appears at the shuttle's window.
    /// </summary>
    public void HandleBoarded(BO_Astronaut astronaut)
    {
        if (astronaut == pilot) spaceShuttle.ShowPilot(astronaut.pilotType);
    }

    /// <summary>Counts a cargo item that is about to be loaded. After the last one, the launch is prepared.</summary>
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

    /// <summary>Called when the shuttle has reached its upright position: opens the doors so that the astronauts can board.</summary>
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

    /// <summary>Makes the doors of the shuttle swing. Called when the player taps them.</summary>
    void OnShuttleTapDoors()
    {
        if (isAnimatingDoors || IsPropsLoaded) return;
        isAnimatingDoors = true;
        Sound.RaiseEvent("Shuttle_Door_Open", spaceShuttle.Transform);
        spaceShuttle.SwingDoors(degrees: -60, seconds: 3, vibrato: 4).WhenDone(() => isAnimatingDoors = false);
    }
}
