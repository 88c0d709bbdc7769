using Quillmark.Events;

namespace Quillmark.Inputs;

/// <summary>Tells what fingers mean.</summary>
public interface IInputGestureService : IUpdatable
{
    void UpdateGestures();

    IEventRegister<TouchInfo> Pressed { get; }

    IEventRegister<TouchInfo> Released { get; }

    /// <summary>Raised after <see cref="Released"/>.</summary>
    IEventRegister<TouchInfo> Tapped { get; }

    IEventRegister<TouchInfo> LongPressed { get; }

    IEventRegister<TouchInfo> DragBegan { get; }

    IEventRegister<TouchInfo[]> PinchBegan { get; }

    IEventRegister OnPinchEnded { get; }

    /// <summary>1 at the beginning of a pinch, more when the fingers spread.</summary>
    float GetPinchValue();

    TouchInfo GetTouch(int uniqueIndex);

    IInputService GetInputService();
}
