namespace Mobbi.RacingCars;

/// <summary>
/// Turntable for the player's car. It turns slowly by itself, and spins when the player taps or drags the turntable or anything on it.
/// </summary>
public sealed class TurnTable_BYRC : RotatingTouchable
{
    /// <summary>Rotation speed while the player is not spinning the turntable, in degrees per second.</summary>
    const float IdleSpeed = -5;

    public SoundSource aSource = null!;

    readonly TurnTableSound sound = new();

    // Pointer that rotates the turntable, or null. Other pointers have no effect until this pointer is released.
    PointerEvent? holdingPointer;

    Coroutine? idleSpin;
    bool isIdleSpinning;

    public bool IsHeld => holdingPointer is not null;

    /// <summary>Current speed of a spin by the player, in degrees per frame. 0 while the turntable is turning by itself.</summary>
    public float Speed => IsHeld || IsRotatingFreely ? velocityX : 0;

    public void StartDrag(PointerEvent pointer)
    {
        if (IsHeld) return;
        holdingPointer = pointer;
        base.HandleDragBegin(pointer);
        StopIdleSpinning();
        SceneController_BYRC.Instance.CancelTimeout();
    }

    public void DragUpdate(PointerEvent pointer)
    {
        if (pointer == holdingPointer) base.HandleDragUpdate(pointer);
    }

    public void EndDrag(PointerEvent pointer)
    {
        if (pointer != holdingPointer) return;
        holdingPointer = null;
        base.HandleDragEnd(pointer);
        SceneController_BYRC.Instance.ResetTimeout();
    }

    /// <summary>Lets the player rotate the turntable by dragging the given object.</summary>
    public void SubscribeToDrags(ITouchable touchable)
    {
        touchable.OnDragBegin += ForwardDragBegin;
        touchable.OnDragUpdate += ForwardDragUpdate;
        touchable.OnDragEnd += ForwardDragEnd;
    }

    /// <summary>Stops the given object from rotating the turntable when dragged. Reverses <see cref="SubscribeToDrags"/>.</summary>
    public void UnsubscribeFromDrags(ITouchable touchable)
    {
        touchable.OnDragBegin -= ForwardDragBegin;
        touchable.OnDragUpdate -= ForwardDragUpdate;
        touchable.OnDragEnd -= ForwardDragEnd;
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
        // A part that is replaced while the player drags it does not report the end of the drag.
        if (holdingPointer is { IsDown: false } releasedPointer) EndDrag(releasedPointer);
        sound.Update(aSource);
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
            yield return Wait.NextFrame;
        }
    }

    void HandleRotate(AbstractTouchable touchable, float step)
    {
        if (!isIdleSpinning) sound.AddRotation(step);
    }

    void ForwardDragBegin(ITouchable touchable, PointerEvent pointer) => StartDrag(pointer);

    void ForwardDragUpdate(ITouchable touchable, PointerEvent pointer) => DragUpdate(pointer);

    void ForwardDragEnd(ITouchable touchable, PointerEvent pointer) => EndDrag(pointer);
}
