namespace Toybox;

/// <summary>A small warm light; four of them at most shine at once.</summary>
public readonly record struct PointLight(Vector3 Position, float Range, Vector3 Light);
