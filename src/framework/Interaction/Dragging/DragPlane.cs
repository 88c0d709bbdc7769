namespace Mobbi;

/// <summary>The upright planes in which fingers carry things about, facing the viewer.</summary>
public static class DragPlane
{
    public static Plane Through(Vector3 point) => new(-Vector3.UnitZ, point.Z);

    /// <summary>How far away from the viewer it is, straight ahead of the middle of the world.</summary>
    public static float Depth(this Plane plane) => plane.D / -plane.Normal.Z;

    /// <summary>
    /// Where a finger has taken hold of a thing, asked in the frame in which the drag begins: a quick one is far away from there already.
    /// </summary>
    public static Vector3? GrabPoint(PointerEvent finger, Vector3 thing, Camera? camera) =>
        camera.IsAlive()
            ? GeometryClasses.FindPlaneAndRayIntersectionPoint(Through(thing), camera.RayThrough(finger.Position - finger.Delta)) : null;

    /// <summary>Where a finger points; none if that is past the plane.</summary>
    public static Vector3? PointUnder(this Plane plane, PointerEvent finger, Camera? camera) =>
        camera.IsAlive() ? GeometryClasses.FindPlaneAndRayIntersectionPoint(plane, camera.RayThrough(finger.Position)) : null;
}
