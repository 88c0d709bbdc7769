namespace Toybox;

/// <summary>Type of punch or shake effect. A newer effect replaces an older one of the same type on the same object.</summary>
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
    DragPreview,
    DragReveal,
}
