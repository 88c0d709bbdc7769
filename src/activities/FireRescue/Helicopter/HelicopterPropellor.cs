using R3;
using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;
using State = Mobbi.FireRescue.HelicopterController.HelicopterStateID;

namespace Mobbi.FireRescue;

/// <summary>
/// The rotor, which is also the starter: each tap lets the helicopter hop, and the third one, or a strong flick, lets it fly.
/// </summary>
public sealed class HelicopterPropellor : Component
{
    // Degrees in a frame.
    const float maxPropellorSpeed = 14;
    const float flyingPropellorSpeed = 14;
    const float hoverPropellorSpeed = 8;

    const int tapTakeOffAmount = 3;

    /// <summary>It turns around its own z axis.</summary>
    public Transform propeller = null!;

    /// <summary>The small one at the tail goes round with it.</summary>
    public Transform tailRotor = null!;

    MobbiTouchInput touchInput = null!;
    IDisposable? sceneChanges;
    Coroutine? spinning;
    Coroutine? tapAnswer;
    bool isLongPress;
    bool isInteractive;
    bool isPlayingFlyingLoop;
    float propellorSpeed;
    float propellorTargetSpeed;
    float tapCount = 1;
    Flick flick;

    public static HelicopterPropellor Instance { get; private set; } = null!;

    /// <summary>How strong the next hop is.</summary>
    public float TapMultiplier => tapCount / tapTakeOffAmount;

    /// <summary>It has come to rest after a tap, and the next one counts.</summary>
    public bool IsInteractive => isInteractive;

    HelicopterController Helicopter => HelicopterController.Instance!;

    bool IsGrounded => Helicopter.HelicopterState == State.Grounded;

    bool CanCount => isInteractive && tapCount <= tapTakeOffAmount && IsGrounded;

    /// <summary>A tap on the helicopter while it stands.</summary>
    public void IncreaseTapCount()
    {
        if (!CanCount) return;
        if (Helicopter.ActivePassenger) tapCount++;
        Tap(TapCoroutine(TapMultiplier * 2));
        TakeOffOrHop();
    }

    public void StartPropellor() => Spin(PropellorCoroutine());

    public void StopPropellor() => Spin(StopPropellorCoroutine());

    public void ResetPropellor()
    {
        tapCount = 1;
        StopPropellor();
    }

    protected override void OnCreated()
    {
        Instance = this;
        touchInput = this.Require<MobbiTouchInput>();
        touchInput.OnPlainTouch += HandleTouch;
        sceneChanges = HelicopterHighSceneController.SceneChangeObservable.Subscribe(HandleSceneChange);
    }

    protected override void OnStarted() => isInteractive = true;

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
        touchInput.OnPlainTouch -= HandleTouch;
        sceneChanges?.Dispose();
    }

    void HandleSceneChange(SceneChangeState state)
    {
        if (state == SceneChangeState.In && HelicopterController.Instance is { IsFlying: true }) PlayFlyingLoop();
        else if (state == SceneChangeState.Out) StopFlyingLoop();
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.LongPressEnd) isLongPress = false;
        // In flight there is nothing to start, and the rotor is not in the way of a finger that steers.
        if (!IsGrounded)
        {
            HelicopterPointerNavigationController.Steer(pointer, value, type);
            return;
        }
        switch (type)
        {
            case MobbiTouchInputType.Tap when isInteractive:
                if (Helicopter.ActivePassenger) IncreaseTapCount();
                else Tap(TapCoroutine(TapMultiplier * 2));
                break;

            case MobbiTouchInputType.DragBegin when isInteractive: tapAnswer?.Stop(); break;

            case MobbiTouchInputType.DragUpdate: Turn(-flick.Follow(pointer!)); break;

            case MobbiTouchInputType.DragEnd:
                float speed = -Math.Clamp(flick.Speed * .03f, -2, 2);
                if (Helicopter.ActivePassenger) DragPropellorStart(speed);
                else Tap(TapCoroutine(speed));
                break;

            case MobbiTouchInputType.LongPressBegin when isInteractive && Helicopter.ActivePassenger:
                // Lifted, the finger has tapped it all the same: small hands that press slowly take off, too.
                isLongPress = true;
                Tap(LongPressCoroutine());
                break;
        }
    }

    void DragPropellorStart(float speed)
    {
        if (!CanCount) return;
        tapCount = !Helicopter.ActivePassenger || MathF.Abs(speed) <= 1 ? 1 : MathF.Abs(speed) <= 1.6f ? 2 : tapTakeOffAmount + 1;
        Tap(TapCoroutine(speed));
        TakeOffOrHop();
    }

    void TakeOffOrHop()
    {
        if (tapCount > tapTakeOffAmount) Helicopter.StartTakeOff();
        else Helicopter.TapTakeOffHop();
    }

    void Spin(IEnumerator<Wait> steps)
    {
        Restart(ref spinning, steps);
    }

    void Tap(IEnumerator<Wait> steps)
    {
        Restart(ref tapAnswer, steps);
    }

    void Turn(float degrees)
    {
        propeller.Rotate(z: degrees);
        tailRotor.Rotate(x: degrees);
    }

    void PlayFlyingLoop()
    {
        if (isPlayingFlyingLoop) return;
        isPlayingFlyingLoop = true;
        Sound.Fire(AudioId.FlyingLoop, Transform);
    }

    void StopFlyingLoop()
    {
        if (!isPlayingFlyingLoop) return;
        isPlayingFlyingLoop = false;
        Sound.Fire(AudioId.StopFlyingLoop, Transform);
    }

    IEnumerator<Wait> TapCoroutine(float multiplier)
    {
        isInteractive = false;
        Sound.Fire(AudioId.HelicopterBlades, Transform);
        yield return Over(2, t => Turn(maxPropellorSpeed * (1 - Easing.Quadratic.Out(t)) * multiplier),
            onComplete: () => isInteractive = true);
    }

    // Held, it stays at a quarter of the way to rest.
    IEnumerator<Wait> LongPressCoroutine()
    {
        const float Length = 3;
        float swell = Helicopter.ActivePassenger ? .05f : .2f;
        float time = 0;
        while (time <= Length || isLongPress)
        {
            float progress = time / Length;
            if (isLongPress && progress > .25f) time = .25f * Length;
            Turn(maxPropellorSpeed * (swell * MathF.Sin(MathF.PI * progress) + 1 - Easing.Quadratic.Out(progress)));
            time += Time.Delta;
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> PropellorCoroutine()
    {
        PlayFlyingLoop();
        while (Helicopter.ActivePassenger)
        {
            bool isHasty = Helicopter.IsUserInteraction || Helicopter.HelicopterState == State.TakingOff;
            propellorTargetSpeed = isHasty ? flyingPropellorSpeed : hoverPropellorSpeed;
            propellorSpeed = Math.Clamp(propellorSpeed.MoveToward(propellorTargetSpeed, 10 * Time.Delta), 0, maxPropellorSpeed);
            Turn(propellorSpeed);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> StopPropellorCoroutine()
    {
        float from = propellorSpeed;
        yield return Over(3, t =>
        {
            propellorSpeed = Math.Clamp((1 - t) * from, 0, maxPropellorSpeed);
            Turn(propellorSpeed);
        }, onComplete: StopFlyingLoop);
    }
}
