using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>
/// Recognises drags that small children cause when they want to tap: the pointer is released within a fingertip's width of the press.
/// </summary>
struct AccidentalDrag
{
    AttachPoint? initialAttachPoint;
    bool wasClickRefused;
    bool isShort;

    /// <summary>Starts a drag of an object that is attached to the given point, or to none.</summary>
    public static AccidentalDrag Begin(PointerEvent pointer, AttachPoint? attachPoint) =>
        new() { initialAttachPoint = attachPoint, wasClickRefused = !pointer.CanClick };

    /// <summary>Excludes the drag if a listener to its start has refused the click.</summary>
    public void UpdateRefusal(PointerEvent pointer) => wasClickRefused |= !pointer.CanClick;

    /// <summary>Determines whether the drag was short enough for a tap. Called when the pointer is released.</summary>
    public void Release(PointerEvent pointer, bool movesObject) =>
        isShort = !wasClickRefused && DropArea.IsImpreciseTap(pointer, movesObject);

    /// <summary>Whether the drag counts as a tap. False if it has moved the object to another attach point.</summary>
    public readonly bool IsTap(AttachPoint? attachPoint) => isShort && attachPoint == initialAttachPoint;
}
