namespace Mobbi.RescueAdventure;

/// <summary>
/// Lets the player drag a vehicle along the road at the pedestrian crossing. The drag starts after the vehicle has been held for a moment,
/// and only while the traffic is moving.
/// </summary>
sealed class VehicleDrag(StopAndGoVehicle vehicle)
{
    /// <summary>Minimum duration of a press after which the player can drag the vehicle, in seconds.</summary>
    const float HoldTime = .08f;

    /// <summary>Minimum duration of a press that makes the driver comment, in seconds. A tap is shorter.</summary>
    const float SpeakTime = .3f;

    /// <summary>Pointer that is pressing the vehicle, or null.</summary>
    PointerEvent? pointerData;

    Plane draggingPlane;

    /// <summary>X coordinate of the vehicle when it was pressed.</summary>
    float initDragPosition;

    /// <summary>X coordinate of the point under the pointer when the vehicle was pressed.</summary>
    float initDragPointerPosition;

    /// <summary>Duration of the current press, in seconds.</summary>
    float heldDown;

    DragState state;

    /// <summary>Result of the vehicle's request to be dragged, which it makes when it has been pressed for a moment.</summary>
    enum DragState { NotRequested, Refused, Allowed, Dragging }

    public bool IsDragging => state == DragState.Dragging;

    bool CanDrag => state is DragState.Allowed or DragState.Dragging;

    static StopAndGoController Game => StopAndGoController.Instance;

    public void Press(PointerEvent pointer)
    {
        if (pointerData is { IsDown: true }) return;
        pointerData = pointer;
        heldDown = 0;
        state = DragState.NotRequested;
        draggingPlane = DragPlane.CreateThrough(vehicle.Position);
        initDragPosition = vehicle.X;
        initDragPointerPosition = GetXUnder(pointer);
    }

    public void Release(PointerEvent pointer)
    {
        if (pointer != pointerData) return;
        pointerData = null;
        Game.HandleVehicleReleased(vehicle);
    }

    /// <summary>Releases the vehicle if the player is pressing it.</summary>
    public void Cancel()
    {
        if (pointerData is { } pointer) Release(pointer);
    }

    /// <summary>Requests the drag when the vehicle has been pressed for at least <see cref="HoldTime"/>. Called every frame.</summary>
    public void Update()
    {
        if (pointerData is null || state != DragState.NotRequested) return;
        heldDown += Time.Delta;
        if (heldDown > HoldTime) RequestDrag();
    }

    /// <summary>Moves the dragged vehicle along the road with the pointer.</summary>
    public void Continue(PointerEvent pointer)
    {
        if (pointer != pointerData || !CanDrag) return;
        if (!IsDragging)
        {
            state = DragState.Dragging;
            vehicle.audioSource.PlayOneShot(vehicle.funDragAudio);
            vehicle.driverAnimator.SetTrigger("Angry");
        }
        vehicle.X = initDragPosition + GetXUnder(pointer) - initDragPointerPosition;
    }

    void RequestDrag()
    {
        state = Game.TryStartDrag(vehicle) ? DragState.Allowed : DragState.Refused;
        var pointer = pointerData;
        vehicle.After(SpeakTime - HoldTime, () =>
        {
            bool isStillPressed = pointerData == pointer && !IsDragging;
            if (isStillPressed) vehicle.audioSource.PlayOneShot(CanDrag ? vehicle.touchAudio : vehicle.negativeAudio);
        });
    }

    /// <summary>Returns the X coordinate of the point on the vehicle's drag plane below the pointer.</summary>
    float GetXUnder(PointerEvent pointer) => (draggingPlane.GetPointUnder(pointer, Camera.Main) ?? vehicle.Position).X;
}
