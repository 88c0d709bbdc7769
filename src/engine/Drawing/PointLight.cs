namespace Toybox;

/// <summary>Point light. At most four of them light a scene at the same time.</summary>
/// <param name="Light">Linear RGB colour.</param>
public readonly record struct PointLight(Vector3 Position, float Range, Vector3 Light);
