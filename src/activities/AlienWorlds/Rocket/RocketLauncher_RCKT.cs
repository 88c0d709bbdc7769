using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// The life of the rocket: it lands, its crew gets off, it falls to pieces, a child builds another one, and that flies to the next planet.
/// </summary>
public sealed class RocketLauncher_RCKT : Component
{
    /// <summary>Above the picture.</summary>
    const float OffscreenHeight = 10;

    const float StandingTime = 4;
    const float FreakOutDelay = .5f;
    const float ShakeTime = 3;

    /// <summary>Units a second with which its bricks fly apart.⧉2</summary>
    const float MinBurstSpeed = 2.5f;
    const float MaxBurstSpeed = 4;

    /// <summary>Carries whatever flies. Its origin is on the ground.</summary>
    public Transform rocketPrefab = null!;

    /// <summary>How high it still is, over the time of the landing.</summary>
    public KeyCurve positionCurve = new((0, 1), (.55f, .28f), (.9f, .02f), (1, 0));

    public float landingDuration = 5;

    /// <summary>All that there ever are.</summary>
    public List<KiroBrick_RCKT> rktBricks = [];

    public Brickbuilder_RCKT building = null!;

    public ParticleSystem[] allDustParticles = [];

    public AstronautTottle astronautFigMale = null!;
    public AstronautTottle astronautFigFemale = null!;

    /// <summary>Where they sit at first, and where they jump to.⧉2</summary>
    public AttachPoint figMaleStartPoint = null!;
    public AttachPoint figFemaleStartPoint = null!;
    public Transform figMaleLandPoint = null!;
    public Transform figFemaleLandPoint = null!;

    public PlanetTransitionController_RCKT planetTransitionController = null!;

    Coroutine? cycle;
    Tweener? shaking;
    bool isAway = true;

    public RocketState rocketState { get; private set; }

    /// <summary>The bricks are the child's.</summary>
    public bool IsBuilding => rocketState == RocketState.Exploded && SceneController_RCKT.Instance.IsActiveScene && !isAway;

    public AstronautTottle[] Astronauts => field ??= [astronautFigFemale, astronautFigMale];

    Transform LandingPointOf(AstronautTottle astronaut) => astronaut == astronautFigMale ? figMaleLandPoint : figFemaleLandPoint;

    /// <summary>The child is here, and everything goes on from where it was; a rocket that was under way has arrived.</summary>
    public void HandleRocketTransitionIn()
    {
        isAway = false;
        if (rocketState is RocketState.Idle or RocketState.Launched) Restart(ref cycle, LandRocket());
        else if (rocketState == RocketState.Landed) Restart(ref cycle, FallApart());
    }

    public void HandleRocketTransitionAway()
    {
        isAway = true;
        cycle?.Stop();
        shaking?.Kill();
        SetExhaust(false);
        Sound.Stop(SFX.spsh_rocket_landing);
        planetTransitionController.StopFlight();
        foreach (var tottle in Astronauts) tottle.StopLeaving();
    }

    /// <summary>The child has pressed the button.</summary>
    public void LaunchRocket() => Restart(ref cycle, Launch());

    protected override void OnStarted()
    {
        foreach (var tottle in Astronauts) tottle.OnVisibilityChanged += HandleTottleVisibilityChange;
    }

    IEnumerator<Wait> LandRocket()
    {
        // By now everybody knows his place.
        yield return Wait.Frame;
        if (rocketState == RocketState.Idle)
        {
            astronautFigMale.AttachToPoint(figMaleStartPoint);
            astronautFigFemale.AttachToPoint(figFemaleStartPoint);
            foreach (var brick in rktBricks) brick.Ride(rocketPrefab);
        }
        SetTouchable(false);
        rocketPrefab.LocalRotation = Quaternion.Identity;
        SetExhaust(true);
        Sound.PlayIfIdle(SFX.spsh_rocket_landing);
        foreach (var tottle in Astronauts)
        {
            if (tottle.IsAttached) continue;
            tottle.TrySetState(new IdleState());
            tottle.Transform.SetPose(LandingPointOf(tottle).Position, MobbiTottle.FacingCamera);
        }
        yield return Over(landingDuration,
            progress => rocketPrefab.Position = new(0, OffscreenHeight * positionCurve.Evaluate(progress), 0));
        rocketPrefab.Position = default;
        SetExhaust(false);
        rocketState = RocketState.Landed;
        foreach (var tottle in Astronauts)
        {
            tottle.IsTouchable = true;
            if (tottle.IsAttached) tottle.JumpOffRocket(LandingPointOf(tottle));
        }
        yield return Wait.For(FallApart());
    }

    IEnumerator<Wait> FallApart()
    {
        yield return Wait.Seconds(StandingTime);
        Sound.PlayIfIdle(SFX.spsh_rocket_blowup);
        // Nobody sits in the air.
        foreach (var tottle in Astronauts)
            if (tottle.IsAttached) tottle.Guest.JumpOff();
        foreach (var brick in rktBricks)
        {
            var offset = brick.Transform.Position - new Vector3(0, 2, 0);
            brick.FlyOff(Chance.Range(MinBurstSpeed, MaxBurstSpeed) * (offset.With(z: 0) + .3f * Chance.InSphere()).Normalized());
        }
        rocketState = RocketState.Exploded;
        building.InvitationToPlayComplete = true;
        yield return Wait.Seconds(FreakOutDelay);
        foreach (var tottle in Astronauts) tottle.Freak();
    }

    IEnumerator<Wait> Launch()
    {
        rocketState = RocketState.Launched;
        building.InvitationToPlayComplete = false;
        SetTouchable(false);
        // They hang on the rocket and not on each other, or a seat would be taken for a part of the brick below.
        foreach (var brick in building.BuiltBricks) brick.Ride(rocketPrefab);
        SetExhaust(true);
        Sound.PlayIfIdle(SFX.spsh_rocket_takeoff_hyperspace);
        foreach (var tottle in Astronauts)
        {
            if (tottle.IsAttached) tottle.Celebrate();
            else tottle.JumpToSpaceWithTheRocket();
        }
        shaking = rocketPrefab.PunchRotation(new(0, 0, 5), ShakeTime);
        yield return Wait.For(shaking);
        yield return Wait.For(planetTransitionController.Fly(rocketPrefab));
        building.ThrowLooseBricksUp();
        planetTransitionController.Arrive();
        yield return Wait.For(LandRocket());
    }

    void SetTouchable(bool value)
    {
        if (!value) building.ForcePointerUpForAll();
        foreach (var brick in rktBricks) brick.Interactable = value;
        foreach (var tottle in Astronauts)
        {
            if (!value) tottle.CancelDrag();
            tottle.IsTouchable = value;
        }
    }

    void SetExhaust(bool isOn)
    {
        // An engine that has been left behind does not burn.
        var flames = rktBricks.Where(brick => !isOn || brick.Transform.Parent == rocketPrefab)
            .Select(static brick => brick.flame).OfType<ParticleSystem>();
        foreach (var system in allDustParticles.Concat(flames))
        {
            if (isOn) system.Play();
            else system.Stop();
        }
    }

    // Whoever has been carried out of the picture comes back.
    void HandleTottleVisibilityChange(MobbiTottle figure, bool isVisible)
    {
        if (isVisible || isAway || rocketState is RocketState.Launched or RocketState.Idle) return;
        var astronaut = (AstronautTottle)figure;
        astronaut.WhenIdle(() =>
        {
            if (!astronaut.IsAttached && !Camera.For(this).IsInView(astronaut.Transform.Position, .5f)) astronaut.Do(ComeBack);
        });
    }

    IEnumerator<Wait> ComeBack(FigureTask task)
    {
        yield return task.Seek(LandingPointOf((AstronautTottle)task.Figure), .3f);
        yield return task.Gesture(() => task.Figure.WaveAt(null));
    }
}
