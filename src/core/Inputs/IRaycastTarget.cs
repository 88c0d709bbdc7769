using Quillmark.Events;

namespace Quillmark.Inputs;

/// <summary>A component that is told when its object is touched.</summary>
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
