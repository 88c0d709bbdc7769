namespace Mobbi.TrainSetGo;

/// <summary>
/// Object in front of the train that takes priority for touches. Dragging it never moves the train behind it, even while the object itself
/// cannot be dragged.
/// </summary>
interface ITouchedBeforeTrain : IDragListener
{
    bool IsTouchable { get; }

    bool IsDraggable { get; }

    bool IDragListener.CanBeDragged => IsDraggable || !IsTouchable;
}
