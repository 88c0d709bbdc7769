namespace Mobbi.Paths;

/// <summary>
/// Path of cubic Bézier curve segments. Adjacent segments share an end point, which is called a joint. The two control points between
/// joints are called handles, and define the tangents.
/// </summary>
public class WayPath : Component
{
    // Number of control points that each segment adds to the path: two handles and a joint.
    const int PointsPerSegment = 3;

    /// <summary>
    /// Tangent mode of each joint between path segments, which determines how the two handles of the joint depend on each other.
    /// </summary>
    public PathControlPointMode[] modes = [PathControlPointMode.Free, PathControlPointMode.Free];

    /// <summary>Control points of the path in local space, in the order joint, handle, handle, joint, handle, handle, joint.</summary>
    public Vector3[] points = [new(1, 0, 0), new(3, 0, 0), new(5, 0, 0), new(7, 0, 0)];

    public bool isLoop;

    public enum PathControlPointMode
    {
        /// <summary>The two tangents at the joint are independent, so that the path can have a corner.</summary>
        Free,

        /// <summary>The two tangents at the joint are collinear, with independent lengths.</summary>
        Aligned,

        /// <summary>The two tangents at the joint are collinear, with equal lengths.</summary>
        Mirrored,
    }

    public static class Bezier
    {
        public static Vector3 GetPoint(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float progress)
        {
            float t = Math.Clamp(progress, 0, 1);
            float u = 1 - t;
            return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
        }

        public static Vector3 GetFirstDerivative(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float progress)
        {
            float t = Math.Clamp(progress, 0, 1);
            float u = 1 - t;
            return 3 * u * u * (p1 - p0) + 6 * u * t * (p2 - p1) + 3 * t * t * (p3 - p2);
        }
    }

    /// <summary>Whether the path is closed. When set to true, the end of the path is moved to its start.</summary>
    public bool IsLoop
    {
        get => isLoop;
        set
        {
            isLoop = value;
            if (!value) return;
            modes[^1] = modes[0];
            SetControlPoint(0, points[0]);
        }
    }

    public int SegmentCount => (points.Length - 1) / PointsPerSegment;

    public int ControlPointCount => points.Length;

    // Index of the control point at the start of the last segment.
    int LastInnerJoint => points.Length - 1 - PointsPerSegment;

    /// <summary>Returns a point on the path, in world space.</summary>
    /// <param name="progress">Progress from 0 to 1. Each segment takes up an equal part of this range, regardless of its length.</param>
    public Vector3 GetPoint(float progress)
    {
        int first = FindFirstPoint(progress, out float t);
        return Transform.PointToWorld(Bezier.GetPoint(points[first], points[first + 1], points[first + 2], points[first + 3], t));
    }

    /// <summary>
    /// Returns the first derivative of the path at the given progress, in world space. It points in the direction of movement.
    /// </summary>
    public Vector3 GetVelocity(float progress)
    {
        int first = FindFirstPoint(progress, out float t);
        return Vector3.TransformNormal(
            Bezier.GetFirstDerivative(points[first], points[first + 1], points[first + 2], points[first + 3], t), Transform.LocalToWorld);
    }

    public Vector3 GetDirection(float progress) => GetVelocity(progress).Normalized();

    /// <summary>Returns the approximate length of the path, in world units.</summary>
    /// <param name="accuracy">Number of line segments used for the approximation.</param>
    public float GetLength(int accuracy)
    {
        float length = 0;
        var from = GetPoint(0);
        for (int i = 1; i <= accuracy; i++)
        {
            var to = GetPoint(i / (float)accuracy);
            length += Vector3.Distance(from, to);
            from = to;
        }
        return length;
    }

    public Vector3 GetControlPoint(int index) => points[index];

    /// <summary>
    /// Moves a control point of the path. Moving a joint also moves its handles, and moving a handle can also move the opposite handle.
    /// </summary>
    public void SetControlPoint(int index, Vector3 point)
    {
        bool isJoint = index % PointsPerSegment == 0;
        if (isJoint) MoveHandles(index, point);
        points[index] = point;
        EnforceMode(index);
    }

    // Moves the handles of a path joint by the same offset as the joint. In a loop, both ends are the same joint.
    void MoveHandles(int jointPoint, Vector3 newPosition)
    {
        var offset = newPosition - points[jointPoint];
        int last = points.Length - 1;
        if (isLoop && (jointPoint == 0 || jointPoint == last))
        {
            points[1] += offset;
            points[last - 1] += offset;
            points[0] = newPosition;
            points[last] = newPosition;
            return;
        }
        if (jointPoint > 0) points[jointPoint - 1] += offset;
        if (jointPoint < last) points[jointPoint + 1] += offset;
    }

    // Returns the index of the joint to which a control point belongs.
    static int GetJoint(int controlPoint) => (controlPoint + 1) / PointsPerSegment;

    public PathControlPointMode GetControlPointMode(int index) => modes[GetJoint(index)];

    public void SetControlPointMode(int index, PathControlPointMode mode)
    {
        int joint = GetJoint(index);
        modes[joint] = mode;
        if (isLoop && (joint == 0 || joint == modes.Length - 1))
        {
            modes[0] = mode;
            modes[^1] = mode;
        }
        EnforceMode(index);
    }

    public void AddSegment()
    {
        var end = points[^1];
        points = [.. points, end + new Vector3(1, 0, 0), end + new Vector3(2, 0, 0), end + new Vector3(3, 0, 0)];
        modes = [.. modes, modes[^1]];
        EnforceMode(LastInnerJoint);
        CloseLoop();
    }

    /// <summary>Removes the last segment of the path, unless it is the only one.</summary>
    public void RemoveSegment()
    {
        if (SegmentCount <= 1) return;
        points = points[..^PointsPerSegment];
        modes = modes[..^1];
        modes[^1] = modes[^2];
        EnforceMode(LastInnerJoint);
        CloseLoop();
    }

    void CloseLoop()
    {
        if (!isLoop) return;
        points[^1] = points[0];
        modes[^1] = modes[0];
        EnforceMode(0);
    }

    // Returns the index of the first control point of a path segment, and the progress within the segment from 0 to 1.
    int FindFirstPoint(float progress, out float t)
    {
        float position = Math.Clamp(progress, 0, 1) * SegmentCount;
        int segment = Math.Min((int)position, SegmentCount - 1);
        t = position - segment;
        return PointsPerSegment * segment;
    }

    // Moves the handle opposite the changed one according to the tangent mode of their joint.
    void EnforceMode(int index)
    {
        int joint = GetJoint(index);
        int jointPoint = PointsPerSegment * joint;
        var mode = modes[joint];
        bool isOpenEnd = !isLoop && (joint == 0 || joint == modes.Length - 1);
        if (mode == PathControlPointMode.Free || isOpenEnd) return;
        int before = jointPoint > 0 ? jointPoint - 1 : points.Length - 2;
        int after = jointPoint + 1 < points.Length ? jointPoint + 1 : 1;
        var (changed, opposite) = index <= jointPoint ? (before, after) : (after, before);
        var offset = points[jointPoint] - points[changed];
        if (mode == PathControlPointMode.Aligned) offset = offset.Normalized() * Vector3.Distance(points[jointPoint], points[opposite]);
        points[opposite] = points[jointPoint] + offset;
    }
}
