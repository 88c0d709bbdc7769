namespace Mobbi.RescueAdventure;

/// <summary>Drag gesture that moves a vehicle along the road. It starts after a short hold, and only while the traffic is moving.</summary>
sealed class VehicleDrag(StopAndGoVehicle vehicle)
{
    /// <summary>Minimum hold time before the vehicle can be dragged, in seconds.</summary>
    const float HoldTime = .08f;

    /// <summary>Hold time after which the driver comments on the press, in seconds. A tap is shorter.</summary>
    const float SpeakTime = .3f;

    /// <summary>Pointer pressing the vehicle, or null.</summary>
    PointerEvent? pointerData;

    Plane draggingPlane;

    /// <summary>X coordinate of the vehicle at the start of the press.</summary>
    float initDragPosition;

    /// <summary>World X coordinate under the pointer at the start of the press.</summary>
    float initDragPointerPosition;

    /// <summary>Hold time of the current press, in seconds.</summary>
    float heldDown;

    DragState state;

    /// <summary>State of the drag. The vehicle requests permission to be dragged after a short hold.</summary>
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

    /// <summary>Cancels the current press or drag, if any.</summary>
    public void Cancel()
    {
        if (pointerData is { } pointer) Release(pointer);
    }

    /// <summary>Requests the drag once the vehicle has been held for <see cref="HoldTime"/>. Must be called once per frame.</summary>
    public void Update()
    {
        if (pointerData is null || state != DragState.NotRequested) return;
        heldDown += Time.Delta;
        if (heldDown > HoldTime) RequestDrag();
    }

    /// <summary>Moves the vehicle along the road with the pointer, if the drag is allowed.</summary>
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

    /// <summary>Projects the pointer onto the vehicle's drag plane, and returns the world X coordinate.</summary>
    float GetXUnder(PointerEvent pointer) => (draggingPlane.GetPointUnder(pointer, Camera.Main) ?? vehicle.Position).X;
}
