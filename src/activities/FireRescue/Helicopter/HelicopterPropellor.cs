using R3;
using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;
using State = Mobbi.FireRescue.HelicopterController.HelicopterStateID;

namespace Mobbi.FireRescue;

/// <summary>
/// Helicopter rotor that the player can tap or flick. On the ground with a pilot on board, each tap makes the helicopter hop, and the third
/// tap or a strong flick triggers take-off. Without a pilot, only the rotor spins.
/// </summary>
public sealed class HelicopterPropellor : Component
{
    /// <summary>Maximum rotor speed, in degrees per frame.</summary>
    internal const float maxPropellorSpeed = 14;

    /// <summary>Main rotor, which spins around its z axis.</summary>
    public Transform propeller = null!;

    /// <summary>Tail rotor, which spins at the same speed as the main rotor.</summary>
    public Transform tailRotor = null!;

    readonly FlyingRotor flyingRotor;
    readonly TakeOffTaps taps = new();
    MobbiTouchInput touchInput = null!;
    IDisposable? sceneChanges;
    Coroutine? spinning;
    bool isLongPress;
    bool isInteractive;
    Flick flick;

    public HelicopterPropellor() => flyingRotor = new(this);

    public static HelicopterPropellor Instance { get; private set; } = null!;

    /// <summary>Strength of the helicopter's next hop. Increases with each tap on the rotor.</summary>
    public float TapMultiplier => taps.Strength;

    /// <summary>Whether the rotor accepts taps. False until it has come to rest after the previous tap.</summary>
    public bool IsInteractive => isInteractive;

    HelicopterController Helicopter => HelicopterController.Instance!;

    bool IsGrounded => Helicopter.HelicopterState == State.Grounded;

    bool HasPilot => Helicopter.ActivePassenger;

    bool CountsTaps => isInteractive && !taps.AreEnough && IsGrounded;

    /// <summary>Registers a tap on the rotor of the grounded helicopter, which then hops or takes off.</summary>
    public void IncreaseTapCount()
    {
        if (!CountsTaps) return;
        if (HasPilot) taps.Add();
        StartTapSpin();
        TakeOffOrHop();
    }

    /// <summary>Keeps the rotor spinning until the pilot has left the helicopter.</summary>
    public void StartPropellor() => flyingRotor.Start();

    /// <summary>Slows the rotor to a stop.</summary>
    public void StopPropellor() => flyingRotor.Stop();

    public void ResetPropellor()
    {
        taps.Reset();
        StopPropellor();
    }

    internal void Turn(float degrees)
    {
        propeller.Rotate(z: degrees);
        tailRotor.Rotate(x: degrees);
    }

    protected override void OnCreated()
    {
        Instance = this;
        touchInput = this.Require<MobbiTouchInput>();
        touchInput.OnTouchOrLenientTap += HandleTouch;
        sceneChanges = HelicopterHighSceneController.SceneChangeObservable.Subscribe(HandleSceneChange);
    }

    protected override void OnStarted() => isInteractive = true;

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
        touchInput.OnTouchOrLenientTap -= HandleTouch;
        sceneChanges?.Dispose();
    }

    void HandleSceneChange(SceneChangeState state)
    {
        if (state == SceneChangeState.In && HelicopterController.Instance is { IsFlying: true }) flyingRotor.PlayFlyingLoop();
        else if (state == SceneChangeState.Out) flyingRotor.StopFlyingLoop();
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.LongPressEnd) isLongPress = false;
        if (IsGrounded) HandleTouchOnGround(pointer, type);
        // In flight, a touch on the rotor steers the helicopter.
        else HelicopterPointerNavigationController.Steer(pointer, value, type);
    }

    void HandleTouchOnGround(PointerEvent? pointer, MobbiTouchInputType type)
    {
        switch (type)
        {
            case MobbiTouchInputType.Tap when isInteractive: HandleTap(); break;
            case MobbiTouchInputType.DragBegin when isInteractive: spinning?.Stop(); break;
            case MobbiTouchInputType.DragUpdate: Turn(-flick.Track(pointer!)); break;
            // A drag that is only a slip of the finger counts as a tap.
            case MobbiTouchInputType.DragEnd when !pointer!.MayBeTap: HandleFlick(); break;
            case MobbiTouchInputType.LongPressBegin when isInteractive && HasPilot: HandleLongPress(); break;
        }
    }

    void HandleTap()
    {
        if (HasPilot) IncreaseTapCount();
        else StartTapSpin();
    }

    void HandleFlick()
    {
        // Conversion of the finger's speed into a multiplier of the rotor's speed.
        const float SpeedFactor = .03f;
        const float MaxMultiplier = 2;
        float multiplier = -Math.Clamp(flick.Speed * SpeedFactor, -MaxMultiplier, MaxMultiplier);
        if (HasPilot) DragPropellorStart(multiplier);
        else StartSpin(SpinAndSlowDown(multiplier));
    }

    // Starts the rotor's reaction to a long press. The press also counts as a tap when the finger is lifted, because small children press
    // slowly.
    void HandleLongPress()
    {
        isLongPress = true;
        StartSpin(SpinWhileHeld());
    }

    void DragPropellorStart(float speed)
    {
        if (!CountsTaps) return;
        taps.ReplaceWithFlick(MathF.Abs(speed));
        StartSpin(SpinAndSlowDown(speed));
        TakeOffOrHop();
    }

    void TakeOffOrHop()
    {
        if (taps.AreEnough) Helicopter.StartTakeOff();
        else Helicopter.TapTakeOffHop();
    }

    void StartTapSpin() => StartSpin(SpinAndSlowDown(TapMultiplier * 2));

    void StartSpin(IEnumerator<Wait> steps) => Restart(ref spinning, steps);

    IEnumerator<Wait> SpinAndSlowDown(float multiplier)
    {
        isInteractive = false;
        Sound.RaiseEvent(AudioId.HelicopterBlades, Transform);
        yield return Over(2, t => Turn(maxPropellorSpeed * (1 - Easing.Quadratic.Out(t)) * multiplier),
            onComplete: () => isInteractive = true);
    }

    // Plays the rotor's tap animation, which pauses after a quarter of its length while the finger is held down.
    IEnumerator<Wait> SpinWhileHeld()
    {
        const float SpinSeconds = 3;
        const float HeldProgress = .25f;
        float extraSpeed = HasPilot ? .05f : .2f;
        float time = 0;
        while (time <= SpinSeconds || isLongPress)
        {
            float progress = time / SpinSeconds;
            Turn(maxPropellorSpeed * (extraSpeed * MathF.Sin(MathF.PI * progress) + 1 - Easing.Quadratic.Out(progress)));
            bool isPaused = isLongPress && progress > HeldProgress;
            if (isPaused) time = HeldProgress * SpinSeconds;
            time += Time.Delta;
            yield return Wait.NextFrame;
        }
    }
}
