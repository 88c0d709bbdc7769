namespace Mobbi.RacingCars;

/// <summary>
/// The race. A tap after green sets the child's car off on a road without end; taps on lanes and drags steer it past peels and puddles and
/// through stars, ten of which bring the finish line.
/// </summary>
public sealed class SceneController_GPRX : AbstractSceneController<SceneController_GPRX>
{
    const string SwapLanesSfxEvent = "play_changing_lane_sfx";
    const string SpeedBoostSfxEvent = "play_speed_boost_sfx";
    const string LowerAmbienceVolumeEvent = "lower_grandprix_ambience_volume";
    const string CarAudioBus = "Car_Engine";

    const float CameraIntroZoomAmount = -14;
    const float IntroDelay = 1;
    const float IntroSeconds = 2.5f;
    const float BoostSeconds = 2.5f;
    const float BoostZoom = 3;
    const float DemoSeconds = 1.25f;
    const float SwapSeconds = .3f;
    const float WheelSpeed = 30;
    const float ResetGracePeriod = 5;
    const float PassingCarChance = .25f;

    /// <summary>Of the engine: at the light, on the way and with a boost.⧉4</summary>
    public float engineIdlePitch = .7f;
    public float enginePitch = 1;
    public float engineTurboPitch = 1.5f;
    public float enginePitchLerpDuration = 1;

    public Car_GPRX car = null!;

    /// <summary>Those that have to stay behind on the grid.</summary>
    public CarNPC_GPRX[] npcCars = [];

    public RoadManager_GPRX roadManager = null!;
    public ScreenSplatEffect_GPRX splatEffect = null!;
    public CollectableUITransitionController_GPRX starPanel = null!;
    public CollectableManager_GPRX collectableManager = null!;

    /// <summary>Left, right and centre.</summary>
    public Vector3[] roadsLanes = [new(-3.5f, .15f, -19), new(3.5f, .15f, -19), new(0, .15f, -19)];

    Coroutine? cameraIntro;
    Coroutine? resetGrace;
    Coroutine? boost;
    Coroutine? pitchChange;
    float previousEnginePitch;
    float passingCarSpawnChance = 1;
    bool hasInvitationToPlayTriggered;
    bool hasCameraIntroTriggered;
    bool hasUserInteracted;
    bool shouldResetScene;

    /// <summary>Which of the lanes it drives in.</summary>
    public int CurrentCarRoadLane => Array.IndexOf(roadsLanes, car.RoadLane);

    /// <summary>The race has begun.</summary>
    public bool IsRacing => roadManager.IsCarMoving;

    SubSceneCamera View => SubSceneSession.Of(this).Camera;

    public override void HandleTimeOut()
    {
        PlaySound(SFX.rem_mobbi_prompt_01);
        car.Hop();
    }

    /// <summary>Twice the pace, with a rainbow behind. A second one begins anew.</summary>
    public void TriggerSpeedBooster()
    {
        Sound.Fire(SpeedBoostSfxEvent, car.Transform);
        roadManager.IsBoosting = true;
        car.StartRainbowTrail();
        View.MoveTo(View.DefaultPose, BoostSeconds, dip: BoostZoom);
        After(ref boost, BoostSeconds, EndBoost);
        LerpEnginePitch(engineTurboPitch);
    }

    public void TriggerPuddleHit(Colour colour, float jumpPower)
    {
        splatEffect.ShowSplat(colour);
        bool brings = Chance.Value < passingCarSpawnChance;
        passingCarSpawnChance = brings ? PassingCarChance : passingCarSpawnChance + PassingCarChance;
        car.HitPuddle(jumpPower, brings);
        if (!brings) return;
        var lane = Chance.Pick(Array.FindAll(roadsLanes, lane => lane != car.RoadLane));
        roadManager.TrySpawnPassingCar(lane, Array.IndexOf(roadsLanes, lane));
    }

    public void TriggerBananaHit() => splatEffect.ShowBananaSplats();

    public void TriggerDrift()
    {
        if (roadManager.IsBoosting) car.Drift();
    }

    public void StopDrift() => car.StopDrift();

    public void TriggerFinishLine()
    {
        FlagTransitionController.Instance.WaveFlag();
        collectableManager.ConfettiCelebration();
        StopSound(SFX.rcrs_grandprix_intro_loop);
        PlayMusic(SFX.rcrs_grandprix_main_loop);
    }

    public void PlayCelebrationMusic()
    {
        StopSound(SFX.rcrs_grandprix_main_loop);
        PlayMusic(SFX.rcrs_trophytime_celebration_sting);
    }

    /// <summary>The light has turned green.</summary>
    public void ResetTrafficStop()
    {
        roadManager.TrafficStop = false;
        car.Hop();
    }

    /// <summary>One more star.</summary>
    public void CollectStart() => collectableManager.Collect();

    /// <summary>What has burst stays behind on its own.</summary>
    public void TriggerTiresHit(Crate_GPRX crate) => roadManager.RemoveObstacle(crate);

    protected override void Prepare() => car.CarComponentBuilder.GenerateCar();

    protected override void EnterBegin()
    {
        // The way home leaves without a word.
        Unsubscribe();
        car.OnDragUpdate += HandleCarDragUpdate;
        car.OnTap += HandleCarTap;
        roadManager.OnRoadSegmentAdded += SubscribeRoad;
        roadManager.OnRoadSegmentRemoved += UnsubscribeRoad;
        roadManager.SubscribeLaneEvents(HandleInputBoxTap);
        // Before the camera draws back for the intro: the edges of the picture are learnt once.
        collectableManager.confettiCelebration.HandleOnTransitionComplete();
        car.CarComponentBuilder.GenerateCar();
        car.IsTouchable = false;
        PlaySound(SFX.rcrs_ambience_grandprix_loop);
        resetGrace?.Stop();
        roadManager.HandleTransitionIn();
        if (shouldResetScene)
        {
            shouldResetScene = false;
            hasInvitationToPlayTriggered = false;
            roadManager.UnsubscribeLaneEvents(HandleInputBoxTap);
            roadManager.ResetRoad();
            car.ResetCar(roadsLanes[^1]);
            car.IsTouchable = false;
        }
        if (hasInvitationToPlayTriggered) GoOn();
        else if (!hasCameraIntroTriggered) View.Pose = View.DefaultPose.Moved(z: CameraIntroZoomAmount);
    }

    protected override void EnterComplete()
    {
        roadManager.HandleTransitionInComplete();
        starPanel.RevealUI();
        if (!hasInvitationToPlayTriggered) InvitationToPlay();
        car.IsTouchable = true;
    }

    protected override void Leave()
    {
        Unsubscribe();
        StopCoroutines();
        // It runs on while the place is away.
        After(ref resetGrace, ResetGracePeriod, () => shouldResetScene = true);
        roadManager.HandleTransitionAway();
        roadManager.IsCarMoving = false;
        starPanel.HideUI();
        EndBoost();
        View.ReturnToDefault(.4f);
        car.StopDrift();
        car.StopEngineIdle();
        car.CarComponentBuilder.SetWheelsSpeed(0);
        StopSoundOnTransform(SFX.rcrs_car_engine_loop, car.Transform);
        StopSound(SFX.rcrs_ambience_grandprix_loop);
        StopSound(SFX.rcrs_grandprix_intro_loop);
        StopSound(SFX.rcrs_grandprix_main_loop);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        car.RoadLane = roadsLanes[^1];
    }

    void Unsubscribe()
    {
        car.OnDragUpdate -= HandleCarDragUpdate;
        car.OnTap -= HandleCarTap;
        roadManager.OnRoadSegmentAdded -= SubscribeRoad;
        roadManager.OnRoadSegmentRemoved -= UnsubscribeRoad;
        roadManager.UnsubscribeLaneEvents(HandleInputBoxTap);
    }

    void SubscribeRoad(Road_GPRX road)
    {
        foreach (var lane in road.laneHitboxes) lane.OnTap += HandleInputBoxTap;
    }

    void UnsubscribeRoad(Road_GPRX road)
    {
        foreach (var lane in road.laneHitboxes) lane.OnTap -= HandleInputBoxTap;
    }

    // The child has been away for a moment only.
    void GoOn()
    {
        PlayMusic(SFX.rcrs_grandprix_main_loop);
        PlaySoundOnTransform(SFX.rcrs_car_engine_loop, car.Transform);
        Sound.Bus(CarAudioBus).Pitch = previousEnginePitch = enginePitch;
        car.CarComponentBuilder.SetWheelsSpeed(WheelSpeed);
        roadManager.IsCarMoving = true;
    }

    void InvitationToPlay()
    {
        PlayMusic(SFX.rcrs_grandprix_intro_loop);
        roadManager.IsCarMoving = false;
        roadManager.TrafficStop = true;
        if (hasCameraIntroTriggered) TriggerTrafficLightEvent();
        else Restart(ref cameraIntro, CameraIntro());
    }

    IEnumerator<Wait> CameraIntro()
    {
        hasCameraIntroTriggered = true;
        yield return Wait.Seconds(IntroDelay);
        yield return Wait.For(View.MoveTo(View.DefaultPose, IntroSeconds).Eased(Ease.InOutQuad));
        TriggerTrafficLightEvent();
    }

    void TriggerTrafficLightEvent()
    {
        ResetTimeout();
        car.StartEngineIdleAnimation();
        car.CarComponentBuilder.SetWheelsSpeed(0);
        roadManager.StartTrafficLights();
        PlaySoundOnTransform(SFX.rcrs_car_engine_loop, car.Transform);
        Sound.Bus(CarAudioBus).Pitch = previousEnginePitch = engineIdlePitch;
        PlaySoundOnTransform(SFX.rcrs_car_engine_start_01, car.Transform);
        foreach (var other in npcCars) other.Object.IsActive = false;
    }

    void HandleCarTap(ITouchable touchable)
    {
        ResetTimeout();
        if (roadManager.TrafficStop || roadManager.IsCarMoving)
        {
            car.Hop();
            return;
        }
        StopSound(SFX.rcrs_grandprix_intro_loop);
        PlayMusic(SFX.rcrs_grandprix_main_loop);
        PlaySound(SFX.rem_kids_cheer);
        PlaySoundOnTransform(SFX.rcrs_car_faststart, car.Transform);
        Sound.Fire(LowerAmbienceVolumeEvent, Transform);
        hasInvitationToPlayTriggered = true;
        roadManager.IsCarMoving = true;
        car.StopEngineIdle();
        car.CarComponentBuilder.SetWheelsSpeed(WheelSpeed);
        LerpEnginePitch(enginePitch);
        Run(PlaySceneIntroduction());
    }

    // Shows that there are three lanes, until the child takes over.
    IEnumerator<Wait> PlaySceneIntroduction()
    {
        foreach (var lane in roadsLanes)
        {
            yield return Wait.Seconds(DemoSeconds);
            if (!IsActiveScene || hasUserInteracted) yield break;
            SwapCarLanes(lane);
        }
    }

    void HandleInputBoxTap(ITouchable touchable)
    {
        ResetTimeout();
        if (roadManager.TrafficStop || !car.CanSwapLanes || touchable is not Tappable_GPRX hitbox) return;
        if (!roadManager.IsCarMoving)
        {
            // It waits to be touched itself, and says so.
            car.Hop();
            return;
        }
        hasUserInteracted = true;
        if (hitbox.laneIndex != CurrentCarRoadLane) SwapCarLanes(roadsLanes[hitbox.laneIndex]);
        else car.Hop();
    }

    void HandleCarDragUpdate(ITouchable touchable, PointerEvent pointer)
    {
        ResetTimeout();
        if (roadManager.TrafficStop || car.FreezeCarRotation) return;
        if (!roadManager.IsCarMoving)
        {
            // Only a tap sets it off.
            car.Hop();
            return;
        }
        if (car.DraggingPlane.PointUnder(pointer, Camera.For(this)) is not { } point) return;
        var closest = roadsLanes.MinBy(lane => Vector3.DistanceSquared(lane, point));
        if (closest == car.RoadLane) return;
        hasUserInteracted = true;
        SwapCarLanes(closest);
    }

    void SwapCarLanes(Vector3 lane)
    {
        if (!roadManager.IsCarMoving) return;
        Sound.Fire(SwapLanesSfxEvent, car.Transform);
        car.RoadLane = lane;
        car.Carrier.MoveTo(SwapSeconds, x: lane.X);
    }

    void EndBoost()
    {
        boost?.Stop();
        if (!roadManager.IsBoosting) return;
        roadManager.IsBoosting = false;
        car.StopRainbowTrail();
        car.StopDrift();
        LerpEnginePitch(enginePitch);
    }

    void LerpEnginePitch(float target)
    {
        float from = previousEnginePitch;
        Over(ref pitchChange, enginePitchLerpDuration,
            progress => Sound.Bus(CarAudioBus).Pitch = previousEnginePitch = float.Lerp(from, target, progress));
    }
}
