namespace Mobbi.NumberTrain;

/// <summary>Touch on the train, with which the player can drag the train along the track.</summary>
sealed class TrainDrag(Train train)
{
    /// <summary>Pointer that touches the train, or null.</summary>
    PointerEvent? touchEventData;

    /// <summary>Position of the train at the start of the touch.</summary>
    Vector3 trainStartDragPosition;

    /// <summary>Position of the pointer in world space at the start of the touch.</summary>
    Vector3 worldPointerStartDragPosition;

    /// <summary>Whether the train follows the pointer.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Starts a touch. Returns false if another pointer already touches the train.</summary>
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

    /// <summary>Moves the train along the track by the same distance as the pointer. Has no effect before the drag has begun.</summary>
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
