namespace Mobbi.FireRescue;

/// <summary>
/// Controller of the helicopter flight over an endless landscape. Each flight has four missions in random order, separated by stretches of
/// empty landscape. After the last one, the station appears again.
/// </summary>
public sealed class HelicopterHighSceneController : AbstractSceneController<HelicopterHighSceneController>
{
    const float nearMissionMaxDistance = 10.5f;
    const float isAtMissionMaxDistance = 3.5f;
    const float cameraRangeDistance = 5;

    /// <summary>Maximum horizontal distance of a dragged figure from its mission site, as a fraction of the screen width.</summary>
    const float DragAreaFraction = .36f;

    /// <summary>Names of the sound events for the helicopter flight.</summary>
    public static class AudioId
    {
        public const string HoseLoop = "firehose_spraying_water_loop_start";
        public const string StopHoseLoop = "firehose_spraying_water_loop_stop";
        public const string HoseAppear = "helicopter_hose_appear";
        public const string TakeoffSmallHop = "helicopter_takeoff_small_hop";
        public const string TakeoffLargerHop = "helicopter_takeoff_larger_hop";
        public const string FlyingLoop = "helicopter_flying_loop_start";
        public const string StopFlyingLoop = "helicopter_flying_loop_stop";
        public const string HelicopterBlades = "helicopter_blades_on_tap";
        public const string WaterQuenchingFireStart = "water_quenching_fire_start";
        public const string WaterQuenchingFireStop = "water_quenching_fire_stop";
        public const string FireLoop = "campfire_burning_loop_start";
        public const string StopFireLoop = "campfire_burning_loop_stop";
        public const string ExtinguisherLoop = "fire_extinguisher_loop_start";
        public const string StopExtinguisherLoop = "fire_extinguisher_loop_stop";
        public const string SmokeBillowingLoopStart = "smoke_billowing_loop_start";
        public const string SmokeBillowingLoopStop = "smoke_billowing_loop_stop";
        public const string UmbrellaOnTap = "umbrella_on_tap";
        public const string PlantsGrowing1 = "plants_growing_01";
        public const string PlantsGrowing2 = "plants_growing_02";
        public const string PlantsGrowing3 = "plants_growing_03";
        public const string BubblePop = "bubble_pop";
        public const string KidsCheer = "kids_cheer";
        public const string FireWorksLong = "fireworks_long";
    }

    /// <summary>Middle tile of the landscape, where the mission sites are placed.</summary>
    public Transform centerParallaxingElement = null!;

    /// <summary>Parent transform of the mission sites.</summary>
    public Transform missionGroup = null!;

    public HelicopterStation station = null!;

    /// <summary>The fire station, followed by the prefabs of at least four missions.</summary>
    public List<HelicopterMission> missions = [];

    public List<HelicopterPilot> pilots = [];

    /// <summary>Position where the helicopter hovers during a mission.</summary>
    public Transform missionHoverPoint = null!;

    public HelicopterMissionLocator helicopterMissionLocator = null!;

    public ConfettiController confettiController = null!;

    /// <summary>Distance from the helicopter beyond which a mission no longer affects the camera, in units.</summary>
    public float missionMaxMultiplier = 12;

    readonly MissionTour tour;
    Camera mainCam = null!;
    Coroutine? missionCycle;

    public HelicopterHighSceneController() => tour = new(this);

    /// <summary>Current mission, or the fire station. Its object is inactive while the helicopter flies over empty landscape.</summary>
    public HelicopterMission? ActiveMission => tour.ActiveMission;

    /// <summary>Whether the player is in this sub-scene and can control the helicopter.</summary>
    public bool IsControlsActive { get; private set; }

    /// <summary>Whether a mission site has appeared since the helicopter last landed at the station.</summary>
    public bool IsAwayFromStation { get; private set; }

    /// <summary>Maximum horizontal distance of a dragged figure from its mission site, in units.</summary>
    public float TottleMaxDragDistance { get; private set; } = 4.5f;

    public HelicopterMission StationMission => missions[0];

    public bool StationActiveMission => ActiveMission == StationMission;

    // Ensures that the controller is updated before the other components of the scene, which access it.
    protected override int Order => -100;

    bool IsMissionShown => ActiveMission is { Object.IsActiveInHierarchy: true };

    float HoverDistance => Vector3.Distance(missionHoverPoint.Position, HelicopterController.Instance.Transform.Position);

    /// <summary>Returns whether the helicopter is above the active mission, or back at the station.</summary>
    public bool IsAtEvent() =>
        IsMissionShown && (!StationActiveMission || IsAwayFromStation) && HoverDistance < isAtMissionMaxDistance;

    public bool IsNearEvent() => IsMissionShown && !StationActiveMission && HoverDistance < nearMissionMaxDistance;

    /// <summary>
    /// Returns the normalised distance from the helicopter to the mission site: 0 at the site, and 1 from a distance of
    /// <see cref="missionMaxMultiplier"/>.
    /// </summary>
    public float IsNearEventMultiplier() => MathF.Min(
        Vector3.Distance(HelicopterController.Instance.Transform.Position, centerParallaxingElement.Position) / missionMaxMultiplier, 1);

    /// <summary>Returns the camera offset from the helicopter towards the current mission.</summary>
    public Vector3 CameraMissionOffset() =>
        (centerParallaxingElement.Position.Add(y: .8f) - HelicopterController.Instance.Transform.Position) * (1 - IsNearEventMultiplier());

    public bool InCameraRange(Transform target) => MathF.Abs(mainCam.Transform.Position.X - target.Position.X) < cameraRangeDistance;

    public void CallCelebration() => confettiController.RevealConfetti();

    /// <summary>Makes the pilots at the fire station wave at the helicopter.</summary>
    public void CharactersWave()
    {
        var helicopter = HelicopterController.Instance!;
        foreach (var pilot in pilots)
        {
            if (pilot == helicopter.Pilot) continue;
            pilot.WaveAt(helicopter.Transform);
            pilot.SetTemporaryObjectOfInterest(helicopter.Transform, timeOut: 3, overrideCurrent: true);
        }
    }

    /// <summary>Stops the rotor and prepares the missions for the next flight. Called when the helicopter lands.</summary>
    public void ResetMissions()
    {
        HelicopterPropellor.Instance.ResetPropellor();
        IsAwayFromStation = false;
        tour.SetUpMissions();
    }

    public override void HandleTimeOut()
    {
        var helicopter = HelicopterController.Instance!;
        if (helicopter.IsFlying)
        {
            if (IsAtEvent()) DemonstrateSpraying();
            else PointToMission(helicopter.Pilot);
        }
        if (!StationActiveMission || !InCameraRange(StationMission.Transform)) return;
        station.TottlesWave();
        if (!helicopter.IsFlying) After(1.2f, helicopter.HandleTimeout);
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        var helicopter = HelicopterController.Instance;
        bool isInFlight = helicopter is { IsFlying: true } or { HelicopterState: HelicopterController.HelicopterStateID.TakingOff };
        if (isInFlight) HelicopterPropellor.Instance.StartPropellor();
        Restart(ref missionCycle, tour.SwitchMissionsWithLandscape());
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (StationActiveMission) station.TottlesWave();
        else ActiveMission?.TottlesWave();
        IsControlsActive = true;
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        IsControlsActive = false;
        missionCycle?.Stop();
        if (HelicopterController.Instance is not { } helicopter) return;
        helicopter.SetIsDragging(false);
        HelicopterHighWaterController.Instance?.StopWaterStreamDrag();
        if (helicopter.HelicopterState != HelicopterController.HelicopterStateID.Landing) helicopter.StartHoverCoroutine();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mainCam = Camera.GetCameraOf(this);
        float distance = Vector3.Dot(missionHoverPoint.Position - mainCam.Transform.Position, mainCam.Transform.Forward);
        float visibleHeight = 2 * distance / mainCam.ProjectionScale;
        TottleMaxDragDistance = DragAreaFraction * visibleHeight * mainCam.Aspect;
    }

    protected override void OnStarted()
    {
        tour.SetUpMissions();
        base.OnStarted();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ParallaxingSpeed.SceneMultiplier = 1;
    }

    protected override void OnUpdate()
    {
        if (IsActiveScene && !StationActiveMission) IsAwayFromStation = true;
    }

    void PointToMission(HelicopterPilot? pilot)
    {
        helicopterMissionLocator.HandleTimeout();
        if (pilot is null) return;
        pilot.WaveAtCamera();
        pilot.CanLookAround = true;
    }

    void DemonstrateSpraying()
    {
        var water = HelicopterHighWaterController.Instance!;
        if (!water.IsWaterStarted && ActiveMission is { IsComplete: false })
        {
            water.AimAtMission();
            After(1.2f, water.StartTapWaterStream);
        }
        if (ActiveMission is { missionTargets: [var first, ..] }) first.HandleTimeout();
        ActiveMission?.TottlesWave();
    }
}
