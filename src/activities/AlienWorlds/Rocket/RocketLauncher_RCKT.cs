using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// Component that controls the cycle of the rocket. First, the rocket lands, the astronauts jump off, and the rocket explodes into bricks.
/// Then the player builds a new rocket, which flies to the next planet.
/// </summary>
public sealed class RocketLauncher_RCKT : Component
{
    /// <summary>Height above the screen at which the rocket starts its landing, in units.</summary>
    const float OffscreenHeight = 10;

    /// <summary>Duration of the shaking before the rocket takes off, in seconds.</summary>
    const float ShakeTime = 3;

    /// <summary>Parent of all bricks of the flying rocket. Its origin is on the ground.</summary>
    public Transform rocketPrefab = null!;

    /// <summary>Height of the rocket during the landing as a fraction of its start height, over normalised time.</summary>
    public KeyframeCurve positionCurve = new((0, 1), (.55f, .28f), (.9f, .02f), (1, 0));

    /// <summary>Duration of the rocket's landing, in seconds.</summary>
    public float landingDuration = 5;

    /// <summary>All bricks from which the player builds rockets.</summary>
    public List<KiroBrick_RCKT> rktBricks = [];

    public Brickbuilder_RCKT building = null!;

    /// <summary>Particle systems for the dust that the rocket blows over the ground during the launch and the landing.</summary>
    public ParticleSystem[] allDustParticles = [];

    public AstronautTottle astronautFigMale = null!;
    public AstronautTottle astronautFigFemale = null!;

    /// <summary>Attach point on the male astronaut's seat in the first rocket.</summary>
    public AttachPoint figMaleStartPoint = null!;

    /// <summary>Attach point on the female astronaut's seat in the first rocket.</summary>
    public AttachPoint figFemaleStartPoint = null!;

    /// <summary>Transform on the ground to which the male astronaut jumps after the rocket's landing.</summary>
    public Transform figMaleLandPoint = null!;

    /// <summary>Transform on the ground to which the female astronaut jumps after the rocket's landing.</summary>
    public Transform figFemaleLandPoint = null!;

    public PlanetTransitionController_RCKT planetTransitionController = null!;

    /// <summary>Coroutine of the rocket's current stage (landing, standing, launching or flying), or null.</summary>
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

    /// <summary>Whether the player can build a rocket with the bricks.</summary>
    public bool IsBuilding => rocketState == RocketState.Exploded && SceneController_RCKT.Instance.IsActiveScene && !IsAway;

    public AstronautTottle[] Astronauts => field ??= [astronautFigFemale, astronautFigMale];

    protected override void OnStarted() => crew.KeepOnScreen();

    /// <summary>
    /// Continues the cycle of landing, building and launching when the player arrives. A rocket that was flying when the player left lands.
    /// </summary>
    public void HandleRocketTransitionIn()
    {
        IsAway = false;
        if (rocketState is RocketState.Idle or RocketState.Launched) Restart(ref cycle, LandRocket());
        else if (rocketState == RocketState.Landed) Restart(ref cycle, new RocketExplosion(this).Run());
    }

    IEnumerator<Wait> LandRocket()
    {
        // Wait until all components have started.
        yield return Wait.NextFrame;
        PrepareLanding();
        yield return Descend();
        HandleTouchdown();
        yield return Wait.For(new RocketExplosion(this).Run());
    }

    void PrepareLanding()
    {
        if (rocketState == RocketState.Idle) AssembleFirstRocket();
        LockForFlight();
        rocketPrefab.LocalRotation = Quaternion.Identity;
        exhaust.Start();
        Sound.PlayIfIdle(SFX.spsh_rocket_landing);
        crew.AwaitLanding();
    }

    /// <summary>Puts the astronauts into the first rocket, and attaches its bricks.</summary>
    void AssembleFirstRocket()
    {
        crew.BoardFirstRocket();
        foreach (var brick in rktBricks) brick.AttachToRocket(rocketPrefab);
    }

    /// <summary>Disables touch for the bricks and the astronauts, and cancels current drags.</summary>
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

    /// <summary>Stops the cycle of landing, building and launching when the player leaves.</summary>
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
        building.ThrowLooseBricksUp();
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
