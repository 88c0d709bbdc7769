namespace Toybox;

/// <summary>Extension methods that convert positions between the screen, the world and a <see cref="UiRect"/>.</summary>
public static class UiScreenPositions
{
    /// <summary>Whether the rectangle contains a screen position, in pixels.</summary>
    public static bool Contains(this UiRect rect, Vector2 pixel) => rect.PixelToLocal(pixel) is { } point && rect.Area.Contains(point);

    /// <summary>
    /// Converts a screen position in pixels to the local space of a UI element. Returns null if the position does not hit the element's
    /// plane.
    /// </summary>
    public static Vector2? PixelToLocal(this UiRect rect, Vector2 pixel) => rect.PixelToLocal(pixel, rect.Root?.Camera.AliveOrNull());

    /// <summary>
    /// Converts a screen position in pixels to the local space of a UI element. Returns null if the position does not hit the element's
    /// plane.
    /// </summary>
    /// <param name="camera">Camera of the user interface, or null for an overlay on the screen.</param>
    public static Vector2? PixelToLocal(this UiRect rect, Vector2 pixel, Camera? camera)
    {
        var toLocal = rect.Transform.WorldToLocal;
        if (camera is null)
        {
            var point = Vector3.Transform(new(pixel, 0), toLocal);
            return new(point.X, point.Y);
        }
        var ray = camera.RayThrough(pixel);
        Vector3 origin = Vector3.Transform(ray.Origin, toLocal);
        Vector3 direction = Vector3.TransformNormal(ray.Direction, toLocal);
        const float MinSlope = 1e-9f;
        bool isParallel = MathF.Abs(direction.Z) < MinSlope;
        if (isParallel) return null;
        float distanceBehind = origin.Z / direction.Z;
        if (distanceBehind > 0) return null;
        var hit = origin - direction * distanceBehind;
        return new(hit.X, hit.Y);
    }

    /// <summary>
    /// Converts a screen position in pixels to a world position on the plane of a UI element. Returns null if the position does not hit the
    /// plane.
    /// </summary>
    public static Vector3? PixelToWorld(this UiRect rect, Vector2 pixel) =>
        rect.PixelToLocal(pixel) is { } point ? rect.Transform.PointToWorld(new(point, 0)) : null;

    /// <summary>
    /// Returns the world position of the element's pivot, moved towards the camera by a distance. Its screen position stays the same.
    /// Negative distances move it away.
    /// </summary>
    public static Vector3 GetPointInFront(this UiRect rect, float distance)
    {
        var position = rect.Transform.Position;
        if (rect.Root?.Camera.AliveOrNull() is not { } camera) return position;
        return camera.FromViewport(camera.ToViewport(position) - new Vector3(0, 0, distance));
    }

    /// <summary>Gets the corners in world space, in the order lower left, upper left, upper right, lower right.</summary>
    public static void GetCorners(this UiRect rect, Span<Vector3> corners)
    {
        var (min, max) = rect.Area;
        corners[0] = rect.Transform.PointToWorld(new(min, 0));
        corners[1] = rect.Transform.PointToWorld(new(min.X, max.Y, 0));
        corners[2] = rect.Transform.PointToWorld(new(max, 0));
        corners[3] = rect.Transform.PointToWorld(new(max.X, min.Y, 0));
    }
}
