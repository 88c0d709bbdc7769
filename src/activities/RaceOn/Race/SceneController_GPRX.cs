namespace Mobbi.RacingCars;

/// <summary>
/// Race scene controller. At the green light, the player starts the car with a tap, and then changes lanes on an endless road to collect
/// stars and avoid obstacles. After ten stars, the finish line appears.
/// </summary>
public sealed class SceneController_GPRX : AbstractSceneController<SceneController_GPRX>
{
    const string LowerAmbienceVolumeEvent = "lower_grandprix_ambience_volume";

    /// <summary>Wheel speed while the car is driving, as in <see cref="CarWheels.speed"/>.</summary>
    const float WheelSpeed = 30;

    /// <summary>Maximum absence of the player after which the race resumes, in seconds. After a longer absence, it restarts.</summary>
    const float ResetGracePeriod = 5;

    /// <summary>Pitch multiplier of the engine sound while the car is waiting at the traffic light.</summary>
    public float engineIdlePitch = .7f;

    /// <summary>Pitch multiplier of the engine sound at normal speed.</summary>
    public float enginePitch = 1;

    /// <summary>Pitch multiplier of the engine sound during a speed boost.</summary>
    public float engineTurboPitch = 1.5f;

    /// <summary>Duration of a gradual change in the engine pitch, in seconds.</summary>
    public float enginePitchLerpDuration = 1;

    public Car_GPRX car = null!;

    /// <summary>Rivals on the starting grid, who are left behind when the race starts.</summary>
    public CarNPC_GPRX[] npcCars = [];

    public RoadManager_GPRX roadManager = null!;
    public ScreenSplatEffect_GPRX splatEffect = null!;
    public CollectableUITransitionController_GPRX starPanel = null!;
    public CollectableManager_GPRX collectableManager = null!;

    /// <summary>Positions of the player's car in the left, right and centre lanes, in this order.</summary>
    public Vector3[] roadsLanes = [new(-3.5f, .15f, -19), new(3.5f, .15f, -19), new(0, .15f, -19)];

    readonly EngineSound engineSound;
    readonly LaneSteering steering;
    readonly SpeedBoost speedBoost;
    readonly RaceIntro raceIntro;
    readonly PassingCars passingCars;
    Coroutine? resetTimer;

    // Whether the player has started the race.
    bool hasInvitationToPlayTriggered;

    // Whether the race restarts when the player returns to the sub-scene.
    bool shouldResetScene;

    public SceneController_GPRX()
    {
        engineSound = new(this);
        steering = new(this);
        speedBoost = new(this, engineSound);
        raceIntro = new(this, engineSound);
        passingCars = new(this);
    }

    /// <summary>Index of the player's current lane in <see cref="roadsLanes"/>.</summary>
    public int CurrentCarRoadLane => Array.IndexOf(roadsLanes, car.RoadLane);

    /// <summary>Whether the player's car is driving. False before the start and while the player is in another sub-scene.</summary>
    public bool IsRacing => roadManager.IsCarMoving;

    internal SubSceneCamera SceneCamera => SubSceneSession.FindFor(this).Camera;

    public override void HandleTimeOut()
    {
        PlaySound(SFX.rem_mobbi_prompt_01);
        car.Hop();
    }

    /// <summary>
    /// Starts a speed boost, or restarts its timer if one is already active. It doubles the speed for a few seconds and shows a rainbow
    /// trail behind the car.
    /// </summary>
    public void TriggerSpeedBooster() => speedBoost.Start();

    public void TriggerPuddleHit(Colour colour, float jumpPower)
    {
        splatEffect.ShowSplat(colour);
        bool isPassingCarDue = passingCars.RollForCar();
        car.HitPuddle(jumpPower, disableMovement: isPassingCarDue);
        if (isPassingCarDue) passingCars.SendCar();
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

    /// <summary>Lets the player start the race. Called when the traffic light turns green.</summary>
    public void ResetTrafficStop()
    {
        roadManager.TrafficStop = false;
        car.Hop();
    }

    /// <summary>Counts a collected star. Called when the player's car hits a star.</summary>
    public void CollectStart() => collectableManager.Collect();

    /// <summary>
    /// Stops a pile of tyres from scrolling with the road, so that the tyres can scatter. Called when a car hits the pile.
    /// </summary>
    public void TriggerTiresHit(Crate_GPRX crate) => roadManager.RemoveObstacle(crate);

    protected override void Prepare() => car.CarComponentBuilder.GenerateCar();

    protected override void EnterBegin()
    {
        Subscribe();
        // The confetti reads the edges of the view only once, so this must happen before the camera moves back for the intro.
        collectableManager.confettiCelebration.HandleOnTransitionComplete();
        car.CarComponentBuilder.GenerateCar();
        car.IsTouchable = false;
        PlaySound(SFX.rcrs_ambience_grandprix_loop);
        resetTimer?.Stop();
        roadManager.HandleTransitionIn();
        if (shouldResetScene) ResetRace();
        if (hasInvitationToPlayTriggered) ResumeRace();
        else raceIntro.PlaceCamera();
    }

    protected override void EnterComplete()
    {
        roadManager.HandleTransitionInComplete();
        starPanel.RevealUI();
        if (!hasInvitationToPlayTriggered) raceIntro.InvitationToPlay();
        car.IsTouchable = true;
    }

    protected override void Leave()
    {
        Unsubscribe();
        StopCoroutines();
        // This coroutine continues while the player is in another sub-scene.
        After(ref resetTimer, ResetGracePeriod, () => shouldResetScene = true);
        roadManager.HandleTransitionAway();
        roadManager.IsCarMoving = false;
        starPanel.HideUI();
        speedBoost.End();
        SceneCamera.ReturnToDefault(seconds: .4f);
        StopCar();
        StopSounds();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        car.RoadLane = roadsLanes[^1];
    }

    void StopCar()
    {
        car.StopDrift();
        car.StopEngineIdle();
        car.CarComponentBuilder.SetWheelsSpeed(0);
    }

    void StopSounds()
    {
        StopSoundOnTransform(SFX.rcrs_car_engine_loop, car.Transform);
        StopSound(SFX.rcrs_ambience_grandprix_loop);
        StopSound(SFX.rcrs_grandprix_intro_loop);
        StopSound(SFX.rcrs_grandprix_main_loop);
    }

    void Subscribe()
    {
        // The events are still subscribed if the player has left the activity directly, because Leave is not called then.
        Unsubscribe();
        car.OnTap += HandleCarTap;
        steering.Subscribe();
    }

    void Unsubscribe()
    {
        car.OnTap -= HandleCarTap;
        steering.Unsubscribe();
    }

    /// <summary>Returns the car and the road to the start after a long absence of the player.</summary>
    void ResetRace()
    {
        shouldResetScene = false;
        hasInvitationToPlayTriggered = false;
        steering.UnsubscribeLanes();
        roadManager.ResetRoad();
        car.ResetCar(roadsLanes[^1]);
        car.IsTouchable = false;
    }

    /// <summary>Resumes the race after a short absence of the player.</summary>
    void ResumeRace()
    {
        PlayMusic(SFX.rcrs_grandprix_main_loop);
        PlaySoundOnTransform(SFX.rcrs_car_engine_loop, car.Transform);
        engineSound.SetPitch(enginePitch);
        car.CarComponentBuilder.SetWheelsSpeed(WheelSpeed);
        roadManager.IsCarMoving = true;
    }

    void HandleCarTap(ITouchable touchable)
    {
        ResetTimeout();
        if (roadManager.TrafficStop || roadManager.IsCarMoving) car.Hop();
        else StartRace();
    }

    void StartRace()
    {
        StopSound(SFX.rcrs_grandprix_intro_loop);
        PlayMusic(SFX.rcrs_grandprix_main_loop);
        PlaySound(SFX.rem_kids_cheer);
        PlaySoundOnTransform(SFX.rcrs_car_faststart, car.Transform);
        Sound.RaiseEvent(LowerAmbienceVolumeEvent, Transform);
        hasInvitationToPlayTriggered = true;
        roadManager.IsCarMoving = true;
        car.StopEngineIdle();
        car.CarComponentBuilder.SetWheelsSpeed(WheelSpeed);
        engineSound.LerpEnginePitch(enginePitch, enginePitchLerpDuration);
        RunCoroutine(steering.PlaySceneIntroduction());
    }
}
