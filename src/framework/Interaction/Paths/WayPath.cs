namespace Mobbi.Paths;

/// <summary>
/// Spline path made of cubic Bézier segments. Adjacent segments meet at a joint. The two control points between joints are handles, which
/// define the tangents.
/// </summary>
public class WayPath : Component
{
    /// <summary>Tangent mode of each joint of the path, which determines how the joint's two handles depend on each other.</summary>
    public PathControlPointMode[] modes = [PathControlPointMode.Free, PathControlPointMode.Free];

    /// <summary>
    /// Control points of the path, in local space. The order is joint, handle, handle, joint, handle, handle, joint, and so on.
    /// </summary>
    public Vector3[] points = [new(1, 0, 0), new(3, 0, 0), new(5, 0, 0), new(7, 0, 0)];

    public bool isLoop;

    public enum PathControlPointMode
    {
        /// <summary>The two tangents at the joint are independent, so the path can have a corner there.</summary>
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

    /// <summary>Whether the path is a closed loop. Setting this to true moves the end of the path to its start.</summary>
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

    public int SegmentCount => (points.Length - 1) / PathJoint.PointsPerSegment;

    public int ControlPointCount => points.Length;

    /// <summary>Returns the point on the path at the given progress, in world space.</summary>
    /// <param name="progress">Progress from 0 to 1. Each segment takes up an equal share of this range, regardless of its length.</param>
    public Vector3 GetPoint(float progress)
    {
        var segment = FindSegment(progress, out float t);
        return Transform.PointToWorld(Bezier.GetPoint(segment[0], segment[1], segment[2], segment[3], t));
    }

    /// <summary>
    /// Returns the first derivative of the path at the given progress, in world space. It points along the path towards its end.
    /// </summary>
    public Vector3 GetVelocity(float progress)
    {
        var segment = FindSegment(progress, out float t);
        var derivative = Bezier.GetFirstDerivative(segment[0], segment[1], segment[2], segment[3], t);
        return Vector3.TransformNormal(derivative, Transform.LocalToWorld);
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
    /// Moves a control point of the path. A joint takes its handles along. A handle can also move the opposite handle, depending on the
    /// tangent mode.
    /// </summary>
    public void SetControlPoint(int index, Vector3 point)
    {
        var joint = GetJoint(index);
        if (index == joint.Point) MoveJoint(joint, point);
        else points[index] = point;
        AlignOppositeHandle(index);
    }

    public PathControlPointMode GetControlPointMode(int index) => modes[GetJoint(index).Index];

    public void SetControlPointMode(int index, PathControlPointMode mode)
    {
        var joint = GetJoint(index);
        modes[joint.Index] = mode;
        if (isLoop && joint.IsEnd)
        {
            modes[0] = mode;
            modes[^1] = mode;
        }
        AlignOppositeHandle(index);
    }

    public void AddSegment()
    {
        var end = points[^1];
        points = [.. points, end + new Vector3(1, 0, 0), end + new Vector3(2, 0, 0), end + new Vector3(3, 0, 0)];
        modes = [.. modes, modes[^1]];
        JoinLastSegment();
    }

    /// <summary>Removes the last segment of the path, unless it is the only one.</summary>
    public void RemoveSegment()
    {
        if (SegmentCount <= 1) return;
        points = points[..^PathJoint.PointsPerSegment];
        modes = modes[..^1];
        modes[^1] = modes[^2];
        JoinLastSegment();
    }

    // Applies the tangent modes at the start of the last segment and, in a loop, at its end.
    void JoinLastSegment()
    {
        AlignOppositeHandle(new PathJoint(SegmentCount - 1, SegmentCount).Point);
        if (!isLoop) return;
        points[^1] = points[0];
        modes[^1] = modes[0];
        AlignOppositeHandle(0);
    }

    // Moves a joint together with its handles. In a loop, both ends are the same joint.
    void MoveJoint(PathJoint joint, Vector3 position)
    {
        var offset = position - points[joint.Point];
        if (isLoop || joint.Index > 0) points[joint.PreviousHandle] += offset;
        if (isLoop || joint.Index < joint.LastIndex) points[joint.NextHandle] += offset;
        points[joint.Point] = position;
        if (!isLoop || !joint.IsEnd) return;
        points[0] = position;
        points[^1] = position;
    }

    // Moves the handle opposite the changed one according to the tangent mode of their joint.
    void AlignOppositeHandle(int changedPoint)
    {
        var joint = GetJoint(changedPoint);
        var mode = modes[joint.Index];
        bool isOpenEnd = !isLoop && joint.IsEnd;
        if (mode == PathControlPointMode.Free || isOpenEnd) return;
        bool hasChangedAfter = changedPoint > joint.Point;
        int changed = hasChangedAfter ? joint.NextHandle : joint.PreviousHandle;
        int opposite = hasChangedAfter ? joint.PreviousHandle : joint.NextHandle;
        var offset = points[joint.Point] - points[changed];
        if (mode == PathControlPointMode.Aligned) offset = offset.Normalized() * Vector3.Distance(points[joint.Point], points[opposite]);
        points[opposite] = points[joint.Point] + offset;
    }

    PathJoint GetJoint(int controlPoint) => PathJoint.Of(controlPoint, SegmentCount);

    // Returns the four control points of the path segment at the given progress, and the progress within the segment from 0 to 1.
    ReadOnlySpan<Vector3> FindSegment(float progress, out float t)
    {
        float position = Math.Clamp(progress, 0, 1) * SegmentCount;
        int segment = Math.Min((int)position, SegmentCount - 1);
        t = position - segment;
        return points.AsSpan(segment * PathJoint.PointsPerSegment, PathJoint.PointsPerSegment + 1);
    }
}
