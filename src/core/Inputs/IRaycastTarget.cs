using Quillmark.Events;

namespace Quillmark.Inputs;

/// <summary>Component that receives touch callbacks when its object is pressed, released, tapped or dragged.</summary>
public interface IRaycastTarget
{
    IEventRegister<SceneObject> Pressed { get; }

    IEventRegister<SceneObject> Released { get; }

    IEventRegister<SceneObject> Tapped { get; }

    IEventRegister<TouchInfo> Drag { get; }

    void OnPressed();

    void OnReleased();

    void OnTapped();

    void OnDrag(TouchInfo touch);
}
