namespace Mobbi.FireRescue;

/// <summary>
/// Runs the flight over the endless land. It deals each tour its four missions, puts the next one on the stage whenever the land has come
/// round twice, and knows how near the helicopter is to it.
/// </summary>
public sealed class HelicopterHighSceneController : AbstractSceneController<HelicopterHighSceneController>
{
    const int MissionsPerTour = 4;

    const float nearMissionMaxDistance = 10.5f;
    const float isAtMissionMaxDistance = 3.5f;
    const float cameraRangeDistance = 5;

    /// <summary>The share of the picture's width within which the people of a site can be dragged, to each side of it.</summary>
    const float DragAreaFraction = .36f;

    // The land has jumped from one end of its ring to the other when its middle goes past both.
    static readonly Vector2 minMaxParallaxLooping = new(-14.5f, 14.5f);

    /// <summary>The names by which the pieces fire their sounds.</summary>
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

    /// <summary>The tile that carries the stage of the missions.</summary>
    public Transform centerParallaxingElement = null!;

    /// <summary>The copies for a tour hang on it.</summary>
    public Transform missionGroup = null!;

    public HelicopterStation station = null!;

    /// <summary>The station, and at least four templates.</summary>
    public List<HelicopterMission> missions = [];

    public List<HelicopterPilot> pilots = [];

    /// <summary>Where the helicopter hovers at a mission; it never flies lower.</summary>
    public Transform missionHoverPoint = null!;

    public HelicopterMissionLocator helicopterMissionLocator = null!;

    public ConfettiController confettiController = null!;

    /// <summary>From so far on, the camera minds nothing but the helicopter.</summary>
    public float missionMaxMultiplier = 12;

    readonly List<HelicopterMission> activeMissions = [];
    Camera mainCam = null!;
    Coroutine? missionFlight;
    int missionCount;
    int loopCount;

    /// <summary>The one on the stage; it may be hidden while empty land goes by.</summary>
    public HelicopterMission? ActiveMission { get; private set; }

    /// <summary>The child is here, and may fly.</summary>
    public bool IsControlsActive { get; private set; }

    /// <summary>A mission has come by since the last landing.</summary>
    public bool IsAwayFromStation { get; private set; }

    /// <summary>How far the people of a site can be dragged away from it.</summary>
    public float TottleMaxDragDistance { get; private set; } = 4.5f;

    public HelicopterMission StationMission => missions[0];

    public bool StationActiveMission => ActiveMission == StationMission;

    // Its pieces find it when they start.
    protected override int Order => -100;

    bool IsMissionShown => ActiveMission is { Object.IsActiveInHierarchy: true };

    float HoverDistance => Vector3.Distance(missionHoverPoint.Position, HelicopterController.Instance.Transform.Position);

    /// <summary>The helicopter is over the active mission. The station counts only for those who come back.</summary>
    public bool IsAtEvent() =>
        IsMissionShown && (!StationActiveMission || IsAwayFromStation) && HoverDistance < isAtMissionMaxDistance;

    public bool IsNearEvent() => IsMissionShown && !StationActiveMission && HoverDistance < nearMissionMaxDistance;

    /// <summary>0 at the stage, 1 far from it.</summary>
    public float IsNearEventMultiplier() => MathF.Min(
        Vector3.Distance(HelicopterController.Instance.Transform.Position, centerParallaxingElement.Position) / missionMaxMultiplier, 1);

    /// <summary>Draws the camera from the helicopter toward the stage.</summary>
    public Vector3 CameraMissionOffset() =>
        (centerParallaxingElement.Position.Add(y: .8f) - HelicopterController.Instance.Transform.Position) * (1 - IsNearEventMultiplier());

    public bool InCameraRange(Transform target) => MathF.Abs(mainCam.Transform.Position.X - target.Position.X) < cameraRangeDistance;

    public void CallCelebration() => confettiController.RevealConfetti();

    /// <summary>Those who stay behind wave to the one who flies.</summary>
    public void CharactersWave()
    {
        var helicopter = HelicopterController.Instance!;
        foreach (var pilot in pilots)
        {
            if (pilot == helicopter.Pilot) continue;
            pilot.WaveAt(helicopter.Transform);
            pilot.SetTemporaryObjectOfInterest(helicopter.Transform, 3, true);
        }
    }

    /// <summary>Landed: the rotor comes to rest, and a new tour is dealt.</summary>
    public void ResetMissions()
    {
        HelicopterPropellor.Instance.ResetPropellor();
        IsAwayFromStation = false;
        SetUpMissions();
    }

    public override void HandleTimeOut()
    {
        var helicopter = HelicopterController.Instance!;
        if (helicopter.IsFlying)
        {
            if (IsAtEvent()) InviteToSpray();
            else
            {
                helicopterMissionLocator.HandleTimeout();
                helicopter.Pilot?.WaveAt(null);
                helicopter.Pilot?.CanLookAround = true;
            }
        }
        if (!StationActiveMission || !InCameraRange(StationMission.Transform)) return;
        station.TottlesWave();
        if (!helicopter.IsFlying) After(1.2f, helicopter.HandleTimeout);
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        if (HelicopterController.Instance is { } helicopter
            && (helicopter.IsFlying || helicopter.HelicopterState == HelicopterController.HelicopterStateID.TakingOff))
            HelicopterPropellor.Instance.StartPropellor();
        CycleMissions();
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
        missionFlight?.Stop();
        helicopterMissionLocator.Hide();
        if (HelicopterController.Instance is not { } helicopter) return;
        helicopter.SetIsDragging(false);
        HelicopterHighWaterController.Instance?.StopWaterStreamDrag();
        if (helicopter.HelicopterState != HelicopterController.HelicopterStateID.Landing) helicopter.StartHoverCoroutine();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mainCam = Camera.For(this);
        float width = 2 * Vector3.Dot(missionHoverPoint.Position - mainCam.Transform.Position, mainCam.Transform.Forward)
            / mainCam.ProjectionScale;
        TottleMaxDragDistance = DragAreaFraction * width * mainCam.Aspect;
    }

    protected override void OnStarted()
    {
        SetUpMissions();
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

    void InviteToSpray()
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

    void SetUpMissions()
    {
        missionCount = 0;
        foreach (var mission in activeMissions.Skip(1)) mission.Object.Destroy();
        activeMissions.Clear();
        List<HelicopterMission> templates = [.. missions.Skip(1)];
        templates.Shuffle();
        activeMissions.Add(StationMission);
        StationMission.SetIsComplete(true);
        foreach (var template in templates.Take(MissionsPerTour))
        {
            var copy = template.Object.Copy(missionGroup, isActive: false);
            copy.Transform.SetLocal(new(0, 0, -5), Quaternion.Identity, template.Transform.LocalScale);
            activeMissions.Add(copy.Require<HelicopterMission>());
        }
        ToggleActiveMission();
    }

    void ToggleActiveMission()
    {
        HideMissions();
        ActiveMission = activeMissions[missionCount];
        ActiveMission.Object.IsActive = true;
    }

    void HideMissions()
    {
        foreach (var mission in activeMissions) mission.Object.IsActive = false;
    }

    void CycleMissions()
    {
        Restart(ref missionFlight, ParallaxingMissionsCoroutine());
    }

    IEnumerator<Wait> ParallaxingMissionsCoroutine()
    {
        ParallaxingSpeed.SceneMultiplier = 0;
        float before = centerParallaxingElement.Position.X;
        while (true)
        {
            float now = centerParallaxingElement.Position.X;
            if (now < minMaxParallaxLooping.X && before > minMaxParallaxLooping.Y) WrapAround(-1);
            else if (now > minMaxParallaxLooping.Y && before < minMaxParallaxLooping.X) WrapAround(1);
            before = now;
            yield return Wait.Frame;
        }
    }

    // Empty land lies between any two missions, which stand in a circle with the station.
    void WrapAround(int direction)
    {
        loopCount += direction;
        HideMissions();
        if (loopCount % 2 != 0) return;
        missionCount = Utils.Mod(loopCount / 2, activeMissions.Count);
        ToggleActiveMission();
    }
}
