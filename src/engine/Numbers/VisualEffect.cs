namespace Toybox;

/// <summary>Kind of a <see cref="VisualTweener"/>. A newer tween replaces an older one of the same kind on the same object.</summary>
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
}
