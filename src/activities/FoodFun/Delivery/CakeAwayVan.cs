using Toybox.Toys.Effects;

namespace Mobbi.FoodFun;

/// <summary>
/// Cake van, which stays on-screen while the street scrolls past at <see cref="VanSpeed"/>. The player keeps it moving by pressing the
/// driver or dragging the van. The next customer arrives after a certain driving time.
/// </summary>
public sealed class CakeAwayVan : Component, IPointerClick, IDragBegin
{
    public const string VanLoop = "CafeVanLoop";
    public const string VanIdle = "CafeVanIdle";
    public const string Chime = "RainbowClip";
    public const string Beep = "BeepClip";
    public const string TyreSkid = "TyreSkidClip";

    /// <summary>Value of the animator's "speed" parameter at normal driving speed.</summary>
    internal const float CruisingWheelSpeed = 1.2f;

    /// <summary>Time that the van stays ahead of its normal position after a boost, in seconds.</summary>
    const float BoostHoldSeconds = 1.5f;

    const int BrakePuffCount = 7;

    const string SpeedParameter = "speed";
    const string IsDrivingParameter = "isDriving";

    public Animator animator = null!;
    public AudioSourceAsset audioAsset = null!;
    public SoundSource aSourcePitchChange = null!;
    public SoundClip engineStartClip = null!;
    public RainbowTrail rainbowBoost = null!;

    /// <summary>Smoke behind the moving van.</summary>
    public ParticleSystem timeRateParticle = null!;

    /// <summary>Dust at the front wheel when the van brakes.</summary>
    public ParticleSystem brakeParticleFront = null!;

    /// <summary>Dust at the rear wheel when the van brakes.</summary>
    public ParticleSystem brakeParticleBack = null!;

    /// <summary>The van's normal position on the screen.</summary>
    public Transform centerPoint = null!;

    /// <summary>The van's position on the screen after surging ahead.</summary>
    public Transform maxPoint = null!;

    /// <summary>The van's position on the screen when it meets a customer.</summary>
    public Transform deliveryPoint = null!;

    /// <summary>Easing curve for the van's surge, with a slight pull-back at the start and an overshoot at the end.</summary>
    public KeyframeCurve takeOffSpeedCurve = new((0, 0), (.2f, -.5f), (.7f, 1.2f), (1, 1));

    public float maxSpeed = 15;

    readonly VanEngineSound engineSound;
    readonly GenerationCounter idlePeriods = new();
    VanMovement movement = null!;
    Coroutine? rainbowTrail;
    bool isDragged;
    bool isFirstPlay = true;
    bool isCloseToCustomer;

    /// <summary>Game time of the last press on the driver that had an effect, in seconds.</summary>
    double interactionTime = double.NegativeInfinity;

    public CakeAwayVan() => engineSound = new(this);

    /// <summary>Scrolling speed of the street past the van, in units per second.</summary>
    public float VanSpeed { get; internal set; }

    public bool IsDriving { get; private set; }

    /// <summary>Whether the van is surging ahead or returning to its normal position.</summary>
    public bool IsDrivingOverride { get; internal set; }

    internal float WheelSpeed
    {
        get => animator.GetFloat(SpeedParameter);
        set => animator.SetFloat(SpeedParameter, value);
    }

    static CakeAwayController Game => CakeAwayController.Instance!;

    static CakeAwayCakeLady Lady => Game.cakeAwayLady;

    static bool CanDrive => Game is { IsNewCustomer: false, IsCustomersGenerated: true };

    /// <summary>Whether the van is driving with no customer in sight.</summary>
    bool IsCruising => IsDriving && !Game.IsNewCustomer;

    bool HasRainbowTrail => rainbowTrail is { IsRunning: true };

    protected override void OnStarted()
    {
        movement = new(this);
        StartCustomerTimer();
    }

    /// <summary>
    /// Handles a press on the driver. Starts the van if it is stationary. Otherwise, the van speeds up, lurches or honks.
    /// </summary>
    public void StartDriving()
    {
        // Cooldown after a press on the driver, during which further presses have no effect, in seconds.
        const float InteractionTimeOut = 2.2f;
        if (HasRainbowTrail || isDragged || !CanDrive) return;
        bool canReact = !IsDrivingOverride && Time.Now - interactionTime > InteractionTimeOut;
        if (canReact) ReactToPress();
        else Sound.Play("sfx_tap", Transform);
        RunCoroutine(InactiveTapping());
        if (!IsDriving) SetOff();
    }

    void ReactToPress()
    {
        // Probability that a press on the driver gives a moving van a boost.
        const float BoostChance = .85f;
        // Probability that a press on the driver makes the van lurch, if the van gets no boost.
        const float LurchChance = .75f;
        interactionTime = Time.Now;
        if (IsDriving && !isCloseToCustomer && GameRandom.Happens(BoostChance)) Boost();
        else if (!isCloseToCustomer && GameRandom.Happens(LurchChance)) Lurch();
        else CallVanBeep();
    }

    void Boost()
    {
        animator.SetTrigger("speedBoost");
        movement.Surge(maxPoint.Position, BoostHoldSeconds);
        Lady.CakeLadySurprise();
        Restart(ref rainbowTrail, RainbowBoostTrail());
    }

    /// <summary>
    /// Coroutine that shows the rainbow trail for the full duration of a boost, even if a drag interrupts the van's movement.
    /// </summary>
    IEnumerator<Wait> RainbowBoostTrail()
    {
        audioAsset.Play(Chime);
        rainbowBoost.Show(seconds: .6f, waveHeight: .2f);
        yield return Wait.While(() => IsDriving, timeout: VanMovement.SurgeDuration + BoostHoldSeconds);
        rainbowBoost.Hide(1);
    }

    void Lurch()
    {
        engineSound.RevOnce();
        Lady.CakeLadySurprise();
        movement.Surge(maxPoint.Position.Add(x: -.5f), holdSeconds: .5f);
    }

    /// <summary>Coroutine that lets the van roll to a stop if the player has not pressed the driver for a while.</summary>
    IEnumerator<Wait> InactiveTapping()
    {
        // Delay after the last press on the driver before the van starts to roll to a stop, in seconds.
        const float IdleSeconds = 4;
        var idlePeriod = idlePeriods.StartNew();
        yield return Wait.Seconds(IdleSeconds);
        if (idlePeriod.IsCurrent) RunCoroutine(SlowDownVan(idlePeriod));
    }

    IEnumerator<Wait> SlowDownVan(GenerationCounter.Generation idlePeriod)
    {
        const float IdleBrakingSeconds = 2;
        while (idlePeriod.IsCurrent && IsDrivingOverride) yield return Wait.NextFrame;
        yield return Over(IdleBrakingSeconds, SetBrakingProgress, asLongAs: () => idlePeriod.IsCurrent && IsCruising);
        if (!IsCruising) yield break;
        // The player may have pressed the driver while the van was rolling to a stop.
        if (idlePeriod.IsCurrent) StopVan();
        else if (!IsDrivingOverride) VanSpeed = maxSpeed;
    }

    void SetBrakingProgress(float progress)
    {
        WheelSpeed = 1 - progress;
        VanSpeed = WheelSpeed * maxSpeed;
    }

    void SetOff()
    {
        Game.ThoughtBubblePop();
        SetDrivingVariables();
        engineSound.RevUp();
        Lady.CakeLadyStartDriving();
        movement.Surge(maxPoint.Position, holdSeconds: .5f);
        DrivingSpeed();
    }

    void SetDrivingVariables()
    {
        CameraEffects.Instance?.ResetCamera();
        timeRateParticle.Play();
        SetDriving(true);
        interactionTime = Time.Now;
        animator.SetBool(IsDrivingParameter, true);
        audioAsset.Stop(VanIdle);
        audioAsset.Play(VanLoop);
    }

    void SetDriving(bool value)
    {
        IsDriving = value;
        Lady.SetDriving(value);
    }

    Coroutine DrivingSpeed() =>
        Over(1, progress => WheelSpeed = MathF.Abs(takeOffSpeedCurve.Evaluate(progress)), asLongAs: () => IsDriving);

    public void StopVan()
    {
        SetDriving(false);
        WheelSpeed = 0;
        VanSpeed = 0;
        audioAsset.Stop(VanLoop, fadeDuration: .5f);
        audioAsset.Play(VanIdle);
        engineSound.Stop();
        animator.SetBool(IsDrivingParameter, false);
        timeRateParticle.Stop();
    }

    /// <summary>
    /// Stops the van immediately with squealing tyres. Called when the player taps a wheel. While another finger drags the van, it only
    /// honks.
    /// </summary>
    public void Brake()
    {
        // Value of the animator's speed parameter above which braking wheels skid.
        const float MinSkidSpeed = .25f;
        if (!IsCruising) return;
        if (isDragged)
        {
            CallVanBeep();
            return;
        }
        SetDriving(false);
        audioAsset.Play(TyreSkid);
        brakeParticleFront.Emit(BrakePuffCount);
        brakeParticleBack.Emit(BrakePuffCount);
        if (WheelSpeed > MinSkidSpeed)
        {
            animator.SetTrigger("brake");
            RunCoroutine(BrakingSpeed());
        }
        else StopVan();
    }

    IEnumerator<Wait> BrakingSpeed()
    {
        const float BrakingSeconds = .2f;
        yield return Over(BrakingSeconds, SetBrakingProgress, asLongAs: () => !IsDriving);
        // The van may have started again in the meantime.
        if (!IsDriving) StopVan();
    }

    public void StartCustomerTimer()
    {
        isCloseToCustomer = false;
        RunCoroutine(DrivingTimer());
    }

    /// <summary>Coroutine that brings in the next customer after a few seconds of driving.</summary>
    IEnumerator<Wait> DrivingTimer()
    {
        // Fraction of the drive after which the van counts as close to the customer.
        const float CloseFraction = .75f;
        float duration = isFirstPlay ? 3.5f : GameRandom.Range(5, 8f);
        float time = 0;
        while (time <= duration)
        {
            isCloseToCustomer = time / duration > CloseFraction;
            yield return Wait.NextFrame;
            if (IsDriving && Game.IsActiveScene) time += Time.Delta;
        }
        yield return Wait.Until(() => IsDriving && !IsDrivingOverride && Game.HasMoreCustomers);
        isDragged = false;
        isFirstPlay = false;
        RunCoroutine(DecreaseVanSpeed());
        movement.DriveToDeliveryPoint();
        Game.NewCustomer();
    }

    IEnumerator<Wait> DecreaseVanSpeed()
    {
        // Speed to which the van slows down when it approaches a customer, in units per second.
        const float ApproachSpeed = 8;
        // Time that the van takes to slow down for a customer, in seconds.
        const float SlowingSeconds = 4;
        float startWheelSpeed = WheelSpeed;
        float startSpeed = VanSpeed;
        yield return Over(SlowingSeconds, progress =>
        {
            VanSpeed = float.Lerp(startSpeed, ApproachSpeed, progress);
            WheelSpeed = Math.Clamp(startWheelSpeed - progress, .4f, CruisingWheelSpeed);
        }, asLongAs: () => IsDriving);
    }

    public void CallVanBeep()
    {
        audioAsset.Play(Beep);
        animator.SetTrigger("beep");
    }

    public void HandleTransitionIn() => audioAsset.Play(IsDriving ? VanLoop : VanIdle);

    /// <summary>
    /// Ends any drag of the van, and stops sounds that are not part of <see cref="audioAsset"/>. Called when the player leaves.
    /// </summary>
    public void HandleTransitionAway()
    {
        engineSound.Stop();
        isDragged = false;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging && pointer.Pressed == Object) CallVanBeep();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (isDragged || !CanDrive) return;
        VanSpeed = maxSpeed;
        WheelSpeed = CruisingWheelSpeed;
        if (!IsDriving)
        {
            Lady.CakeLadySurprise();
            engineSound.RevUp();
        }
        isDragged = true;
        SetDrivingVariables();
        RunCoroutine(DragCoroutine(pointer));
        RunCoroutine(engineSound.EngineDragCoroutine(asLongAs: () => isDragged));
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        movement.Cancel();
        idlePeriods.Cancel();
        while (isDragged && pointer.IsDown)
        {
            movement.FollowPointer(pointer);
            yield return Wait.NextFrame;
        }
        isDragged = false;
        if (Game.IsNewCustomer) yield break;
        RunCoroutine(InactiveTapping());
        movement.ReturnToNormalPosition();
    }

    protected override void OnUpdate() => animator.RollWheelsBy(.5f * VanSpeed * Time.Delta);
}
