namespace Toybox;

/// <summary>A key of a <see cref="KeyCurve"/>, with the slopes before (In) and after it (Out).</summary>
public readonly record struct Keyframe(float Time, float Value, float In = 0, float Out = 0);
