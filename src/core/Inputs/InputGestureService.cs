using Quillmark.Events;

namespace Quillmark.Inputs.Services;

/// <summary>Touch gesture recogniser. Must be updated after the input service that provides the touches.</summary>
public class InputGestureService(IInputService inputService, IInputGestureSettings inputGestureSettings) : IInputGestureService
{
    readonly EventSlot<TouchInfo[]> onPinchBegan = new();
    readonly EventSlot onPinchEnded = new();
    readonly EventSlot<TouchInfo> onPressed = new();
    readonly EventSlot<TouchInfo> onReleased = new();
    readonly EventSlot<TouchInfo> onTapped = new();
    readonly EventSlot<TouchInfo> onLongPressed = new();
    readonly EventSlot<TouchInfo> onDragBegan = new();

    // Touches for which a long press has already been reported.
    readonly List<TouchInfo> longPresses = [];

    bool pinching;

    // Distance between the two fingers at the beginning of a pinch, in pixels.
    float initialPinchDistance;

    // Current distance between the two fingers of a pinch, in pixels.
    float pinchDistance;

    public virtual IEventRegister<TouchInfo> Pressed => onPressed;

    public virtual IEventRegister<TouchInfo> Released => onReleased;

    public virtual IEventRegister<TouchInfo> Tapped => onTapped;

    public virtual IEventRegister<TouchInfo> LongPressed => onLongPressed;

    public virtual IEventRegister<TouchInfo> DragBegan => onDragBegan;

    public virtual IEventRegister<TouchInfo[]> PinchBegan => onPinchBegan;

    public virtual IEventRegister OnPinchEnded => onPinchEnded;

    public virtual float GetPinchValue() => (pinchDistance - initialPinchDistance) / inputGestureSettings.ScreenHeight + 1;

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
                    DetectLongPress(touch);
                    break;

                case TouchPhase.Moved:
                    DetectLongPress(touch);
                    UpdateDrag(touch);
                    break;

                case TouchPhase.Released:
                    HandleRelease(touch);
                    break;
            }
        }
        UpdatePinch(touches);
    }

    void DetectLongPress(TouchInfo touch)
    {
        if (longPresses.Contains(touch)) return;
        float heldSeconds = inputGestureSettings.CurrentTime - touch.startTime;
        float distance = Vector2.Distance(touch.startPosition, touch.currentPosition);
        if (heldSeconds < inputGestureSettings.HoldTimeThreshold || distance >= inputGestureSettings.DragBeginThreshold) return;
        longPresses.Add(touch);
        onLongPressed.Trigger(touch);
    }

    /// <summary>Detects the start of a drag, and records the path of the touch.</summary>
    void UpdateDrag(TouchInfo touch)
    {
        if (touch.totalDistance <= inputGestureSettings.DragBeginThreshold) return;
        bool isDragStart = touch.pathPositions.Count == 1;
        if (isDragStart) onDragBegan.Trigger(touch);
        else if (IsMovingBack(touch)) return;
        Vector2 previousPosition = touch.currentPosition - touch.deltaPosition;
        touch.pathPositions.Add(previousPosition);
    }

    /// <summary>Returns whether the finger is moving back towards the last recorded point of its path.</summary>
    static bool IsMovingBack(TouchInfo touch)
    {
        Vector2 fromLastPoint = (touch.currentPosition - touch.pathPositions[^1]).Normalized();
        Vector2 movement = touch.deltaPosition.Normalized();
        if (fromLastPoint == Vector2.Zero || movement == Vector2.Zero) return false;
        return Vector2.Dot(fromLastPoint, movement) <= 0;
    }

    void HandleRelease(TouchInfo touch)
    {
        onReleased.Trigger(touch);
        bool isShort = touch.endTime - touch.startTime < inputGestureSettings.TapTimeThreshold;
        if (isShort && touch.totalDistance <= inputGestureSettings.DragBeginThreshold) onTapped.Trigger(touch);
        longPresses.Remove(touch);
    }

    void UpdatePinch(TouchInfo[] touches)
    {
        if (touches is not [var first, var second])
        {
            if (pinching) EndPinch();
            return;
        }
        float distance = Vector2.Distance(first.currentPosition, second.currentPosition);
        if (pinching) pinchDistance = distance;
        else if (HasMoved(first) || HasMoved(second)) BeginPinch(touches, distance);
    }

    void BeginPinch(TouchInfo[] touches, float distance)
    {
        pinching = true;
        onPinchBegan.Trigger(touches);
        initialPinchDistance = distance;
        pinchDistance = distance;
    }

    void EndPinch()
    {
        pinching = false;
        onPinchEnded.Trigger();
    }

    bool HasMoved(TouchInfo touch)
    {
        float distance = Vector2.Distance(touch.startPosition, touch.currentPosition);
        return touch.phase == TouchPhase.Moved && distance > inputGestureSettings.DragBeginThreshold;
    }
}
