using Quillmark.Events;

namespace Quillmark.Inputs;

/// <summary>Tells which object of the scene a gesture is for.</summary>
public interface IInputRaycastService
{
    IEventRegister<SceneObject> RaycastPressed { get; }

    IEventRegister<SceneObject> RaycastReleased { get; }

    IEventRegister<SceneObject> RaycastTapped { get; }

    /// <summary>Also raised when nothing is pressed.</summary>
    IEventRegister<SceneObject?> RaycastLongPressed { get; }

    IEventRegister<SceneObject, TouchInfo> RaycastDragBegan { get; }

    void SetCamera(Camera? camera);

    Ray GetRayFromScreenPosition(Vector3 screenPosition);

    /// <summary>Lets go of the object that is pressed and takes another one instead.</summary>
    void ForceCurrentObject(SceneObject? currentObject, int touchID);
}
