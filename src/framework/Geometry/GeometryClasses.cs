namespace Mobbi;

/// <summary>Geometry helpers for planes, rays, smooth rotation, screen edges and 2D outlines.</summary>
public static partial class GeometryClasses
{
    /// <summary>Converts an angle from the range 0 to 360 degrees to the range -180 to 180 degrees.</summary>
    public static float SignedAngle(float angle) => angle > 180 ? angle - 360 : angle;

    /// <summary>Converts Euler angles from the range 0 to 360 degrees to the range -180 to 180 degrees.</summary>
    public static Vector3 SignedAngles(Vector3 angles) => new(SignedAngle(angles.X), SignedAngle(angles.Y), SignedAngle(angles.Z));

    /// <summary>Returns the intersection of a ray and a plane. Zero if the ray is parallel to the plane or points away from it.</summary>
    public static Vector3 GetPlaneAndRayIntersectionPoint(Plane plane, Ray ray) =>
        FindIntersection(plane, ray) ?? Vector3.Zero;

    /// <summary>Returns the intersection of a ray and a plane. Null if the ray is parallel to the plane or points away from it.</summary>
    public static Vector3? FindIntersection(Plane plane, Ray ray)
    {
        float alignment = Vector3.Dot(plane.Normal, ray.Direction);
        if (alignment == 0) return null;
        float distance = (-Vector3.Dot(plane.Normal, ray.Origin) - plane.D) / alignment;
        return distance > 0 ? ray.PointAt(distance) : null;
    }

    /// <summary>
    /// Inverse lerp: returns the progress of a value between <paramref name="from"/> (0) and <paramref name="to"/> (1), which may be the
    /// smaller one.
    /// </summary>
    /// <param name="clamp">Whether to clamp the result to the range from 0 to 1.</param>
    public static float GetNormalizedProgressValue(float value, float from, float to, bool clamp)
    {
        float progress = (value - from) / (to - from);
        return clamp ? Math.Clamp(progress, 0, 1) : progress;
    }

    /// <summary>Smoothly damps a rotation towards a target without overshooting. Must be called once per frame.</summary>
    /// <param name="currentVelocity">Current angular velocity. The caller must keep it between calls.</param>
    public static Quaternion SmoothDampRotation(Quaternion currentRotation, Quaternion targetRotation, ref float currentVelocity,
        float smoothTime)
    {
        float? progress = GetDampedProgress(currentRotation, targetRotation, ref currentVelocity, smoothTime);
        return progress is { } t ? Blend.Lerp(currentRotation, targetRotation, t) : targetRotation;
    }

    /// <summary>
    /// Smoothly damps a rotation towards a target like <see cref="SmoothDampRotation"/>, but first continues in the current direction if
    /// the initial velocity points away from the target.
    /// </summary>
    /// <param name="currentVelocity">Current angular velocity. The caller must keep it between calls.</param>
    public static Quaternion SmoothDampUnclampedRotation(Quaternion currentRotation, Quaternion targetRotation, ref float currentVelocity,
        float smoothTime)
    {
        float? progress = GetDampedProgress(currentRotation, targetRotation, ref currentVelocity, smoothTime);
        return progress is { } t ? Blend.LerpUnclamped(currentRotation, targetRotation, t) : targetRotation;
    }

    /// <summary>Converts a world position to a canvas position, in canvas units from the lower left corner.</summary>
    public static Vector2 WorldToCanvasPosition(Vector3 worldPosition, UiRoot canvasScaler, Camera camera) =>
        camera.ToViewport(worldPosition).AsVector2() * canvasScaler.Rect.Height * new Vector2(camera.Aspect, 1);

    /// <summary>
    /// Returns the world position at the left screen edge with the same height and depth as a given position. Also works for a rotated
    /// camera.
    /// </summary>
    public static Vector3 ScreenLeftPosition(Vector3 position, Camera camera) => camera.GetLeftEdge(position);

    /// <summary>
    /// Returns the world position at the right screen edge with the same height and depth as a given position. Also works for a rotated
    /// camera.
    /// </summary>
    public static Vector3 ScreenRightPosition(Vector3 position, Camera camera) => camera.GetRightEdge(position);

    // Returns the interpolation factor for a smooth rotation in this frame, or null if the target has been reached.
    static float? GetDampedProgress(Quaternion current, Quaternion target, ref float velocity, float smoothTime)
    {
        float angle = GetAngleBetween(current, target);
        if (angle == 0)
        {
            velocity = 0;
            return null;
        }
        return 1 - Smooth.DampAngle(angle, 0, ref velocity, smoothTime) / angle;
    }

    // Returns the angle between two rotations in degrees. 0 if they are practically equal, and always less than 180.
    static float GetAngleBetween(Quaternion current, Quaternion target)
    {
        const float MinDotForEqualRotations = .999999f;
        const float MaxAngle = 179;
        float dot = MathF.Min(MathF.Abs(Quaternion.Dot(current, target)), 1);
        return dot > MinDotForEqualRotations ? 0 : MathF.Min(float.RadiansToDegrees(2 * MathF.Acos(dot)), MaxAngle);
    }
}
