namespace Toybox;

/// <summary>Keyframe of a <see cref="KeyframeCurve"/>, with the slopes of its incoming and outgoing tangents.</summary>
public readonly record struct Keyframe(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);
