using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// Controls the rocket's cycle of landing, building and launching. The rocket lands, the astronauts jump off, and the rocket explodes into
/// bricks. Then the player builds a new rocket, which flies to the next planet.
/// </summary>
public sealed class RocketLauncher_RCKT : Component
{
    /// <summary>Initial height of a landing rocket, in units. High enough to be off-screen.</summary>
    const float OffscreenHeight = 10;

    /// <summary>Time that the rocket shakes before take-off, in seconds.</summary>
    const float ShakeTime = 3;

    /// <summary>Parent of all bricks in the flying rocket. Its pivot is on the ground after the landing.</summary>
    public Transform rocketPrefab = null!;

    /// <summary>Height of the landing rocket as a fraction of its initial height, over normalised time (0 to 1).</summary>
    public KeyframeCurve positionCurve = new((0, 1), (.55f, .28f), (.9f, .02f), (1, 0));

    /// <summary>Duration of the rocket's landing, in seconds.</summary>
    public float landingDuration = 5;

    /// <summary>All bricks for building rockets.</summary>
    public List<KiroBrick_RCKT> rktBricks = [];

    public Brickbuilder_RCKT building = null!;

    /// <summary>Particle systems for the dust that the rocket blows aside during launch and landing.</summary>
    public ParticleSystem[] allDustParticles = [];

    public AstronautTottle astronautFigMale = null!;
    public AstronautTottle astronautFigFemale = null!;

    /// <summary>Attach point of the male astronaut's seat in the first rocket.</summary>
    public AttachPoint figMaleStartPoint = null!;

    /// <summary>Attach point of the female astronaut's seat in the first rocket.</summary>
    public AttachPoint figFemaleStartPoint = null!;

    /// <summary>Point on the ground that the male astronaut jumps to after the rocket's landing.</summary>
    public Transform figMaleLandPoint = null!;

    /// <summary>Point on the ground that the female astronaut jumps to after the rocket's landing.</summary>
    public Transform figFemaleLandPoint = null!;

    public PlanetTransitionController_RCKT planetTransitionController = null!;

    /// <summary>Coroutine of the rocket's current stage, such as landing or launching. Null before the first landing.</summary>
    Coroutine? cycle;

    readonly RocketCrew crew;
    readonly RocketExhaust exhaust;
    Tweener? shaking;

    public RocketLauncher_RCKT()
    {
        crew = new(this);
        exhaust = new(this);
    }

    public RocketState rocketState { get; internal set; }

    /// <summary>Whether the player is in another sub-scene.</summary>
    internal bool IsAway { get; private set; } = true;

    /// <summary>Whether the player can currently build a rocket from the bricks.</summary>
    public bool IsBuilding => rocketState == RocketState.Exploded && SceneController_RCKT.Instance.IsActiveScene && !IsAway;

    /// <summary>
    /// Whether the rocket lands when the player arrives, because it has never landed or was in flight when the player left.
    /// </summary>
    bool WillLand => rocketState is RocketState.Idle or RocketState.Launched;

    public AstronautTottle[] Astronauts => field ??= [astronautFigFemale, astronautFigMale];

    protected override void OnStarted() => crew.KeepOnScreen();

    /// <summary>
    /// Prepares the rocket's landing if the rocket lands on the player's next visit. Called when the sub-scene is out of view.
    /// </summary>
    public void PrepareVisit()
    {
        if (WillLand) PrepareLanding();
    }

    /// <summary>
    /// Resumes the cycle of landing, building and launching when the player arrives. If the rocket was in flight when the player left, it
    /// lands.
    /// </summary>
    public void HandleRocketTransitionIn()
    {
        IsAway = false;
        if (WillLand) Restart(ref cycle, LandRocket());
        else if (rocketState == RocketState.Landed) Restart(ref cycle, new RocketExplosion(this).Run());
    }

    IEnumerator<Wait> LandRocket()
    {
        // Wait until all components have started.
        yield return Wait.NextFrame;
        PrepareLanding();
        exhaust.Start();
        Sound.PlayIfIdle(SFX.spsh_rocket_landing);
        yield return Descend();
        HandleTouchdown();
        yield return Wait.For(new RocketExplosion(this).Run());
    }

    /// <summary>Puts the rocket and the astronauts in it above the screen. The other astronauts wait on the ground.</summary>
    void PrepareLanding()
    {
        if (rocketState == RocketState.Idle) AssembleFirstRocket();
        LockForFlight();
        building.ThrowLooseBricksUp();
        rocketPrefab.SetPose(new(0, OffscreenHeight, 0), Quaternion.Identity);
        crew.AwaitLanding();
    }

    /// <summary>Assembles the first rocket from its bricks, and seats the astronauts in it.</summary>
    void AssembleFirstRocket()
    {
        crew.BoardFirstRocket();
        foreach (var brick in rktBricks) brick.AttachToRocket(rocketPrefab);
    }

    /// <summary>Disables touch for the bricks and the astronauts, and cancels any drags in progress.</summary>
    void LockForFlight()
    {
        building.ForcePointerUpForAll();
        foreach (var brick in rktBricks) brick.Interactable = false;
        crew.Lock();
    }

    Coroutine Descend() => Over(landingDuration, progress =>
    {
        float height = OffscreenHeight * positionCurve.Evaluate(progress);
        rocketPrefab.Position = new(0, height, 0);
    });

    void HandleTouchdown()
    {
        rocketPrefab.Position = default;
        exhaust.Stop();
        rocketState = RocketState.Landed;
        crew.Disembark();
    }

    /// <summary>Interrupts the cycle of landing, building and launching when the player leaves.</summary>
    public void HandleRocketTransitionAway()
    {
        IsAway = true;
        cycle?.Stop();
        shaking?.Kill();
        exhaust.Stop();
        Sound.Stop(SFX.spsh_rocket_landing);
        planetTransitionController.StopFlight();
        foreach (var astronaut in Astronauts) astronaut.CancelAscent();
    }

    /// <summary>Launches the rocket. Called when the player presses the launch button.</summary>
    public void LaunchRocket() => Restart(ref cycle, Launch());

    IEnumerator<Wait> Launch()
    {
        rocketState = RocketState.Launched;
        StartEngines();
        crew.JoinLaunch();
        shaking = rocketPrefab.PunchRotation(new(0, 0, 5), ShakeTime);
        yield return Wait.For(shaking);
        yield return Wait.For(planetTransitionController.Fly(rocketPrefab));
        planetTransitionController.Arrive();
        yield return Wait.For(LandRocket());
    }

    void StartEngines()
    {
        building.InvitationToPlayComplete = false;
        LockForFlight();
        // Attach each brick directly to the rocket. As the child of another brick, a seat would count as a part of that brick.
        foreach (var brick in building.BuiltBricks) brick.AttachToRocket(rocketPrefab);
        exhaust.Start();
        Sound.PlayIfIdle(SFX.spsh_rocket_takeoff_hyperspace);
    }
}
