namespace Mobbi.PlayHouse;

/// <summary>
/// Door of the toy house, which the player opens and closes by tapping or dragging it. A kid behind the closed door starts to dance.
/// </summary>
sealed class MiniPlayhouseDoor : Component
{
    /// <summary>Angle of the toy house's open door, in degrees.</summary>
    const float MaxYRotation = 115;

    /// <summary>Minimum angle at which the toy house's door counts as open after a drag, in degrees.</summary>
    const float OpenThreshold = 35;

    /// <summary>
    /// Multiplier for the pointer's movement when it turns the door, so that the doorknob stays under the player's finger.
    /// </summary>
    const float DragSensitivity = 2;

    public BedroomController room = null!;
    public DraggableItem draggable = null!;
    public BaseSnapPeg[] snapPegs = [];
    public SoundClip? openClip;
    public SoundClip? closeClip;

    Coroutine? swing;
    AngleDrag? dragRotation;

    /// <summary>Angle of the door in degrees, from 0 (closed) to <see cref="MaxYRotation"/> (open).</summary>
    float yRotation;

    /// <summary>Screen x coordinate of the pointer at the last update of the drag, in pixels.</summary>
    float xBegin;

    public bool IsOpen { get; private set; }

    public bool IsSwinging => swing is { IsRunning: true };

    protected override void OnCreated()
    {
        SetOpen(false);
        draggable.followsPointer = false;
        draggable.OnTap += HandleTap;
        draggable.OnDragBegin += HandleDragBegin;
        draggable.OnDragUpdate += (_, _, pointer) => HandleDragUpdate(pointer);
        draggable.OnDragEnd += HandleDragEnd;
    }

    void SetOpen(bool isOpen)
    {
        IsOpen = isOpen;
        SetSnapPegsAvailable(isOpen);
        SetKidsDancing(!isOpen);
    }

    void SetSnapPegsAvailable(bool value)
    {
        foreach (var peg in snapPegs) peg.SetAvailable(value);
    }

    /// <summary>Makes the kids in the toy house start or stop dancing.</summary>
    void SetKidsDancing(bool isDancing)
    {
        foreach (var peg in snapPegs) (peg.AttachedItem as BedroomKid)?.SetDancing(isDancing);
    }

    void HandleDragBegin(PointerEvent pointer)
    {
        xBegin = pointer.Position.X;
        dragRotation = new(yRotation, 0, MaxYRotation);
    }

    void HandleDragUpdate(PointerEvent pointer)
    {
        if (IsSwinging)
        {
            draggable.CancelDrag();
            return;
        }
        dragRotation!.MoveAndCheckReversal(DragSensitivity * (xBegin - pointer.Position.X));
        xBegin = pointer.Position.X;
        UpdateRotation(dragRotation.Angle);
    }

    void UpdateRotation(float degrees)
    {
        yRotation = degrees;
        Transform.LocalEulerAngles = new(0, degrees, 0);
    }

    void HandleDragEnd(PointerEvent pointer)
    {
        if (!IsSwinging) SetOpen(yRotation > OpenThreshold);
    }

    void HandleTap(PointerEvent pointer)
    {
        if (!IsSwinging) Toggle();
    }

    void Toggle()
    {
        room.PlayOneShot(IsOpen ? closeClip : openClip);
        SetOpen(!IsOpen);
        Swing();
    }

    /// <summary>Swings the door open or closed.</summary>
    void Swing()
    {
        const float DegreesPerSecond = 180;
        float start = yRotation;
        float target = IsOpen ? MaxYRotation : 0;
        float duration = MathF.Abs(start - target) / DegreesPerSecond;
        Func<float, float> ease = IsOpen ? Easing.Back.Out : Easing.Bounce.Out;
        swing = Over(duration, progress => UpdateRotation(Blend.LerpUnclamped(start, target, ease(progress))));
    }
}
