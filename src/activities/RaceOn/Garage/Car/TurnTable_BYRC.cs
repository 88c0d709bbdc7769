namespace Mobbi.RacingCars;

/// <summary>Carries the car. It turns slowly by itself, and spins when it, or anything on it, is tapped or pulled.</summary>
public sealed class TurnTable_BYRC : RotatingTouchable
{
    const float IdleSpeed = -5, LoudestStep = 360, SmoothTime = .1f;

    /// <summary>Of a hundredth of a degree in a frame: what turns slower is silent.</summary>
    const float Silence = 15;

    /// <summary>Where a volume that sinks may end.</summary>
    const float Faint = .05f;

    public SoundSource aSource = null!;

    // The finger that turns it, wherever on the car that is. Others wait until it has gone.
    PointerEvent? holder;

    Coroutine? idleSpin;
    bool isIdleSpinning;
    float turned, smoothVolume, volumeChangeVelocity, smoothPitch, pitchChangeVelocity;

    public bool IsHeld => holder is not null;

    /// <summary>Degrees in a frame.</summary>
    public float Speed => IsHeld || IsRotatingFreely ? HorizontalVelocity : 0;

    public void StartDrag(PointerEvent finger)
    {
        if (IsHeld) return;
        holder = finger;
        base.HandleDragBegin(finger);
        StopIdleSpinning();
        SceneController_BYRC.Instance.CancelTimeout();
    }

    public void DragUpdate(PointerEvent finger)
    {
        if (finger == holder) base.HandleDragUpdate(finger);
    }

    public void EndDrag(PointerEvent finger)
    {
        if (finger != holder) return;
        holder = null;
        base.HandleDragEnd(finger);
        SceneController_BYRC.Instance.ResetTimeout();
    }

    /// <summary>Lets whatever stands on it be pulled round.</summary>
    public void Follow(ITouchable thing)
    {
        thing.OnDragBegin += PassBegin;
        thing.OnDragUpdate += PassUpdate;
        thing.OnDragEnd += PassEnd;
    }

    public void Forget(ITouchable thing)
    {
        thing.OnDragBegin -= PassBegin;
        thing.OnDragUpdate -= PassUpdate;
        thing.OnDragEnd -= PassEnd;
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
        Hum();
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
        if (!isIdleSpinning) turned += MathF.Abs(step);
    }

    /// <summary>As loud and as high as it is fast. A finger moves by fits and starts, and the sound does not end with each.</summary>
    void Hum()
    {
        float level = MathF.Min(turned * 100, LoudestStep), share = level / LoudestStep;
        turned = 0;
        aSource.Volume = smoothVolume =
            Smooth.Damp(smoothVolume, level < Silence ? 0 : .5f + .5f * share, ref volumeChangeVelocity, SmoothTime);
        aSource.Pitch = smoothPitch = Smooth.Damp(smoothPitch, .55f + .45f * share, ref pitchChangeVelocity, SmoothTime);
        if (smoothVolume < Faint) aSource.Stop();
        else if (!aSource.IsPlaying) aSource.Play();
    }

    void PassBegin(ITouchable touchable, PointerEvent finger) => StartDrag(finger);

    void PassUpdate(ITouchable touchable, PointerEvent finger) => DragUpdate(finger);

    void PassEnd(ITouchable touchable, PointerEvent finger) => EndDrag(finger);
}
