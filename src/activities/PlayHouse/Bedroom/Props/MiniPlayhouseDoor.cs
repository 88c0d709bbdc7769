namespace Mobbi.PlayHouse;

/// <summary>The door of the toy house, which swings at a tap and follows a finger. A kid who is shut in dances.</summary>
sealed class MiniPlayhouseDoor : Component
{
    /// <summary>Degrees when it is wide open, and from which it counts as open.⧉2</summary>
    const float MaxYRotation = 115;
    const float OpenThreshold = 35;

    /// <summary>Times as fast as a rocking horse, it goes along with a finger that has its knob.</summary>
    const float DragSensitivity = 2;

    public BedroomController room = null!;
    public DraggableItem draggable = null!;
    public BaseSnapPeg[] snapPegs = [];
    public SoundClip? openClip;
    public SoundClip? closeClip;

    Coroutine? swing;
    FingerRocking? turning;
    float yRotation;
    float xBegin;

    public bool IsOpen { get; private set; }

    public bool IsSwinging => swing is { IsRunning: true };

    protected override void OnCreated()
    {
        SetOpen(false);
        draggable.OnTap += HandleTap;
        draggable.OnDragBegin += HandleDragBegin;
        draggable.OnDragUpdate += (_, _, pointer) => HandleDragUpdate(pointer);
        draggable.OnDragEnd += HandleDragEnd;
    }

    void HandleTap(PointerEvent pointer)
    {
        if (IsSwinging) return;
        room.PlayOneShot(IsOpen ? closeClip : openClip);
        SetOpen(!IsOpen);
        float start = yRotation;
        float target = IsOpen ? MaxYRotation : 0;
        Func<float, float> ease = IsOpen ? Easing.Back.Out : Easing.Bounce.Out;
        swing = Over(MathF.Abs(start - target) / 180, progress => UpdateRotation(Blend.LerpUnclamped(start, target, ease(progress))));
    }

    void HandleDragBegin(PointerEvent pointer)
    {
        xBegin = pointer.Position.X;
        turning = new(yRotation, 0, MaxYRotation);
    }

    void HandleDragUpdate(PointerEvent pointer)
    {
        if (IsSwinging)
        {
            draggable.CancelDrag();
            return;
        }
        turning!.Follow(DragSensitivity * (xBegin - pointer.Position.X));
        xBegin = pointer.Position.X;
        UpdateRotation(turning.Angle);
    }

    void HandleDragEnd(PointerEvent pointer)
    {
        if (IsSwinging) return;
        if (ScreenBounds.IsDrag(pointer)) SetOpen(yRotation > OpenThreshold);
        else HandleTap(pointer);
    }

    void SetOpen(bool isOpen)
    {
        IsOpen = isOpen;
        SetSnapPegsAvailable(isOpen);
    }

    void SetSnapPegsAvailable(bool value)
    {
        foreach (var peg in snapPegs)
        {
            peg.SetAvailable(value);
            (peg.AttachedItem as BedroomKid)?.SetDancing(!value);
        }
    }

    void UpdateRotation(float degrees) => Transform.LocalAngles = new(0, yRotation = degrees, 0);
}
