namespace Mobbi.NumberTrain;

/// <summary>Handles a touch on the train, which can drag the train along the track.</summary>
sealed class TrainDrag(Train train)
{
    /// <summary>Pointer that is touching the train, or null.</summary>
    PointerEvent? touchEventData;

    /// <summary>Position of the train at the start of the touch.</summary>
    Vector3 trainStartDragPosition;

    /// <summary>World-space position of the pointer at the start of the touch.</summary>
    Vector3 worldPointerStartDragPosition;

    /// <summary>Whether the player is dragging the train.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Begins a touch on the train. Returns false if another pointer is already touching it.</summary>
    public bool TryTouch(PointerEvent pointer)
    {
        if (touchEventData is { IsDown: true }) return false;
        touchEventData = pointer;
        trainStartDragPosition = train.Transform.Position;
        worldPointerStartDragPosition = GetPointUnder(pointer) ?? train.Transform.Position;
        return true;
    }

    public bool IsTouchedBy(PointerEvent pointer) => pointer == touchEventData;

    public void Begin() => IsActive = true;

    /// <summary>Moves the train along the track with the pointer. Has no effect before the drag begins.</summary>
    public void Follow(PointerEvent pointer)
    {
        if (!IsActive || GetPointUnder(pointer) is not { } point) return;
        float x = trainStartDragPosition.X + point.X - worldPointerStartDragPosition.X;
        train.Transform.Position = train.Transform.Position with { X = x };
    }

    /// <summary>Ends the touch and the drag.</summary>
    public void End()
    {
        touchEventData = null;
        IsActive = false;
    }

    Vector3? GetPointUnder(PointerEvent pointer) => train.DraggingPlane.GetPointUnder(pointer, Camera.GetCameraOf(train));
}
