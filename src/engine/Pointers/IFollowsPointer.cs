namespace Toybox;

/// <summary>
/// Draggable object that follows the pointer. It is drawn at the pointer even before the drag begins, while the touch may still be a tap.
/// </summary>
public interface IFollowsPointer : IVisibleWhileDragged
{
    /// <summary>Whether a drag moves the object. True by default.</summary>
    bool FollowsPointer => true;

    /// <summary>Clamps a position to the area in which the object can be dragged, in world space. Unlimited by default.</summary>
    Vector3 ClampDragPosition(Vector3 position) => position;
}
