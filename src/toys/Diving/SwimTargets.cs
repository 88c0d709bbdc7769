using Mobbi;

namespace Toybox.Toys.Diving;

/// <summary>Extension methods for finding the target position of a swimming or dragged animal or diver.</summary>
public static class SwimTargets
{
    public static Vector3 GetNearestPosition(this Transform[] places, Vector3 from) =>
        places.MinBy(place => Vector3.Distance(place.Position, from))!.Position;

    public static Vector3 GetFarthestPosition(this Transform[] places, Vector3 from) =>
        places.MaxBy(place => Vector3.Distance(place.Position, from))!.Position;

    /// <summary>
    /// Returns the point of a drag plane under a pointer, in world space. Like <see cref="DragPlane.GetPointUnder"/> with the main camera,
    /// but never null, because underwater planes are always in front of the camera.
    /// </summary>
    public static Vector3 GetPointOnPlane(this PointerEvent pointer, Plane plane) =>
        GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, Camera.Main!.RayThrough(pointer.Position));

    /// <summary>
    /// Returns the point of a drag plane at which a pointer grabbed an object, in world space. Only valid in the frame in which the drag
    /// begins.
    /// </summary>
    public static Vector3 GetGrabPointOnPlane(this PointerEvent pointer, Plane plane) =>
        GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, Camera.Main!.RayThrough(pointer.Position - pointer.Delta));
}
