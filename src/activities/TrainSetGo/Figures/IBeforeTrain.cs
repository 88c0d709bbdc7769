namespace Mobbi.TrainSetGo;

/// <summary>
/// Has its place before the train. While it is busy, a finger on it means it all the same, and does not drag away the train behind it.
/// </summary>
interface IBeforeTrain : IDragListener
{
    bool IsTouchable { get; }

    bool IsDraggable { get; }

    bool IDragListener.CanBeTaken => IsDraggable || !IsTouchable;
}
