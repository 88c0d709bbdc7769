using Toybox.Toys.Effects;

namespace Mobbi.FoodFun;

/// <summary>
/// The cake van. It stays in the picture while the street goes by at its <see cref="VanSpeed"/>. Presses on the driver and drags keep it
/// going, and when it has driven long enough the next customer comes.
/// </summary>
public sealed class CakeAwayVan : Component, IPointerClick, IDragBegin
{
    public const string VanLoop = "CafeVanLoop";
    public const string VanIdle = "CafeVanIdle";
    public const string Chime = "RainbowClip";
    public const string Beep = "BeepClip";
    public const string TyreSkid = "TyreSkidClip";

    /// <summary>The animator's "speed" at cruising, and the least seconds between two presses that count.⧉2</summary>
    const float MaxFloatSpeed = 1.2f;
    const float InteractionTimeOut = 2.2f;

    /// <summary>Duration of the van's surge to <see cref="maxPoint"/>, in seconds.</summary>
    const float SurgeDuration = .75f;

    /// <summary>Time that the van stays ahead after the surge of a boost, in seconds.</summary>
    const float BoostHold = 1.5f;

    public Animator animator = null!;
    public AudioSourceAsset audioAsset = null!;
    public SoundSource aSourcePitchChange = null!;
    public SoundClip engineStartClip = null!;
    public RainbowTrail rainbowBoost = null!;

    /// <summary>The puffs that it leaves behind while it drives.</summary>
    public ParticleSystem timeRateParticle = null!;

    /// <summary>What the wheels throw up when they are braked.⧉2</summary>
    public ParticleSystem brakeParticleFront = null!;
    public ParticleSystem brakeParticleBack = null!;

    /// <summary>Where it rests, where a lurch ends, and where it meets a customer.⧉3</summary>
    public Transform centerPoint = null!;
    public Transform maxPoint = null!;
    public Transform deliveryPoint = null!;

    public KeyCurve takeOffSpeedCurve = new((0, 0), (.2f, -.5f), (.7f, 1.2f), (1, 1));
    public float maxSpeed = 15;

    readonly RunToken idles = new();
    Coroutine? curve;
    Coroutine? returning;
    bool isDragged;
    bool isFirstPlay = true;
    bool rainbowTrail;
    bool isCloseToCustomer;
    double interactionTime = double.NegativeInfinity;
    Vector3 home;

    public float VanSpeed { get; private set; }

    public bool IsDriving { get; private set; }

    /// <summary>A lurch, or the way back from it, has the van.</summary>
    public bool IsDrivingOverride { get; private set; }

    static CakeAwayController Game => CakeAwayController.Instance!;

    static CakeAwayCakeLady Lady => Game.cakeAwayLady;

    static bool CanDrive => Game is { IsNewCustomer: false, IsCustomersGenerated: true };

    float WheelSpeed
    {
        get => animator.GetFloat("speed");
        set => animator.SetFloat("speed", value);
    }

    /// <summary>A press on the driver: off from a standstill; under way mostly a boost, else a lurch or a beep.</summary>
    public void StartDriving()
    {
        if (rainbowTrail || isDragged || !CanDrive) return;
        if (!IsDrivingOverride && Time.Now - interactionTime > InteractionTimeOut)
        {
            interactionTime = Time.Now;
            if (IsDriving && !isCloseToCustomer && Chance.Happens(.85f)) Boost();
            else if (!isCloseToCustomer && Chance.Happens(.75f)) Lurch();
            else CallVanBeep();
        }
        // It does nothing new so soon, but it is touched.
        else Sound.Play("sfx_tap", Transform);
        Run(InactiveTapping());
        if (IsDriving) return;
        Game.ThoughtBubblePop();
        SetDrivingVariables();
        PitchChange();
        Lady.CakeLadyStartDriving();
        Restart(ref curve, DrivingCurve(.5f, maxPoint.Position));
        DrivingSpeed();
    }

    public void StopVan()
    {
        IsDriving = false;
        WheelSpeed = 0;
        VanSpeed = 0;
        audioAsset.Stop(VanLoop, .5f);
        audioAsset.Play(VanIdle);
        aSourcePitchChange.Stop();
        animator.SetBool("isDriving", false);
        Lady.SetDriving(false);
        timeRateParticle.Stop();
    }

    /// <summary>A tap on a wheel: it stands still at once, with a squeal.</summary>
    public void Brake()
    {
        if (!IsDriving || Game.IsNewCustomer) return;
        isDragged = false;
        IsDriving = false;
        audioAsset.Play(TyreSkid);
        Lady.SetDriving(false);
        brakeParticleFront.Emit(7);
        brakeParticleBack.Emit(7);
        if (WheelSpeed > .25f)
        {
            animator.SetTrigger("brake");
            Run(BrakingSpeed());
        }
        else StopVan();
    }

    public void StartCustomerTimer()
    {
        isCloseToCustomer = false;
        Run(DrivingTimer());
    }

    public void CallVanBeep()
    {
        audioAsset.Play(Beep);
        animator.SetTrigger("beep");
    }

    public void HandleTransitionIn() => audioAsset.Play(IsDriving ? VanLoop : VanIdle);

    /// <summary>The bank of sounds falls silent by itself.</summary>
    public void HandleTransitionAway()
    {
        aSourcePitchChange.Stop();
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
        WheelSpeed = MaxFloatSpeed;
        if (!IsDriving)
        {
            Lady.CakeLadySurprise();
            PitchChange();
        }
        isDragged = true;
        SetDrivingVariables();
        Run(DragCoroutine(pointer));
        Run(EngineDragCoroutine());
    }

    protected override void OnStarted()
    {
        home = Transform.Position;
        StartCustomerTimer();
    }

    protected override void OnUpdate() => animator.RollWheelsBy(.5f * VanSpeed * Time.Delta);

    void SetDrivingVariables()
    {
        CameraEffects.Instance?.ResetCamera();
        timeRateParticle.Play();
        IsDriving = true;
        interactionTime = Time.Now;
        animator.SetBool("isDriving", true);
        Lady.SetDriving(true);
        audioAsset.Stop(VanIdle);
        audioAsset.Play(VanLoop);
    }

    void Boost()
    {
        animator.SetTrigger("speedBoost");
        Restart(ref curve, DrivingCurve(BoostHold, maxPoint.Position));
        Lady.CakeLadySurprise();
        Run(RainbowBoostTrail());
    }

    void Lurch()
    {
        aSourcePitchChange.PlayOneShot(engineStartClip);
        Lady.CakeLadySurprise();
        Restart(ref curve, DrivingCurve(.5f, maxPoint.Position.Add(x: -.5f)));
    }

    IEnumerator<Wait> DrivingCurve(float centerPointDelay, Vector3 targetPosition)
    {
        var start = Transform.Position;
        IsDrivingOverride = true;
        yield return Over(SurgeDuration, progress =>
        {
            Transform.Position = Vector3.Lerp(start, targetPosition, progress).Add(x: .5f * takeOffSpeedCurve.Evaluate(progress));
            VanSpeed = float.Lerp(VanSpeed, maxSpeed + 20, Time.Delta);
            WheelSpeed = float.Lerp(WheelSpeed, 1.4f, Time.Delta);
        }, asLongAs: () => IsDriving);
        yield return Wait.Seconds(centerPointDelay);
        Restart(ref returning, ReturnToCenter());
    }

    Coroutine DrivingSpeed() =>
        Over(1, progress => WheelSpeed = MathF.Abs(takeOffSpeedCurve.Evaluate(progress)), asLongAs: () => IsDriving);

    IEnumerator<Wait> ReturnToCenter()
    {
        var start = Transform.Position;
        IsDrivingOverride = true;
        try
        {
            yield return Over(1.25f, progress =>
            {
                Transform.Position = Vector3.Lerp(start, centerPoint.Position, progress);
                VanSpeed = float.Lerp(VanSpeed, maxSpeed, progress);
                WheelSpeed = float.Lerp(1.4f, MaxFloatSpeed, progress);
            }, asLongAs: () => IsDriving);
        }
        finally { IsDrivingOverride = false; }
    }

    /// <summary>Four seconds without a press, and the van rolls out in two.</summary>
    IEnumerator<Wait> InactiveTapping()
    {
        var run = idles.Next();
        yield return Wait.Seconds(4);
        if (run.IsNewest) Run(SlowDownVan(run));
    }

    IEnumerator<Wait> SlowDownVan(RunToken.RunOf run)
    {
        while (run.IsNewest && IsDrivingOverride) yield return Wait.Frame;
        yield return Over(2, progress =>
        {
            WheelSpeed = 1 - progress;
            VanSpeed = WheelSpeed * maxSpeed;
        }, asLongAs: () => run.IsNewest && IsDriving && !Game.IsNewCustomer);
        if (!IsDriving || Game.IsNewCustomer) yield break;
        if (run.IsNewest) StopVan();
        // A press has come just in time.
        else if (!IsDrivingOverride) VanSpeed = maxSpeed;
    }

    IEnumerator<Wait> BrakingSpeed()
    {
        yield return Over(.2f, progress =>
        {
            WheelSpeed = 1 - progress;
            VanSpeed = WheelSpeed * maxSpeed;
        }, asLongAs: () => !IsDriving);
        // Driven on at once, it may be on its way to a customer already.
        if (!IsDriving) StopVan();
    }

    IEnumerator<Wait> DrivingTimer()
    {
        float duration = isFirstPlay ? 3.5f : Chance.Range(5, 8f);
        for (float time = 0; time <= duration; time += IsDriving && Game.IsActiveScene ? Time.Delta : 0)
        {
            isCloseToCustomer = time / duration > .75f;
            yield return Wait.Frame;
        }
        yield return Wait.Until(() => IsDriving && !IsDrivingOverride && Game.HasCustomerLeft);
        isDragged = false;
        isFirstPlay = false;
        Run(DecreaseVanSpeed());
        DriveToDeliveryPoint();
        Game.NewCustomer();
    }

    IEnumerator<Wait> DecreaseVanSpeed()
    {
        float wheel = WheelSpeed;
        float start = VanSpeed;
        yield return Over(4, progress =>
        {
            VanSpeed = float.Lerp(start, 8, progress);
            WheelSpeed = Math.Clamp(wheel - progress, .4f, MaxFloatSpeed);
        }, asLongAs: () => IsDriving);
    }

    Coroutine DriveToDeliveryPoint()
    {
        returning?.Stop();
        var start = Transform.Position;
        return Over(1.75f, progress => Transform.Position = Vector3.Lerp(start, deliveryPoint.Position, progress));
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        IsDrivingOverride = false;
        returning?.Stop();
        curve?.Stop();
        idles.Cancel();
        while (isDragged && pointer.IsDown)
        {
            if (DragPlane.Through(home).PointUnder(pointer, Camera.Main) is { } point)
                Transform.Position =
                    Blend.Lerp(Transform.Position, home.With(x: Math.Clamp(point.X, home.X - 2, home.X + 2)), 7.5f * Time.Delta);
            yield return Wait.Frame;
        }
        isDragged = false;
        if (Game.IsNewCustomer) yield break;
        Run(InactiveTapping());
        Restart(ref returning, ReturnToCenter());
    }

    /// <summary>The faster the finger moves the van, the higher the engine sings.</summary>
    IEnumerator<Wait> EngineDragCoroutine()
    {
        aSourcePitchChange.Clip = engineStartClip;
        aSourcePitchChange.Loops = true;
        aSourcePitchChange.Play();
        for (float before = Transform.Position.X; isDragged;)
        {
            aSourcePitchChange.Pitch = MathF.Min(6 * MathF.Abs(Transform.Position.X - before), 2);
            before = Transform.Position.X;
            yield return Wait.Seconds(.05f);
        }
        aSourcePitchChange.Loops = false;
        aSourcePitchChange.Stop();
        aSourcePitchChange.Pitch = 1;
    }

    Coroutine PitchChange()
    {
        aSourcePitchChange.Clip = engineStartClip;
        aSourcePitchChange.Play();
        return Over(1.25f, progress => aSourcePitchChange.Pitch = float.Lerp(1, 1.8f, progress), onComplete: () =>
        {
            aSourcePitchChange.Stop();
            aSourcePitchChange.Pitch = 1;
        });
    }

    // Shows the rainbow for the whole boost, even if a drag interrupts the van's movement.
    IEnumerator<Wait> RainbowBoostTrail()
    {
        rainbowTrail = true;
        audioAsset.Play(Chime);
        rainbowBoost.Show(.6f, wave: .2f);
        yield return Wait.While(() => IsDriving, atMost: SurgeDuration + BoostHold);
        rainbowTrail = false;
        rainbowBoost.Hide(1);
    }
}
