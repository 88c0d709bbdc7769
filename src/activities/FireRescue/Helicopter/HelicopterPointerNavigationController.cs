using State = Mobbi.FireRescue.HelicopterController.HelicopterStateID;

namespace Mobbi.FireRescue;

/// <summary>
/// An unseen pane behind everything, which goes along with the camera. A finger that touches nothing else steers the helicopter.
/// </summary>
public sealed class HelicopterPointerNavigationController : Component
{
    public Transform cameraRefTransform = null!;

    /// <summary>Only in flight, since a finger on it no longer turns the page.</summary>
    public Collider pane = null!;

    MobbiTouchInput touchInput = null!;
    bool isTapInteraction;
    float cameraZOffset;
    double interactionStartTimer;

    public static HelicopterPointerNavigationController Instance { get; private set; } = null!;

    public bool IsDragging => touchInput.IsDragging;

    HelicopterController Helicopter => HelicopterController.Instance!;

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    /// <summary>
    /// Steers the helicopter by a touch on an object in front of the sky, exactly as by one on the sky. Listener for
    /// <see cref="MobbiTouchInput.OnTouch"/>.
    /// </summary>
    public static void Steer(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        // The end of a drag or a long press is not reported as a tap, too.
        if (type is MobbiTouchInputType.DragBegin or MobbiTouchInputType.LongPressBegin) pointer!.CanClick = false;
        Instance.HandleTouch(pointer, value, type);
    }

    /// <summary>Takes over a touch from an object that has no touch input of its own.</summary>
    public void TakeOver(PointerEvent pointer)
    {
        pointer.Pressed = pointer.Dragged = Object;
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
        pane.IsEnabled = Helicopter.HelicopterState != State.Grounded;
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
            case MobbiTouchInputType.Tap when !isTapInteraction:
                if (!Game.IsAtEvent())
                {
                    isTapInteraction = true;
                    CallAfter(.4f, () => isTapInteraction = false);
                }
                Helicopter.StartTapDirectionCoroutine(pointer!);
                break;

            case MobbiTouchInputType.DragBegin or MobbiTouchInputType.LongPressBegin:
                interactionStartTimer = Time.Now;
                Helicopter.SetIsDragging(true);
                Helicopter.StartDragCoroutine(pointer!);
                break;

            // Whoever lets go so soon has tapped, with a finger that slips or is slow.
            case MobbiTouchInputType.DragEnd or MobbiTouchInputType.LongPressEnd:
                Helicopter.SetIsDragging(false);
                if (Time.Now - interactionStartTimer < .3f) Helicopter.StartTapDirectionCoroutine(pointer!);
                else Helicopter.StartHoverCoroutine();
                StopWater();
                break;
        }
    }

    void StopWater()
    {
        if (Game.IsAtEvent()) HelicopterHighWaterController.Instance.StopWaterStreamDrag();
    }
}
