namespace Mobbi.TrainSetGo;

// How a finger pushes it: it rolls on as fast as it was let go.
public partial class TrainController_TSG
{
    // Nobody tells of a finger that stands still. After so many seconds its last movement is no swing any more.
    const float FingerRests = .1f;

    bool sIsDragging;
    Vector2 slastTouchPosition;
    float sDragSpeed;
    double lastTouchTime;

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        sIsDragging = true;
        OnTrainDragged?.Invoke();
        KeepSpeed();
        (slastTouchPosition, sDragSpeed) = (eventData.Position, 0);
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        sDragSpeed = (eventData.Position.X - slastTouchPosition.X) * sDragSpeedMultiplier;
        (slastTouchPosition, lastTouchTime) = (eventData.Position, Time.Now);
        if (!isStopping) MoveBy(sDragSpeed * Time.Delta);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        sIsDragging = false;
        if (!isStopping) sSpeed = Time.Now - lastTouchTime < FingerRests ? Limited(sDragSpeed) : 0;
    }

    void LeaveFinger()
    {
        if (sIsDragging) CancelDrag();
    }
}
