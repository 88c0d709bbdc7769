using Mobbi;

namespace Toybox.Toys.Diving;

/// <summary>Extension methods that find the position to which an animal or a diver swims or is dragged.</summary>
public static class SwimTargets
{
    public static Vector3 GetNearestPosition(this Transform[] places, Vector3 from) =>
        places.MinBy(place => Vector3.Distance(place.Position, from))!.Position;

    public static Vector3 GetFarthestPosition(this Transform[] places, Vector3 from) =>
        places.MaxBy(place => Vector3.Distance(place.Position, from))!.Position;

    /// <summary>Returns the point at which the player touches a plane.</summary>
    public static Vector3 GetPointOnPlane(this PointerEvent pointer, Plane plane) =>
        GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, Camera.Main!.RayThrough(pointer.Position));
}
