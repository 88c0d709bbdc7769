namespace Mobbi.TrainSetGo;

/// <summary>
/// An object that stands in front of the train. A drag on it never moves the train behind it, even while the object is busy and cannot be
/// dragged.
/// </summary>
interface IInFrontOfTrain : IDragListener
{
    bool IsTouchable { get; }

    bool IsDraggable { get; }

    bool IDragListener.CanBeDragged => IsDraggable || !IsTouchable;
}
