namespace Mobbi.RacingCars;

/// <summary>Carries the car. It turns slowly by itself, and spins when it, or anything on it, is tapped or pulled.</summary>
public sealed class TurnTable_BYRC : RotatingTouchable
{
    const float IdleSpeed = -5;
    const float MaxVolumeStep = 360;
    const float SmoothTime = .1f;

    /// <summary>Of a hundredth of a degree in a frame: what turns slower is silent.</summary>
    const float MinAudibleStep = 15;

    /// <summary>Where a volume that sinks may end.</summary>
    const float MinVolume = .05f;

    public SoundSource aSource = null!;

    // The finger that turns it, wherever on the car that is. Others wait until it has gone.
    PointerEvent? holder;

    Coroutine? idleSpin;
    bool isIdleSpinning;
    float accumulatedStep;
    float smoothVolume;
    float volumeChangeVelocity;
    float smoothPitch;
    float pitchChangeVelocity;

    public bool IsHeld => holder is not null;

    /// <summary>Degrees in a frame.</summary>
    public float Speed => IsHeld || IsRotatingFreely ? HorizontalVelocity : 0;

    public void StartDrag(PointerEvent pointer)
    {
        if (IsHeld) return;
        holder = pointer;
        base.HandleDragBegin(pointer);
        StopIdleSpinning();
        SceneController_BYRC.Instance.CancelTimeout();
    }

    public void DragUpdate(PointerEvent pointer)
    {
        if (pointer == holder) base.HandleDragUpdate(pointer);
    }

    public void EndDrag(PointerEvent pointer)
    {
        if (pointer != holder) return;
        holder = null;
        base.HandleDragEnd(pointer);
        SceneController_BYRC.Instance.ResetTimeout();
    }

    /// <summary>Lets whatever stands on it be pulled round.</summary>
    public void Follow(ITouchable touchable)
    {
        touchable.OnDragBegin += ForwardBegin;
        touchable.OnDragUpdate += ForwardUpdate;
        touchable.OnDragEnd += ForwardEnd;
    }

    public void Unsubscribe(ITouchable touchable)
    {
        touchable.OnDragBegin -= ForwardBegin;
        touchable.OnDragUpdate -= ForwardUpdate;
        touchable.OnDragEnd -= ForwardEnd;
    }

    public void StopIdleSpinning()
    {
        isIdleSpinning = false;
        idleSpin?.Stop();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnFreeRotationEnd += StartIdleSpinning;
        OnRotate += HandleRotate;
    }

    protected override void OnStarted() => StartIdleSpinning(this);

    protected override void OnUpdate()
    {
        // What the finger was on may have been changed for another part since then, and tells nobody.
        if (holder is { IsDown: false } gone) EndDrag(gone);
        UpdateHum();
    }

    protected override void HandleDragBegin(PointerEvent eventData) => StartDrag(eventData);

    protected override void HandleDragUpdate(PointerEvent eventData) => DragUpdate(eventData);

    protected override void HandleDragEnd(PointerEvent eventData) => EndDrag(eventData);

    protected override void HandleTap()
    {
        base.HandleTap();
        StopIdleSpinning();
        SceneController_BYRC.Instance.ResetTimeout();
    }

    void StartIdleSpinning(AbstractTouchable touchable)
    {
        isIdleSpinning = true;
        Restart(ref idleSpin, Spin());
    }

    IEnumerator<Wait> Spin()
    {
        while (isIdleSpinning)
        {
            Rotate(Time.Delta * IdleSpeed);
            yield return Wait.Frame;
        }
    }

    void HandleRotate(AbstractTouchable touchable, float step)
    {
        if (!isIdleSpinning) accumulatedStep += MathF.Abs(step);
    }

    /// <summary>As loud and as high as it is fast. A finger moves by fits and starts, and the sound does not end with each.</summary>
    void UpdateHum()
    {
        float level = MathF.Min(accumulatedStep * 100, MaxVolumeStep);
        float progress = level / MaxVolumeStep;
        accumulatedStep = 0;
        smoothVolume = Smooth.Damp(smoothVolume, level < MinAudibleStep ? 0 : .5f + .5f * progress, ref volumeChangeVelocity, SmoothTime);
        aSource.Volume = smoothVolume;
        smoothPitch = Smooth.Damp(smoothPitch, .55f + .45f * progress, ref pitchChangeVelocity, SmoothTime);
        aSource.Pitch = smoothPitch;
        if (smoothVolume < MinVolume) aSource.Stop();
        else if (!aSource.IsPlaying) aSource.Play();
    }

    void ForwardBegin(ITouchable touchable, PointerEvent pointer) => StartDrag(pointer);

    void ForwardUpdate(ITouchable touchable, PointerEvent pointer) => DragUpdate(pointer);

    void ForwardEnd(ITouchable touchable, PointerEvent pointer) => EndDrag(pointer);
}
