namespace Toybox;

/// <summary>Where a ray hits the surface of a shape.</summary>
/// <param name="Distance">Distance from the origin of the ray.</param>
/// <param name="Normal">Surface normal, in the same space as the ray.</param>
readonly record struct SurfaceHit(float Distance, Vector3 Normal);
