namespace Toybox;

/// <summary>Keyframe of a <see cref="KeyframeCurve"/>, with the slopes before it (In) and after it (Out).</summary>
public readonly record struct Keyframe(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);
