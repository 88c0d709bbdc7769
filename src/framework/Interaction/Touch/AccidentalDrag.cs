using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>
/// Recognises accidental drags, which occur when small children try to tap: the pointer is released within a fingertip's width of the press
/// position.
/// </summary>
struct AccidentalDrag
{
    AttachPoint? initialAttachPoint;
    bool wasClickRefused;
    bool isImpreciseTap;

    /// <summary>Starts a drag. The attach point is the one to which the dragged object is attached, or null.</summary>
    public static AccidentalDrag Begin(PointerEvent pointer, AttachPoint? attachPoint) =>
        new() { initialAttachPoint = attachPoint, wasClickRefused = !pointer.CanClick };

    /// <summary>Checks whether a listener has disabled clicks at the start of the drag. If so, the drag does not count as a tap.</summary>
    public void UpdateRefusal(PointerEvent pointer) => wasClickRefused |= !pointer.CanClick;

    /// <summary>Checks whether the drag was short enough for a tap. Called when the pointer is released.</summary>
    public void Release(PointerEvent pointer, bool movesObject) =>
        isImpreciseTap = !wasClickRefused && pointer.IsImpreciseTap(movesObject);

    /// <summary>Whether the drag counts as a tap. False if the object is now attached to a different attach point.</summary>
    public readonly bool IsTap(AttachPoint? attachPoint) => isImpreciseTap && attachPoint == initialAttachPoint;
}
