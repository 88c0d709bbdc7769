using Quillmark.Events;

namespace Quillmark.Inputs;

/// <summary>
/// Finds the scene object under a touch with a ray cast, and raises events when that object is pressed, tapped or dragged.
/// </summary>
public interface IInputRaycastService
{
    IEventRegister<SceneObject> RaycastPressed { get; }

    IEventRegister<SceneObject> RaycastReleased { get; }

    IEventRegister<SceneObject> RaycastTapped { get; }

    /// <summary>Raised on every long press. The argument is the pressed object, or null if there is none.</summary>
    IEventRegister<SceneObject?> RaycastLongPressed { get; }

    IEventRegister<SceneObject, TouchInfo> RaycastDragBegan { get; }

    void SetCamera(Camera? camera);

    Ray GetRayFromScreenPosition(Vector3 screenPosition);

    /// <summary>Makes another object the pressed one. The previously pressed object is released.</summary>
    void ForceCurrentObject(SceneObject? currentObject, int touchID);
}
