namespace Mobbi;

/// <summary>Helper methods for drag planes. Objects are dragged in a vertical plane that faces the camera.</summary>
public static class DragPlane
{
    public static Plane CreateThrough(Vector3 point) => new(-Vector3.UnitZ, point.Z);

    /// <summary>Returns the z coordinate at which a drag plane intersects the z axis.</summary>
    public static float GetDepth(this Plane plane) => plane.D / -plane.Normal.Z;

    /// <summary>
    /// Returns the point at which a pointer grabbed an object, in world space, or null if it missed the drag plane. Only valid in the frame
    /// in which the drag begins.
    /// </summary>
    public static Vector3? GetGrabPoint(PointerEvent pointer, Vector3 position, Camera? camera)
    {
        if (!camera.IsAlive()) return null;
        var pressPosition = pointer.Position - pointer.Delta;
        return GeometryClasses.FindIntersection(CreateThrough(position), camera.RayThrough(pressPosition));
    }

    /// <summary>Returns the intersection of a drag plane with the ray through a pointer, or null if there is none.</summary>
    public static Vector3? GetPointUnder(this Plane plane, PointerEvent pointer, Camera? camera) =>
        camera.IsAlive() ? GeometryClasses.FindIntersection(plane, camera.RayThrough(pointer.Position)) : null;

    /// <summary>
    /// Projects a position onto a plane along the line of sight, so that it stays at the same place on the screen. Returns zero if the line
    /// does not intersect the plane.
    /// </summary>
    public static Vector3 Project(this Plane plane, Vector3 position, Camera camera)
    {
        var eye = camera.Transform.Position;
        return GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, new(eye, (position - eye).Normalized()));
    }
}
