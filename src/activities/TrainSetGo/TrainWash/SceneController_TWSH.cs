using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The wash. Each muddy carriage is scrubbed until it foams and then rinsed until it sparkles; after that the battery runs low, and the
/// plug and the wind turbine fill it again. The child may do all of that by hand or through the people here, and in any order.
/// </summary>
public partial class SceneController_TWSH : TrainStationController_TSG
{
    const string MUTE_MUSIC_EVENT = "mute_train_music", UNMUTE_MUSIC_EVENT = "unmute_train_music",
        PLAY_DRIVING_MUSIC_EVENT = "switchto_train_music";

    /// <summary>Fetches tools, runs to the charger, and is back at work whenever the train comes.</summary>
    public TSG_Tottle workerTottle = null!;

    public DogTottle_TSG dogTottle = null!;

    public Brush_TWSH brush = null!;

    public WaterGun_TWSH waterGun = null!;

    public Bucket_TWSH bucket = null!;

    public ChargeStation_TWSH chargeStation = null!;

    public Charger_TWSH charger = null!;

    public ConfettiController_TSG confetti = null!;

    /// <summary>Where people stand to scrub. It is moved along the train to the carriage.</summary>
    public Transform brushingPosition = null!;

    /// <summary>Where people stand to spray. It is moved to a free place before the carriage.</summary>
    public Transform sprayingPosition = null!;

    /// <summary>Where the worker runs when the battery is low.</summary>
    public Transform chargerRunPosition = null!;

    /// <summary>Of the first only height and depth count: the dog comes in from the edge of the picture.</summary>
    public Transform dogSpawnPosition = null!, dogShakePosition = null!, dogExitPosition = null!;

    public DogSpawnTimer_TWSH dogSpawnTimer = null!;

    /// <summary>One for each carriage.</summary>
    public ParticleSystem[] bubbleBurstParticles = [];

    /// <summary>A worker who was left somewhere else comes running from the one to the other.</summary>
    public Transform workerSpawnPoint = null!, workerStartPoint = null!;

    /// <summary>Water that hits this rinses nothing.</summary>
    public Transform waterGroundCollisionTransform = null!;

    readonly List<TSG_Tottle> tottlesInScene = [];
    List<TrainMudController_TWSH> mudControllers = [];

    Transform Viewer => Camera.Of(this).Transform;

    static AttachPoint Socket => Train.ChargerAttachPoint!;

    public override void HandleActivityEnter()
    {
        base.HandleActivityEnter();
        MainScene.SetActiveTrainStation(this);
        mudControllers = [.. Train.MudControllers];
        Subscribe();
        brush.RefreshScrubBounds();
        for (int i = 0; i < mudControllers.Count; i++)
        {
            mudControllers[i].SetupSuds();
            sudsCompleted[i] = rinsesCompleted[i] = !mudControllers[i].Object.IsActiveInHierarchy || mudControllers[i].IsClean;
        }
        if (AllSudsComplete) dogSpawnTimer.ResetTimer();
        chargingCompleted = false;
    }

    /// <summary>All is tidied up for the next visit. What mud is left stays on the train.</summary>
    public override void HandleActivityExit()
    {
        // Nothing that was planned for this visit may happen in the next.
        StopRoutines();
        base.HandleActivityExit();
        MainScene.ResetActiveTrainStation();
        dogSpawnTimer.Stop();
        dogTottle.StopErrand();
        // Before nobody listens any more: a drag that ends here starts the idle timer again.
        ReleaseProps();
        Unsubscribe();
        foreach (var mud in mudControllers) mud.FastClearSuds(false);
        brush.ResetSuds();
        chargeStation.StopCharging();
        chargeStation.ToggleChargePanel(show: false, resetChargeLevel: true);
    }

    public override void RegisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        if (workerTottle.Object.IsActiveInHierarchy && !activeTottles.Contains(workerTottle)) activeTottles.Add(workerTottle);
        base.RegisterTottleEvents(activeTottles);
        foreach (var tottle in activeTottles)
        {
            tottle.OnTap += HandleTottleTapped;
            tottle.OnTouchBegin += HandleTottleTouchBegin;
            tottle.OnTouchEnd += HandleTottleTouchEnd;
            tottle.OnDragBegin += HandleTouchableDragBegin;
            tottle.OnDragEnd += ResetTimeoutWrapper;
            if (tottle is { IsAdult: true, BrushHoldPoint: { } right }) brush.AddAttachPoint(right);
            if (tottle.HoseHoldPoint is not { } left) continue;
            waterGun.AddAttachPoint(left);
            charger.AddAttachPoint(left);
        }
        tottlesInScene.AddRange(activeTottles);
    }

    public override void UnregisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        base.UnregisterTottleEvents(activeTottles);
        foreach (var tottle in tottlesInScene)
        {
            tottle.StopErrand();
            tottle.IsBeingTouched = false;
            tottle.OnTap -= HandleTottleTapped;
            tottle.OnTouchBegin -= HandleTottleTouchBegin;
            tottle.OnTouchEnd -= HandleTottleTouchEnd;
            tottle.OnDragBegin -= HandleTouchableDragBegin;
            tottle.OnDragEnd -= ResetTimeoutWrapper;
            if (tottle.BrushHoldPoint is { } right) brush.RemoveAttachPoint(right);
            if (tottle.HoseHoldPoint is not { } left) continue;
            waterGun.RemoveAttachPoint(left);
            charger.RemoveAttachPoint(left);
        }
        tottlesInScene.Clear();
    }

    public override void TurnOnMusic() => Sound.Fire(MUTE_MUSIC_EVENT, Transform);

    public override void TurnOffMusic()
    {
        Sound.Fire(UNMUTE_MUSIC_EVENT, Transform);
        Sound.Fire(PLAY_DRIVING_MUSIC_EVENT, Transform);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        charger.AddAttachPoint(Socket);
        dogTottle.Object.IsActive = false;
    }

    void Subscribe()
    {
        foreach (var mud in mudControllers)
        {
            mud.OnCleaned += HandleTrainCleaned;
            mud.OnRinsed += HandleTrainRinsed;
            mud.OnHitByBrush += HandleHitByBrush;
        }
        foreach (var tool in Tools)
        {
            tool.OnTap += HandleToolTapped;
            SubscribeTouchableDragEvents(tool);
        }
        waterGun.OnTouchBegin += HandleWaterGunTouchBegin;
        waterGun.Stream.OnStreamHit += HandleHitByWater;
        bucket.OnTap += HandleBucketTapped;
        chargeStation.OnTap += HandleChargeStationTapped;
        chargeStation.OnChargingComplete += HandleChargingComplete;
        Socket.OnItemAttached += HandleChargerAttached;
        Socket.OnItemDetached += HandleChargerDetached;
        dogSpawnTimer.OnTimerComplete += TryStartDogShake;
        Train.OnTrainParked += HandleTrainParked;
        Train.OnTap += HandleTrainTapped;
    }

    void Unsubscribe()
    {
        foreach (var mud in mudControllers)
        {
            mud.OnCleaned -= HandleTrainCleaned;
            mud.OnRinsed -= HandleTrainRinsed;
            mud.OnHitByBrush -= HandleHitByBrush;
        }
        foreach (var tool in Tools)
        {
            tool.OnTap -= HandleToolTapped;
            UnsubscribeTouchableDragEvents(tool);
        }
        waterGun.OnTouchBegin -= HandleWaterGunTouchBegin;
        waterGun.Stream.OnStreamHit -= HandleHitByWater;
        bucket.OnTap -= HandleBucketTapped;
        chargeStation.OnTap -= HandleChargeStationTapped;
        chargeStation.OnChargingComplete -= HandleChargingComplete;
        Socket.OnItemAttached -= HandleChargerAttached;
        Socket.OnItemDetached -= HandleChargerDetached;
        dogSpawnTimer.OnTimerComplete -= TryStartDogShake;
        Train.OnTrainParked -= HandleTrainParked;
        Train.OnTap -= HandleTrainTapped;
    }
}
