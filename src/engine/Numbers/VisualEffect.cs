namespace Toybox;

/// <summary>
/// Type of render-only effect. A newer effect replaces an older one of the same type on the same object, except for glides.
/// </summary>
enum VisualEffect : byte
{
    PunchPosition,
    PunchScale,
    PunchRotation,
    PunchAroundAxis,
    ShakePosition,
    ShakeScale,
    ShakeRotation,
    Nudge,
    Glide,
    DragPreview,
    DragReveal,
}
