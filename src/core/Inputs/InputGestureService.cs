using Quillmark.Events;

namespace Quillmark.Inputs.Services;

/// <summary>Recognises gestures in the touches of an input service. Must be updated after that service.</summary>
public class InputGestureService(IInputService inputService, IInputGestureSettings inputGestureSettings) : IInputGestureService
{
    readonly EventSlot<TouchInfo[]> onPinchBegan = new();
    readonly EventSlot onPinchEnded = new();
    readonly EventSlot<TouchInfo> onPressed = new();
    readonly EventSlot<TouchInfo> onReleased = new();
    readonly EventSlot<TouchInfo> onTapped = new();
    readonly EventSlot<TouchInfo> onLongPressed = new();
    readonly EventSlot<TouchInfo> onDragBegan = new();

    /// <summary>Touches for which a long press has already been reported.</summary>
    readonly List<TouchInfo> longPresses = [];

    bool pinching;

    /// <summary>Distance between the two fingers at the beginning of the pinch, in pixels.</summary>
    float pinchZero;

    /// <summary>Current distance between the two fingers, in pixels.</summary>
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
        {
            switch (touch.phase)
            {
                case TouchPhase.Began:
                    onPressed.Trigger(touch);
                    break;

                case TouchPhase.Stationary:
                    CheckLongPress(touch);
                    break;

                case TouchPhase.Moved:
                    CheckLongPress(touch);
                    CheckDrag(touch);
                    break;

                case TouchPhase.Released:
                    Release(touch);
                    break;
            }
        }
        CheckPinch(touches);
    }

    void CheckLongPress(TouchInfo touch)
    {
        if (longPresses.Contains(touch)) return;
        float heldFor = inputGestureSettings.CurrentTime - touch.startTime;
        float distance = Vector2.Distance(touch.startPosition, touch.currentPosition);
        if (heldFor < inputGestureSettings.HoldTimeThreshold || distance >= inputGestureSettings.DragBeginThreshold) return;
        longPresses.Add(touch);
        onLongPressed.Trigger(touch);
    }

    void CheckDrag(TouchInfo touch)
    {
        if (touch.totalDistance <= inputGestureSettings.DragBeginThreshold) return;
        Vector2 fromLastPoint = (touch.currentPosition - touch.pathPositions[^1]).Normalized();
        Vector2 movement = touch.deltaPosition.Normalized();
        if (touch.pathPositions.Count == 1) onDragBegan.Trigger(touch);
        // No path point is added while the finger moves back towards the last point.
        else if (fromLastPoint != Vector2.Zero && movement != Vector2.Zero && Vector2.Dot(fromLastPoint, movement) <= 0) return;
        touch.pathPositions.Add(touch.currentPosition - touch.deltaPosition);
    }

    void Release(TouchInfo touch)
    {
        onReleased.Trigger(touch);
        bool isShort = touch.endTime - touch.startTime < inputGestureSettings.TapTimeThreshold;
        if (isShort && touch.totalDistance <= inputGestureSettings.DragBeginThreshold) onTapped.Trigger(touch);
        longPresses.Remove(touch);
    }

    void CheckPinch(TouchInfo[] touches)
    {
        if (touches is [var first, var second])
        {
            float distance = Vector2.Distance(first.currentPosition, second.currentPosition);
            if (pinching) pinchDistance = distance;
            else if (HasMoved(first) || HasMoved(second))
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

        bool HasMoved(TouchInfo touch) => touch.phase == TouchPhase.Moved
            && Vector2.Distance(touch.startPosition, touch.currentPosition) > inputGestureSettings.DragBeginThreshold;
    }
}
