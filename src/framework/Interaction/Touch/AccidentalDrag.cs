using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>
/// Detects accidental drags, which happen when small children try to tap: the pointer is released within a fingertip's width of where it
/// was pressed.
/// </summary>
struct AccidentalDrag
{
    AttachPoint? initialAttachPoint;
    bool wasClickRefused;
    bool isImpreciseTap;

    /// <summary>Starts to observe a drag. The attach point is the object's current one, or null.</summary>
    public static AccidentalDrag Begin(PointerEvent pointer, AttachPoint? attachPoint) =>
        new() { initialAttachPoint = attachPoint, wasClickRefused = !pointer.CanClick };

    /// <summary>Checks whether a listener has disabled clicks at the start of the drag, which then does not count as a tap.</summary>
    public void UpdateRefusal(PointerEvent pointer) => wasClickRefused |= !pointer.CanClick;

    /// <summary>Checks whether the drag was short enough to count as a tap. Call this when the pointer is released.</summary>
    public void Release(PointerEvent pointer) => isImpreciseTap = !wasClickRefused && pointer.IsImpreciseTap();

    /// <summary>Whether the drag counts as a tap. Always false if it has moved the object to a different attach point.</summary>
    public readonly bool IsTap(AttachPoint? attachPoint) => isImpreciseTap && attachPoint == initialAttachPoint;
}
