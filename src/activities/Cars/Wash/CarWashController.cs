namespace Mobbi.Cars;

/// <summary>
/// Controller of the car wash scene. Dirty cars arrive one after another, starting with the player's own car. Each car stays until it is
/// clean.
/// </summary>
public sealed class CarWashController : AbstractSceneController<CarWashController>
{
    public static class AudioId
    {
        public const string StopAllLoops = "StopAllLoops";
        public const string TyreSkid = "car_tyre_skid";
        public const string Success = "mobbi_sucess";
        public const string BubbleLoop = "BubbleLoop";
        public const string StopBubbleLoop = "StopBubbleLoop";
        public const string HoseLoop = "HoseLoop";
        public const string StopHoseLoop = "StopHoseLoop";
        public const string SplashesLoop = "SplashesLoop";
        public const string StopSplashesLoop = "StopSplashesLoop";
        public const string CelebrationKidsCheer = "CelebrationKidsCheer";
        public const string BrushTap = "BrushOnTap";
        public const string Prompt = "mobbi_prompt";
        public const string StopThisLoop = "StopThisLoop";
    }

    /// <summary>Yaw of the cars, in degrees. They drive to the right, turned slightly towards the camera.</summary>
    const float CarYaw = 98;

    /// <summary>Position where cars stop to be washed.</summary>
    public Vector3 carStopPostion;

    public GameObjectParticleBurstEmitter bubbleEmitter = null!;
    public CarWashAttendant attendant = null!;
    public CarWashBucket bucket = null!;
    public CarWashBrush brush = null!;
    public WaterStream hoseStream = null!;
    public CarWashRadio radio = null!;

    readonly ScrubbingEffects scrubbing = new();
    readonly DirtyCarChooser carChooser = new();
    readonly CarTraffic traffic;
    readonly WashPrompts prompts;
    readonly SoundLoop hoseLoop;
    readonly SoundLoop splashLoop;

    /// <summary>Whether the player is in the car wash scene.</summary>
    bool isOpen;

    public CarWashController()
    {
        traffic = new(this);
        prompts = new(this);
        hoseLoop = new(this, AudioId.HoseLoop, AudioId.StopHoseLoop);
        splashLoop = new(this, AudioId.SplashesLoop, AudioId.StopSplashesLoop);
    }

    /// <summary>Car in the washing bay or on its way there. Null while a car leaves.</summary>
    public CarWashCar? currentCar { get; private set; }

    Transform CameraTransform => Camera.GetCameraOf(this).Transform;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        isOpen = true;
        if (currentCar is null) AddNewCar(playerDefined: true);
        else if (currentCar.top.IsClean) RemoveCar(currentCar);
        else if (currentCar.HasArrived) Receive(currentCar);
    }

    public override void HandleTransitionAway()
    {
        Sound.RaiseEvent(AudioId.StopAllLoops, Transform);
        base.HandleTransitionAway();
        isOpen = false;
        hoseLoop.HandleStopped();
        splashLoop.HandleStopped();
        prompts.CancelAttendant();
        if (radio.IsOn) radio.TurnOff();
        if (currentCar is not null) currentCar.top.IsReadyToWash = false;
    }

    public override void HandleTimeOut()
    {
        prompts.PromptBrush();
        prompts.PromptAttendant(delay: 2);
    }

    public void PlayHoseLoop() => hoseLoop.Play();

    public void StopHoseLoop() => hoseLoop.Stop();

    public void PlaySplashLoop() => splashLoop.Play();

    public void StopSplashLoop() => splashLoop.Stop();

    protected override void OnStarted()
    {
        hoseStream.OnStreamHit += static hit => hit.Object.GetInParents<ICarWashSplashable>()?.Splash();
        brush.OnStartWipe += HandleWipeStart;
        brush.OnEndWipe += HandleWipeEnd;
        brush.OnTap += HandleBrushTap;
        bucket.OnTap += _ => HandleBucketTap();
        base.OnStarted();
    }

    protected override void OnUpdate() => scrubbing.Advance();

    void AddNewCar(bool playerDefined)
    {
        const float BeepDelay = .8f;
        var car = BuildCar(playerDefined);
        currentCar = car;
        ResetTimeout();
        CallAfter(BeepDelay, () =>
        {
            if (isOpen) PlayAudio(car.CarEngineBeep);
        });
        traffic.DriveIn(car, carStopPostion, onArrived: () => HandleArrival(car));
    }

    void HandleArrival(CarWashCar car)
    {
        car.HasArrived = true;
        if (isOpen) Receive(car);
    }

    /// <summary>Lets the player wash a car that has arrived in the washing bay, and makes its driver greet the player.</summary>
    void Receive(CarWashCar car)
    {
        car.top.IsReadyToWash = true;
        car.driver.Greet(CameraTransform);
        CallAfter(2, car.driver.LookAtPlayer);
        brush.SetCar(car);
        attendant.SetTargetCar(car);
        CallAfter(1.5f, prompts.PromptBrush);
        prompts.PromptAttendant(delay: 3);
        ResetTimeout();
    }

    /// <summary>Creates a dirty car.</summary>
    /// <param name="playerDefined">Whether to create the player's own car instead of a random one.</param>
    CarWashCar BuildCar(bool playerDefined)
    {
        var (driver, carBase, top) = carChooser.GetVehicleComponents(playerDefined);
        var car = Object.Scene.Add(new DirtyCar(driver, carBase, top), yaw: CarYaw).Require<CarWashCar>();
        car.top.OnClean += () => HandleCleanCar(car);
        car.top.OnTap += () => HandleCarTap(car);
        car.top.OnStartWipe += HandleWipeStart;
        car.top.OnEndWipe += HandleWipeEnd;
        car.top.OnUpdateWipe += HandleWipeUpdate;
        if (car.kind.SirenLight is { } siren) siren.EventPlaySiren += _ => PlayAudio(car.kind.carSiren.ToString());
        return car;
    }

    /// <summary>Makes a car drive off. Once it is off-screen, the next car arrives.</summary>
    void RemoveCar(CarWashCar car)
    {
        currentCar = null;
        attendant.SetTargetCar(null);
        brush.SetCar(null);
        car.top.IsReadyToWash = false;
        traffic.DriveOff(car, onGone: () =>
        {
            if (isOpen && currentCar is null) AddNewCar(playerDefined: false);
        });
    }

    void HandleWipeStart()
    {
        scrubbing.Start();
        CancelTimeout();
        prompts.CancelAttendant();
        if (GameRandom.Happens(.3f)) bubbleEmitter.BurstEmit(GameRandom.Range(2, 5));
        PlayAudio(AudioId.BubbleLoop);
    }

    void HandleWipeUpdate()
    {
        if (currentCar is not null) scrubbing.ApplyTo(currentCar);
    }

    void HandleWipeEnd()
    {
        bool isStillScrubbing = brush.draggable.IsDragging || currentCar is { top.draggable.IsDragging: true };
        if (isStillScrubbing) return;
        scrubbing.Stop();
        currentCar?.top.StopSudEmitters();
        PlayAudio(AudioId.StopBubbleLoop);
        ResetTimeout();
    }

    void HandleBrushTap()
    {
        bucket.PlaySudParticles();
        bucket.TapAnimation();
        brush.WobbleAnimation();
        HandleToolTap();
    }

    void HandleBucketTap()
    {
        brush.WobbleAnimation();
        HandleToolTap();
    }

    void HandleToolTap()
    {
        ResetTimeout();
        PlayAudio(AudioId.BrushTap);
        PlayAudio(AudioId.Prompt);
        currentCar?.StopFlies();
    }

    void HandleCarTap(CarWashCar car)
    {
        ResetTimeout();
        PlayAudio(car.CarEngineBeep);
        car.driver.Greet(CameraTransform);
    }

    void HandleCleanCar(CarWashCar car)
    {
        const float CelebrationSeconds = 3.5f;
        car.Celebrate(CameraTransform);
        car.top.FastClearSuds();
        brush.ResetBrush();
        bubbleEmitter.BurstEmit(20);
        attendant.Celebrate();
        PlayAudio(AudioId.Success);
        PlayAudio(AudioId.CelebrationKidsCheer);
        ResetTimeout();
        CallAfter(CelebrationSeconds, () =>
        {
            // While the player is away, the car stays, so that it does not drive off just when the next one arrives.
            if (isOpen && currentCar == car) RemoveCar(car);
        });
    }
}
