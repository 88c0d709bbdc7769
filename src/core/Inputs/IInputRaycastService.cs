using Quillmark.Events;

namespace Quillmark.Inputs;

/// <summary>Casts a ray to find the scene object under a touch, and raises events when that object is pressed, tapped or dragged.</summary>
public interface IInputRaycastService
{
    IEventRegister<SceneObject> RaycastPressed { get; }

    IEventRegister<SceneObject> RaycastReleased { get; }

    IEventRegister<SceneObject> RaycastTapped { get; }

    /// <summary>Raised on every long press, with the pressed object or null if there is none.</summary>
    IEventRegister<SceneObject?> RaycastLongPressed { get; }

    IEventRegister<SceneObject, TouchInfo> RaycastDragBegan { get; }

    void SetCamera(Camera? camera);

    Ray GetRayFromScreenPosition(Vector3 screenPosition);

    /// <summary>Makes the given object the pressed one, and releases the previously pressed object.</summary>
    void ForceCurrentObject(SceneObject? currentObject, int touchID);
}
