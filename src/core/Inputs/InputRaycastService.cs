using Quillmark.Events;

namespace Quillmark.Inputs.Services;

/// <summary>Finds what is pressed by a ray from the camera. There is one object for all fingers: each press takes another.</summary>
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
    SceneObject? currentObject;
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

    public virtual void ForceCurrentObject(SceneObject? currentObject, int touchID)
    {
        Release();
        lastObject = this.currentObject;
        this.currentObject = currentObject;
    }

    /// <summary>Listens to gestures no longer.</summary>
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
        ray = GetRayFromScreenPosition(new(touch.currentPosition, 0));
        if (showDebugRay) DrawDebugRay();
        currentObject = Physics.RayCast(ray, rayLength, hittableLayers)?.Object;
        if (currentObject is null) return;
        var hit = currentObject;
        onRaycastPressed.Trigger(hit);
        foreach (var target in hit.GetAll<IRaycastTarget>())
        {
            target.OnPressed();
            target.OnDrag(touch);
        }
    }

    void HandleReleased(TouchInfo touch)
    {
        Release();
        lastObject = currentObject;
        currentObject = null;
    }

    // Whoever was destroyed meanwhile is told nothing.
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

    void HandleLongPressed(TouchInfo touch) => onRaycastLongPressed.Trigger(currentObject.OrNull());

    void HandleDragBegan(TouchInfo touch)
    {
        if (currentObject.IsAlive()) onRaycastDragBegan.Trigger(currentObject, touch);
    }

    void DrawDebugRay()
    {
        var line = new SceneObject("Ray").Add<LineRenderer>(line => (line.Colour, line.Width) = (new Tint(0, 0, 1), .03f));
        line.SetPoints([ray.Origin, ray.PointAt(debugRayLength)]);
        line.CallAfter(debugRayDuration, line.Object.Destroy);
    }
}
