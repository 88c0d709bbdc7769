namespace Mobbi;

/// <summary>Helper methods for drag planes: the vertical, camera-facing planes in which objects are dragged.</summary>
public static class DragPlane
{
    public static Plane CreateThrough(Vector3 point) => new(-Vector3.UnitZ, point.Z);

    /// <summary>Returns the depth of a drag plane: the z coordinate at which it intersects the z axis.</summary>
    public static float GetDepth(this Plane plane) => plane.D / -plane.Normal.Z;

    /// <summary>
    /// Returns the point in world space at which a pointer grabbed an object, or null if its ray misses the drag plane. Only valid in the
    /// frame in which the drag begins.
    /// </summary>
    public static Vector3? GetGrabPoint(PointerEvent pointer, Vector3 position, Camera? camera) =>
        GetGrabPoint(pointer.Position - pointer.Delta, position, camera);

    /// <summary>
    /// Returns the point in world space at which an object is grabbed, or null if the ray through the given screen position misses the drag
    /// plane.
    /// </summary>
    public static Vector3? GetGrabPoint(Vector2 pressPosition, Vector3 position, Camera? camera) =>
        camera.IsAlive() ? GeometryClasses.FindIntersection(CreateThrough(position), camera.RayThrough(pressPosition)) : null;

    /// <summary>Returns the point of a drag plane under a pointer, in world space, or null if the pointer's ray misses the plane.</summary>
    public static Vector3? GetPointUnder(this Plane plane, PointerEvent pointer, Camera? camera) =>
        camera.IsAlive() ? GeometryClasses.FindIntersection(plane, camera.RayThrough(pointer.Position)) : null;

    /// <summary>
    /// Projects a position onto a plane along the camera's line of sight, so that its screen position stays the same. Returns zero if the
    /// line does not intersect the plane.
    /// </summary>
    public static Vector3 Project(this Plane plane, Vector3 position, Camera camera)
    {
        var eye = camera.Transform.Position;
        return GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, new(eye, (position - eye).Normalized()));
    }
}
