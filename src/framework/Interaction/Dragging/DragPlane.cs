namespace Mobbi;

/// <summary>The upright planes in which fingers carry things about, facing the viewer.</summary>
static class DragPlane
{
    public static Plane Through(Vector3 point) => new(-Vector3.UnitZ, point.Z);

    /// <summary>Where it is met straight ahead of the middle of the world: its depth is what counts.</summary>
    public static Vector3 Middle(this Plane plane) =>
        GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, new(new(0, 0, 1500), -Vector3.UnitZ));

    /// <summary>Where a finger points; none if that is past the plane.</summary>
    public static Vector3? PointUnder(this Plane plane, PointerEvent finger, Camera? camera) =>
        camera.IsAlive() ? GeometryClasses.FindPlaneAndRayIntersectionPoint(plane, camera.RayThrough(finger.Position)) : null;
}
