namespace Mobbi.AmusementPark;

/// <summary>
/// Ride that the player spins around its vertical axis, such as a carousel. A tap starts the ride or speeds it up, or stops it if it is
/// already fast. After a drag, the ride keeps spinning.
/// </summary>
class Spinner : Component, IPointerDown, IPointerUp, IDragBegin, IDrag, IDragEnd
{
    /// <summary>Time at constant speed before the ride starts to slow down, in seconds.</summary>
    const float ConstantSpeedTime = 3;

    /// <summary>
    /// Multiplier that converts the ride's rotation in the last frame of a drag (in degrees) to its speed on release (in degrees per
    /// second).
    /// </summary>
    const float FlingFactor = 50;

    /// <summary>Fade-out time of the ride's sound, in seconds.</summary>
    const float FadeTime = .25f;

    /// <summary>Angular deceleration of the ride due to friction, in degrees per second squared.</summary>
    public float angularFriction = 100;

    /// <summary>
    /// Speed that a tap gives a slow or stationary ride, in degrees per second. The sign is the direction. If the ride is already faster
    /// than this, a tap stops it.
    /// </summary>
    public float tapSpinVelocity = 100;

    /// <summary>Maximum rotation speed of the ride, in degrees per second.</summary>
    public float maxSpinVelocity = 200;

    /// <summary>Speed below which the ride stops, in degrees per second.</summary>
    public float stopSpinVelocity = 10;

    /// <summary>
    /// Speed above which a tap accelerates the ride, in degrees per second. At or below it, a tap sets the speed to
    /// <see cref="tapSpinVelocity"/>.
    /// </summary>
    public float addSpeedWhenTapSpinVelocity = 20;

    /// <summary>Relative speed increase per tap. For example, 0.5 makes the ride 50% faster.</summary>
    public float addSpeedTapPercentageVelocity = .5f;

    /// <summary>Name of the sound that plays while the ride spins. Empty for no sound.</summary>
    public string soundGroupId = "";

    PointerEvent? touchEventData;
    Coroutine? spinning;
    bool isDragging;

    /// <summary>Raised when the ride begins to spin.</summary>
    public event Action<Spinner>? OnStartSpin;

    /// <summary>Raised when a tap or the end of a drag sets the ride's speed.</summary>
    public event Action<Spinner>? EventSpin;

    /// <summary>Raised when the ride stops.</summary>
    public event Action<Spinner>? EventStop;

    /// <summary>Angular velocity of the ride, in degrees per second. The sign is the direction.</summary>
    public float SpinVelocity { get; private set; }

    public bool HasSound => soundGroupId != "";

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (touchEventData is not { IsDown: true }) touchEventData = pointer;
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer == touchEventData) Restart(ref spinning, Drag(pointer));
    }

    IEnumerator<Wait> Drag(PointerEvent pointer)
    {
        float previousVelocity = SpinVelocity;
        isDragging = true;
        SpinVelocity = 0;
        var drag = new SpinDrag(this, pointer);
        while (pointer == touchEventData && pointer.IsDown)
        {
            drag.Continue();
            yield return Wait.NextFrame;
        }
        isDragging = false;
        if (pointer.MayBeTap)
        {
            SpinVelocity = previousVelocity;
            OnTap();
        }
        else Fling(drag.LastDegrees);
        yield return Wait.For(ContinueSpinning());
    }

    // Sets the spin speed at the end of a drag, based on the ride's rotation in the last frame, in degrees.
    void Fling(float lastDegrees)
    {
        SpinVelocity = Math.Clamp(lastDegrees * FlingFactor, -maxSpinVelocity, maxSpinVelocity);
        EventSpin?.Invoke(this);
    }

    IEnumerator<Wait> ContinueSpinning()
    {
        if (MathF.Abs(SpinVelocity) <= stopSpinVelocity)
        {
            SpinVelocity = 0;
            // The sound of an earlier spin may still be playing, because the drag that ended that spin did not stop the sound.
            FadeOutSound();
            yield break;
        }
        StartSound();
        OnStartSpin?.Invoke(this);
        float time = 0;
        // Use the absolute speed, because the ride can spin in both directions.
        while (MathF.Abs(SpinVelocity) > stopSpinVelocity)
        {
            SpinVelocity = Math.Clamp(SpinVelocity, -maxSpinVelocity, maxSpinVelocity);
            Turn(Time.Delta * SpinVelocity);
            time += Time.Delta;
            bool isSlowingDown = time >= ConstantSpeedTime;
            if (isSlowingDown) SpinVelocity -= MathF.CopySign(angularFriction * Time.Delta, SpinVelocity);
            yield return Wait.NextFrame;
        }
        Stop();
    }

    public void OnDrag(PointerEvent pointer) { }

    public void OnDragEnd(PointerEvent pointer)
    {
        if (pointer == touchEventData) touchEventData = null;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData || pointer.IsDragging) return;
        touchEventData = null;
        OnTap();
    }

    public void OnTap()
    {
        float speed = MathF.Abs(SpinVelocity);
        bool isFast = speed > MathF.Abs(tapSpinVelocity);
        bool isSlow = speed <= addSpeedWhenTapSpinVelocity;
        if (isFast) Stop();
        else if (isSlow) SpinAt(tapSpinVelocity);
        else SpinAt(SpinVelocity * (1 + addSpeedTapPercentageVelocity));
    }

    void SpinAt(float velocity)
    {
        SpinVelocity = velocity;
        Spin();
    }

    /// <summary>Starts spinning the ride at its current speed, unless it is already spinning.</summary>
    public void Spin()
    {
        EventSpin?.Invoke(this);
        if (!isDragging && spinning is not { IsRunning: true }) Restart(ref spinning, ContinueSpinning());
    }

    public void Stop()
    {
        spinning?.Stop();
        isDragging = false;
        SpinVelocity = 0;
        FadeOutSound();
        EventStop?.Invoke(this);
    }

    void StartSound()
    {
        if (HasSound && !Sound.IsPlaying(soundGroupId, Transform)) Sound.Play(soundGroupId, Transform);
    }

    void FadeOutSound()
    {
        if (HasSound) Sound.FadeOut(soundGroupId, FadeTime, Transform);
    }

    /// <summary>Rotates the ride by an angle in degrees. Returns false if the ride could not rotate.</summary>
    public virtual bool Turn(float degrees)
    {
        Transform.Rotate(y: degrees);
        return true;
    }
}
