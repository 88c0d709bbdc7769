using Quillmark.Events;

namespace Quillmark.Inputs.Services;

/// <summary>
/// Casts a ray from the camera to find the object under a touch. Only one object is pressed at a time: a press with another finger replaces
/// it.
/// </summary>
public class InputRaycastService : IInputRaycastService
{
    readonly IInputGestureService inputGestureService;
    readonly EventSlot<SceneObject> onRaycastPressed = new();
    readonly EventSlot<SceneObject> onRaycastReleased = new();
    readonly EventSlot<SceneObject> onRaycastTapped = new();
    readonly EventSlot<SceneObject?> onRaycastLongPressed = new();
    readonly EventSlot<SceneObject, TouchInfo> onRaycastDragBegan = new();

    Camera? camera;
    uint hittableLayers;
    Ray ray;

    // Object below the finger that is pressed, or null.
    SceneObject? currentObject;

    // Object that was last released, or null. A tap refers to it, because the gesture service reports the release before the tap.
    SceneObject? lastObject;

    public bool showDebugRay;

    public float debugRayLength = 25;
    public float debugRayDuration = 1;
    public float rayLength = 500;

    public InputRaycastService(IInputGestureService inputGestureService)
    {
        this.inputGestureService = inputGestureService;
        inputGestureService.Pressed.AddListener(Raycast);
        inputGestureService.Released.AddListener(HandleReleased);
        inputGestureService.Tapped.AddListener(HandleTapped);
        inputGestureService.LongPressed.AddListener(HandleLongPressed);
        inputGestureService.DragBegan.AddListener(HandleDragBegan);
    }

    public virtual IEventRegister<SceneObject> RaycastPressed => onRaycastPressed;

    public virtual IEventRegister<SceneObject> RaycastReleased => onRaycastReleased;

    public virtual IEventRegister<SceneObject> RaycastTapped => onRaycastTapped;

    public virtual IEventRegister<SceneObject?> RaycastLongPressed => onRaycastLongPressed;

    public virtual IEventRegister<SceneObject, TouchInfo> RaycastDragBegan => onRaycastDragBegan;

    public virtual void SetCamera(Camera? camera)
    {
        if (!camera.IsAlive()) return;
        this.camera = camera;
        hittableLayers = camera.LayerMask;
    }

    public virtual Ray GetRayFromScreenPosition(Vector3 screenPosition) => camera!.RayThrough(new(screenPosition.X, screenPosition.Y));

    public virtual void ForceCurrentObject(SceneObject? currentObject, int touchID) => ReplaceCurrentObject(currentObject);

    /// <summary>Unsubscribes from the events of the gesture service.</summary>
    internal void RemoveGestureListeners()
    {
        inputGestureService.Pressed.RemoveListener(Raycast);
        inputGestureService.Released.RemoveListener(HandleReleased);
        inputGestureService.Tapped.RemoveListener(HandleTapped);
        inputGestureService.LongPressed.RemoveListener(HandleLongPressed);
        inputGestureService.DragBegan.RemoveListener(HandleDragBegan);
    }

    void Raycast(TouchInfo touch)
    {
        if (!camera.IsAlive()) SetCamera(Camera.Main);
        if (!camera.IsAlive()) return;
        // Stored in a local, because a listener may change the current object.
        var pressed = FindObjectAt(touch);
        currentObject = pressed;
        if (pressed is null) return;
        onRaycastPressed.Trigger(pressed);
        NotifyTargets(pressed, touch);
    }

    SceneObject? FindObjectAt(TouchInfo touch)
    {
        ray = GetRayFromScreenPosition(new(touch.currentPosition, 0));
        if (showDebugRay) DrawDebugRay();
        return Physics.RayCast(ray, rayLength, hittableLayers)?.Object;
    }

    static void NotifyTargets(SceneObject pressed, TouchInfo touch)
    {
        foreach (var target in pressed.GetAll<IRaycastTarget>())
        {
            target.OnPressed();
            target.OnDrag(touch);
        }
    }

    void HandleReleased(TouchInfo touch) => ReplaceCurrentObject(null);

    void ReplaceCurrentObject(SceneObject? next)
    {
        Release();
        lastObject = currentObject;
        currentObject = next;
    }

    // An object that was destroyed while it was pressed receives no events.
    void Release()
    {
        if (!currentObject.IsAlive()) return;
        onRaycastReleased.Trigger(currentObject);
        foreach (var target in currentObject.GetAll<IRaycastTarget>()) target.OnReleased();
    }

    void HandleTapped(TouchInfo touch)
    {
        if (lastObject.IsAlive())
        {
            onRaycastTapped.Trigger(lastObject);
            foreach (var target in lastObject.GetAll<IRaycastTarget>()) target.OnTapped();
        }
        lastObject = null;
    }

    void HandleLongPressed(TouchInfo touch) => onRaycastLongPressed.Trigger(currentObject.AliveOrNull());

    void HandleDragBegan(TouchInfo touch)
    {
        if (currentObject.IsAlive()) onRaycastDragBegan.Trigger(currentObject, touch);
    }

    void DrawDebugRay()
    {
        var line = new SceneObject(name: "Ray").Add<LineRenderer>(line =>
        {
            line.Colour = new RgbaColour(0, 0, 1);
            line.Width = .03f;
        });
        line.SetPoints([ray.Origin, ray.PointAt(debugRayLength)]);
        line.CallAfter(debugRayDuration, line.Object.Destroy);
    }
}
