namespace Toybox;

/// <summary>A small warm light; four of them at most shine at once.</summary>
public readonly record struct Lamp(Vector3 At, float Reach, Vector3 Light);
