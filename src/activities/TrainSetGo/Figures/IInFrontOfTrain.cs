namespace Mobbi.TrainSetGo;

/// <summary>
/// Has its place before the train. Busy as it may be, a finger on it means it all the same, and does not drag away the train behind it.
/// </summary>
interface IInFrontOfTrain : IDragListener
{
    bool IsTouchable { get; }

    bool IsDraggable { get; }

    bool IDragListener.CanBeDragged => IsDraggable || !IsTouchable;
}
