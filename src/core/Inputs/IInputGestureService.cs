using Quillmark.Events;

namespace Quillmark.Inputs;

/// <summary>Touch gesture recogniser for presses, taps, long presses, drags and pinches.</summary>
public interface IInputGestureService : IUpdatable
{
    void UpdateGestures();

    IEventRegister<TouchInfo> Pressed { get; }

    IEventRegister<TouchInfo> Released { get; }

    /// <summary>Raised when a touch ends as a tap, after <see cref="Released"/>.</summary>
    IEventRegister<TouchInfo> Tapped { get; }

    IEventRegister<TouchInfo> LongPressed { get; }

    IEventRegister<TouchInfo> DragBegan { get; }

    IEventRegister<TouchInfo[]> PinchBegan { get; }

    IEventRegister OnPinchEnded { get; }

    /// <summary>Returns the zoom factor of the current pinch: 1 at its start, greater than 1 once the fingers have moved apart.</summary>
    float GetPinchValue();

    TouchInfo GetTouch(int uniqueIndex);

    IInputService GetInputService();
}
