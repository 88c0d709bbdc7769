namespace Toybox;

/// <summary>
/// Extension methods that find world positions at the edges of a camera's viewport, for example to let an object enter from off-screen.
/// </summary>
public static class CameraEdges
{
    /// <summary>Moves a position along the world's x axis to the left edge of the viewport, and returns it.</summary>
    /// <param name="distance">Distance beyond the edge, in units.</param>
    public static Vector3 GetLeftEdge(this Camera camera, Vector3 position, float distance = 0) =>
        camera.MoveToEdge(position, Vector3.UnitX, edge: -camera.Aspect) - new Vector3(distance, 0, 0);

    /// <summary>Moves a position along the world's x axis to the right edge of the viewport, and returns it.</summary>
    /// <param name="distance">Distance beyond the edge, in units.</param>
    public static Vector3 GetRightEdge(this Camera camera, Vector3 position, float distance = 0) =>
        camera.MoveToEdge(position, Vector3.UnitX, edge: camera.Aspect) + new Vector3(distance, 0, 0);

    /// <summary>Moves a position along the world's y axis to the top edge of the viewport, and returns it.</summary>
    /// <param name="distance">Distance beyond the edge, in units.</param>
    public static Vector3 GetTopEdge(this Camera camera, Vector3 position, float distance = 0) =>
        camera.MoveToEdge(position, Vector3.UnitY, edge: 1) + new Vector3(0, distance, 0);

    /// <summary>Moves a position along the world's y axis to the bottom edge of the viewport, and returns it.</summary>
    /// <param name="distance">Distance beyond the edge, in units.</param>
    public static Vector3 GetBottomEdge(this Camera camera, Vector3 position, float distance = 0) =>
        camera.MoveToEdge(position, Vector3.UnitY, edge: -1) - new Vector3(0, distance, 0);

    /// <summary>
    /// Clamps a position horizontally to the camera's default view (<see cref="Camera.RestPose"/>), so that zooming in temporarily does not
    /// narrow the range.
    /// </summary>
    /// <param name="margin">Minimum distance from the left and right edges, in units.</param>
    /// <param name="ground">Height of the ground. A position below it is clamped as if it were on the ground.</param>
    public static Vector3 ClampToView(this Camera camera, Vector3 position, float margin, float ground = float.NegativeInfinity)
    {
        var visiblePosition = position with { Y = MathF.Max(position.Y, ground) };
        var pose = camera.RestPose;
        float left = camera.MoveToEdge(visiblePosition, Vector3.UnitX, edge: -camera.Aspect, pose).X + margin;
        float right = camera.MoveToEdge(visiblePosition, Vector3.UnitX, edge: camera.Aspect, pose).X - margin;
        // Very close to the camera, the viewport is narrower than both margins.
        return left < right ? position with { X = Math.Clamp(position.X, left, right) } : position;
    }

    /// <summary>Returns whether a position is inside the viewport.</summary>
    /// <param name="margin">Minimum distance from the left and right edges, in units.</param>
    public static bool IsInView(this Camera camera, Vector3 position, float margin = 0) =>
        camera.ToViewport(position) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 } && camera.ClampToView(position, margin) == position;

    // Returns the point moved along the world's x or y axis to the clipping plane at an edge of the viewport. The edge is given as its
    // position along the same axis of the camera, in halves of the viewport height.
    static Vector3 MoveToEdge(this Camera camera, Vector3 position, Vector3 axis, float edge,
        (Vector3 Position, Quaternion Rotation)? cameraPose = null)
    {
        var (cameraPosition, cameraRotation) = cameraPose ?? (camera.Transform.Position, camera.Transform.Rotation);
        var (planeNormal, planeOffset) = camera.GetEdgePlane(axis, edge, cameraRotation);
        float distanceToPlane = Vector3.Dot(position - cameraPosition, planeNormal) - planeOffset;
        return position - axis * (distanceToPlane / Vector3.Dot(axis, planeNormal));
    }

    // Returns the clipping plane at an edge of the viewport, with its offset from the camera.
    static (Vector3 Normal, float Offset) GetEdgePlane(this Camera camera, Vector3 axis, float edge, Quaternion cameraRotation)
    {
        float edgeOffset = edge / camera.ProjectionScale;
        var cameraAxis = Vector3.Transform(axis, cameraRotation);
        if (camera.OrthographicSize is not null) return (cameraAxis, edgeOffset);
        // In a perspective projection, the clipping plane is tilted and runs through the camera.
        return (cameraAxis - edgeOffset * Vector3.Transform(Vector3.UnitZ, cameraRotation), 0);
    }
}
