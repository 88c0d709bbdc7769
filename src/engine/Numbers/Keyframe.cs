namespace Toybox;

/// <summary>Keyframe of a <see cref="KeyCurve"/>, with the slopes before it (In) and after it (Out).</summary>
public readonly record struct Keyframe(float Time, float Value, float In = 0, float Out = 0);
