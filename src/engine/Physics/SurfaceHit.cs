namespace Toybox;

/// <summary>Point at which a ray hits the surface of a shape.</summary>
/// <param name="Distance">Distance from the start of the ray.</param>
/// <param name="Normal">Normal of the surface, in the same space as the ray.</param>
readonly record struct SurfaceHit(float Distance, Vector3 Normal);
