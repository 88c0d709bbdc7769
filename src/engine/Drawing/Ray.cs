namespace Toybox;

/// <summary>Ray for intersection tests, with an origin and a direction.</summary>
/// <param name="Direction">Unit vector.</param>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    /// <summary>Returns the point at the given distance along the ray.</summary>
    public Vector3 PointAt(float distance) => Origin + Direction * distance;
}
