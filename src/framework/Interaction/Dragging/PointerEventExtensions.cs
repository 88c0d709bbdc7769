namespace Mobbi;

/// <summary>Tells deliberate drags from the imprecise taps of small children, whose fingers slide on the screen.</summary>
public static class PointerEventExtensions
{
    /// <summary>Maximum duration of an imprecise tap, in seconds.</summary>
    const float MaxTapSeconds = 1;

    /// <summary>
    /// Whether the pointer is more than a fingertip's width away from where it was pressed. Shorter drags are treated as taps.
    /// </summary>
    public static bool IsDeliberateDrag(this PointerEvent pointer) =>
        Vector2.Distance(pointer.Position, pointer.PressPosition) > Pointers.FingertipPixels;

    /// <summary>Whether a click counts as a tap: the pointer was not dragged, or only by an imprecise tap.</summary>
    public static bool IsTap(this PointerEvent pointer) => !pointer.IsDragging || pointer.IsImpreciseTap();

    /// <summary>
    /// Whether a drag counts as a tap: the pointer was released quickly, and never moved more than a fingertip's width.
    /// </summary>
    public static bool IsImpreciseTap(this PointerEvent pointer) =>
        !pointer.IsDown && pointer.MaxMovement <= Pointers.FingertipPixels && Time.UnscaledNow - pointer.ClickTime < MaxTapSeconds;
}
