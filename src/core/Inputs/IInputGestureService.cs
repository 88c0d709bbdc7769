using Quillmark.Events;

namespace Quillmark.Inputs;

/// <summary>Recognises gestures in the touches of an <see cref="IInputService"/>: presses, taps, long presses, drags and pinches.</summary>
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

    /// <summary>Returns the zoom factor of a pinch: 1 at its beginning, and more when the fingers move apart.</summary>
    float GetPinchValue();

    TouchInfo GetTouch(int uniqueIndex);

    IInputService GetInputService();
}
