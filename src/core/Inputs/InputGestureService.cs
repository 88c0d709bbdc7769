using Quillmark.Events;

namespace Quillmark.Inputs.Services;

/// <summary>Is updated after the <see cref="IInputService"/> that it reads.</summary>
public class InputGestureService(IInputService inputService, IInputGestureSettings inputGestureSettings) : IInputGestureService
{
    readonly EventSlot<TouchInfo[]> onPinchBegan = new();
    readonly EventSlot onPinchEnded = new();
    readonly EventSlot<TouchInfo> onPressed = new();
    readonly EventSlot<TouchInfo> onReleased = new();
    readonly EventSlot<TouchInfo> onTapped = new();
    readonly EventSlot<TouchInfo> onLongPressed = new();
    readonly EventSlot<TouchInfo> onDragBegan = new();

    /// <summary>Those that have been told about already.</summary>
    readonly List<TouchInfo> longPresses = [];

    bool pinching;

    /// <summary>How far the fingers were apart when the pinch began, and how far they are now.⧉2</summary>
    float pinchZero;
    float pinchDistance;

    public virtual IEventRegister<TouchInfo> Pressed => onPressed;

    public virtual IEventRegister<TouchInfo> Released => onReleased;

    public virtual IEventRegister<TouchInfo> Tapped => onTapped;

    public virtual IEventRegister<TouchInfo> LongPressed => onLongPressed;

    public virtual IEventRegister<TouchInfo> DragBegan => onDragBegan;

    public virtual IEventRegister<TouchInfo[]> PinchBegan => onPinchBegan;

    public virtual IEventRegister OnPinchEnded => onPinchEnded;

    public virtual float GetPinchValue() => (pinchDistance - pinchZero) / inputGestureSettings.ScreenHeight + 1;

    public virtual TouchInfo GetTouch(int uniqueIndex) => inputService.GetTouch(uniqueIndex);

    public virtual IInputService GetInputService() => inputService;

    public virtual void Update() => UpdateGestures();

    public virtual void UpdateGestures()
    {
        var touches = inputService.ActiveTouches;
        foreach (var touch in touches)
            switch (touch.phase)
            {
                case TouchPhase.Began:
                    onPressed.Trigger(touch);
                    break;

                case TouchPhase.Stationary or TouchPhase.Moved:
                    CheckLongPress(touch);
                    if (touch.phase == TouchPhase.Moved) CheckDrag(touch);
                    break;

                case TouchPhase.Released:
                    Release(touch);
                    break;
            }
        CheckPinch(touches);
    }

    void CheckLongPress(TouchInfo touch)
    {
        if (inputGestureSettings.CurrentTime - touch.startTime < inputGestureSettings.HoldTimeThreshold || longPresses.Contains(touch)
            || Vector2.Distance(touch.startPosition, touch.currentPosition) >= inputGestureSettings.DragBeginThreshold) return;
        longPresses.Add(touch);
        onLongPressed.Trigger(touch);
    }

    void CheckDrag(TouchInfo touch)
    {
        if (touch.totalDistance <= inputGestureSettings.DragBeginThreshold) return;
        Vector2 direction = (touch.currentPosition - touch.pathPositions[^1]).Normalized();
        Vector2 move = touch.deltaPosition.Normalized();
        if (touch.pathPositions.Count == 1) onDragBegan.Trigger(touch);
        // A finger on its way back leaves no trace.
        else if (direction != Vector2.Zero && move != Vector2.Zero && Vector2.Dot(direction, move) <= 0) return;
        touch.pathPositions.Add(touch.currentPosition - touch.deltaPosition);
    }

    void Release(TouchInfo touch)
    {
        onReleased.Trigger(touch);
        if (touch.endTime - touch.startTime < inputGestureSettings.TapTimeThreshold
            && touch.totalDistance <= inputGestureSettings.DragBeginThreshold) onTapped.Trigger(touch);
        longPresses.Remove(touch);
    }

    void CheckPinch(TouchInfo[] touches)
    {
        if (touches is [var info, var other])
        {
            float distance = Vector2.Distance(info.currentPosition, other.currentPosition);
            if (pinching) pinchDistance = distance;
            else if (HasLeft(info) || HasLeft(other))
            {
                pinching = true;
                onPinchBegan.Trigger(touches);
                pinchZero = distance;
                pinchDistance = distance;
            }
        }
        else if (pinching)
        {
            pinching = false;
            onPinchEnded.Trigger();
        }

        bool HasLeft(TouchInfo touch) => touch.phase == TouchPhase.Moved
            && Vector2.Distance(touch.startPosition, touch.currentPosition) > inputGestureSettings.DragBeginThreshold;
    }
}
