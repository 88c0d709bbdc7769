using State = Mobbi.FireRescue.HelicopterController.HelicopterStateID;

namespace Mobbi.FireRescue;

/// <summary>
/// Invisible touch plane behind the scene that steers the helicopter. Moves with the camera and catches touches that hit no other object.
/// </summary>
public sealed class HelicopterPointerNavigationController : Component
{
    public Transform cameraRefTransform = null!;

    /// <summary>Collider that catches touches on the sky. Only enabled in flight, because it blocks swipes to other sub-scenes.</summary>
    public Collider skyCollider = null!;

    readonly DragTimer interactionStartTimer = new();
    readonly TapLock tapLock;
    MobbiTouchInput touchInput = null!;
    float cameraZOffset;

    public HelicopterPointerNavigationController() => tapLock = new(this);

    public static HelicopterPointerNavigationController Instance { get; private set; } = null!;

    public bool IsDragging => touchInput.IsDragging;

    HelicopterController Helicopter => HelicopterController.Instance!;

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    /// <summary>
    /// Steers the helicopter when the player touches an object, as if the touch had hit the sky behind it. Handler for
    /// <see cref="MobbiTouchInput.OnTouch"/>.
    /// </summary>
    public static void Steer(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        // Prevents the end of a drag or long press from also counting as a tap.
        if (type is MobbiTouchInputType.DragBegin or MobbiTouchInputType.LongPressBegin) pointer!.CanClick = false;
        Instance.HandleTouch(pointer, value, type);
    }

    /// <summary>Takes over a touch that began on an object without touch input, and steers the helicopter with it.</summary>
    public void TakeOverPointer(PointerEvent pointer)
    {
        pointer.Dragged = Object;
        pointer.Pressed = Object;
        touchInput.OnPointerDown(pointer);
    }

    protected override void OnCreated()
    {
        Instance = this;
        touchInput = this.Require<MobbiTouchInput>();
        touchInput.OnTouch += HandleTouch;
    }

    protected override void OnStarted() => cameraZOffset = Transform.Position.Z;

    protected override void OnLateUpdate()
    {
        if (!Game.IsActiveScene) return;
        Transform.Position = cameraRefTransform.Position with { Z = cameraZOffset };
        skyCollider.IsEnabled = Helicopter.HelicopterState != State.Grounded;
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
        touchInput.OnTouch -= HandleTouch;
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (!Game.IsControlsActive || !Helicopter.ActivePassenger || Helicopter.HelicopterState == State.Landing) return;
        switch (type)
        {
            case MobbiTouchInputType.Tap:
                HandleTap(pointer!);
                break;
            case MobbiTouchInputType.DragBegin or MobbiTouchInputType.LongPressBegin:
                BeginDrag(pointer!);
                break;
            case MobbiTouchInputType.DragEnd or MobbiTouchInputType.LongPressEnd:
                EndDrag(pointer!);
                break;
        }
    }

    void HandleTap(PointerEvent pointer)
    {
        if (tapLock.IsLocked) return;
        if (!Game.IsAtEvent()) tapLock.Lock();
        Helicopter.StartTapDirectionCoroutine(pointer);
    }

    void BeginDrag(PointerEvent pointer)
    {
        interactionStartTimer.Start();
        Helicopter.SetIsDragging(true);
        Helicopter.StartDragCoroutine(pointer);
    }

    void EndDrag(PointerEvent pointer)
    {
        Helicopter.SetIsDragging(false);
        if (interactionStartTimer.WasTap) Helicopter.StartTapDirectionCoroutine(pointer);
        else Helicopter.StartHoverCoroutine();
        if (Game.IsAtEvent()) HelicopterHighWaterController.Instance.StopWaterStreamDrag();
    }
}
