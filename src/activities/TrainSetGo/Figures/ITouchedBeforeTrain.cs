namespace Mobbi.TrainSetGo;

/// <summary>
/// Implemented by objects that stand in front of the train. Dragging such an object never moves the train behind it, even while the object
/// itself cannot be dragged.
/// </summary>
interface ITouchedBeforeTrain : IDragListener
{
    bool IsTouchable { get; }

    bool IsDraggable { get; }

    bool IDragListener.CanBeDragged => IsDraggable || !IsTouchable;
}
