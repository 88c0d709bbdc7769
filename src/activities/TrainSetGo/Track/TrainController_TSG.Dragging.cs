namespace Mobbi.TrainSetGo;

// How a finger pushes it: it stays under the finger, and rolls on as fast as it was let go.
public partial class TrainController_TSG
{
    // A finger's speed is told as on a screen of this height, with so many frames a second.
    const float UsualHeight = 720, UsualFrames = 60;

    // Seconds over which its speed is taken: fingers tremble, and screens do not report them in every frame.
    const float FingerMemory = .06f;

    bool sIsDragging;
    Vector2 touchPosition, slastTouchPosition;
    float sDragSpeed, grip;

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        sIsDragging = true;
        OnTrainDragged?.Invoke();
        KeepSpeed();
        (touchPosition, slastTouchPosition, sDragSpeed) = (eventData.Position, eventData.Position, 0);
        grip = FingerAhead();
    }

    protected override void HandleDragUpdate(PointerEvent eventData) => touchPosition = eventData.Position;

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        sIsDragging = false;
        if (!isStopping) sSpeed = MathF.Abs(sDragSpeed) > sMinSpeed ? Limited(sDragSpeed) : 0;
    }

    void FollowFinger()
    {
        if (Time.Delta == 0) return;
        float pixels = (touchPosition.X - slastTouchPosition.X) * UsualHeight / Screen.Height / (Time.Delta * UsualFrames);
        sDragSpeed = float.Lerp(pixels * sDragSpeedMultiplier, sDragSpeed, MathF.Exp(-Time.Delta / FingerMemory));
        slastTouchPosition = touchPosition;
        MoveBy((FingerAhead() - grip) / splineContainer!.Length);
    }

    /// <summary>How far ahead of the engine the finger is, in units of the world.</summary>
    float FingerAhead() => mainCamera!.FromScreen(new(touchPosition, mainCamera.ToScreen(Transform.Position).Z)).X - Transform.Position.X;

    void LeaveFinger()
    {
        if (sIsDragging) CancelDrag();
    }
}
