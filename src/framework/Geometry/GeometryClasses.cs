namespace Mobbi;

/// <summary>Touch rays and planes, soft turns, and outlines in the plane.</summary>
public static partial class GeometryClasses
{
    /// <summary>0..360 becomes -180..180.</summary>
    public static float SignedAngle(float angle) => angle > 180 ? angle - 360 : angle;

    /// <inheritdoc cref="SignedAngle"/>
    public static Vector3 SignedAngles(Vector3 angles) => new(SignedAngle(angles.X), SignedAngle(angles.Y), SignedAngle(angles.Z));

    /// <summary>Zero stands for a miss: the ray runs along the plane, or away from it.</summary>
    public static Vector3 GetPlaneAndRayIntersectionPoint(Plane plane, Ray ray) =>
        FindPlaneAndRayIntersectionPoint(plane, ray) ?? Vector3.Zero;

    /// <summary>The same, but a miss gives nothing.</summary>
    public static Vector3? FindPlaneAndRayIntersectionPoint(Plane plane, Ray ray)
    {
        float toward = Vector3.Dot(plane.Normal, ray.Direction);
        if (toward == 0) return null;
        float distance = (-Vector3.Dot(plane.Normal, ray.Origin) - plane.D) / toward;
        return distance > 0 ? ray.PointAt(distance) : null;
    }

    /// <summary>0 at one value and 1 at the other, which may be the smaller one.</summary>
    public static float GetNormalizedProgressValue(float progressValue, float refZeroValue, float refOneValue, bool clamp)
    {
        float progress = (progressValue - refZeroValue) / (refOneValue - refZeroValue);
        return clamp ? Math.Clamp(progress, 0, 1) : progress;
    }

    /// <summary>Turns softly toward a target, once a frame. It stops there.</summary>
    /// <param name="currentVelocity">Kept by the caller from one frame to the next.</param>
    public static Quaternion SmoothDampRotation(Quaternion currentRotation, Quaternion targetRotation, ref float currentVelocity,
        float smoothTime) =>
        Damp(currentRotation, targetRotation, ref currentVelocity, smoothTime) is { } progress
            ? Blend.Lerp(currentRotation, targetRotation, progress) : targetRotation;

    /// <summary>The same, but a velocity that leads away from the target is followed.</summary>
    /// <inheritdoc cref="SmoothDampRotation"/>
    public static Quaternion SmoothDampUnclampedRotation(Quaternion currentRotation, Quaternion targetRotation, ref float currentVelocity,
        float smoothTime) =>
        Damp(currentRotation, targetRotation, ref currentVelocity, smoothTime) is { } progress
            ? Blend.LerpUnclamped(currentRotation, targetRotation, progress) : targetRotation;

    /// <summary>Converts a world position to canvas units, measured from the lower left corner of the canvas.</summary>
    public static Vector2 WorldToCanvasPosition(Vector3 worldPos, UiRoot canvasScaler, Camera camera) =>
        camera.ToViewport(worldPos).AsVector2() * canvasScaler.Rect.Height * new Vector2(camera.Aspect, 1);

    /// <summary>On the left edge of what the camera sees, as high and as deep as a place. The camera may be turned.</summary>
    public static Vector3 ScreenLeftPosition(Vector3 refPos, Camera camera) => camera.LeftEdge(refPos);

    /// <inheritdoc cref="ScreenLeftPosition"/>
    public static Vector3 ScreenRightPosition(Vector3 refPos, Camera camera) => camera.RightEdge(refPos);

    // The share of the way to turn in this frame; none if it has arrived.
    static float? Damp(Quaternion current, Quaternion target, ref float velocity, float smoothTime)
    {
        float nearness = MathF.Min(MathF.Abs(Quaternion.Dot(current, target)), 1);
        float angle = nearness > .999999f ? 0 : MathF.Min(float.RadiansToDegrees(2 * MathF.Acos(nearness)), 179);
        if (angle == 0)
        {
            velocity = 0;
            return null;
        }
        return 1 - Smooth.DampAngle(angle, 0, ref velocity, smoothTime) / angle;
    }
}
