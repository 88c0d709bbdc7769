namespace Mobbi.Paths;

/// <summary>
/// A soft line through a scene. It is made of segments that share their ends, the joints; the two points between them are handles that
/// pull the line. All points are relative to its object.
/// </summary>
public class WayPath : Component
{
    /// <summary>How the handles of each joint go together.</summary>
    public PathControlPointMode[] modes = [PathControlPointMode.Free, PathControlPointMode.Free];

    /// <summary>Joint, handle, handle, joint, handle, handle, joint.</summary>
    public Vector3[] points = [new(1, 0, 0), new(3, 0, 0), new(5, 0, 0), new(7, 0, 0)];

    public bool isLoop;

    public enum PathControlPointMode
    {
        /// <summary>The line may have a corner there.</summary>
        Free,

        /// <summary>Opposite each other, each with its own length.</summary>
        Aligned,

        /// <summary>Opposite each other and of the same length.</summary>
        Mirrored,
    }

    public static class Bezier
    {
        public static Vector3 GetPoint(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float T)
        {
            float t = Math.Clamp(T, 0, 1), u = 1 - t;
            return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
        }

        public static Vector3 GetFirstDerivative(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float T)
        {
            float t = Math.Clamp(T, 0, 1), u = 1 - t;
            return 3 * u * u * (p1 - p0) + 6 * u * t * (p2 - p1) + 3 * t * t * (p3 - p2);
        }
    }

    /// <summary>Its end is its beginning.</summary>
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

    public int SegmentCount => (points.Length - 1) / 3;

    public int ControlPointCount => points.Length;

    /// <summary>A place in the world.</summary>
    /// <param name="T">From 0 to 1 over the whole path. Each segment takes the same share, however long it is.</param>
    public Vector3 GetPoint(float T)
    {
        int first = Find(T, out float t);
        return Transform.PointToWorld(Bezier.GetPoint(points[first], points[first + 1], points[first + 2], points[first + 3], t));
    }

    /// <summary>Which way it goes there and how fast, in the world.</summary>
    public Vector3 GetVelocity(float T)
    {
        int first = Find(T, out float t);
        return Vector3.TransformNormal(
            Bezier.GetFirstDerivative(points[first], points[first + 1], points[first + 2], points[first + 3], t), Transform.ToWorld);
    }

    public Vector3 GetDirection(float T) => GetVelocity(T).Normalized();

    /// <param name="accuracy">Into how many straight pieces it is cut to be measured.</param>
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

    /// <summary>Moves a point. A joint takes its handles along, and a handle may move the one opposite.</summary>
    public void SetControlPoint(int index, Vector3 point)
    {
        if (index % 3 == 0)
        {
            var way = point - points[index];
            int last = points.Length - 1;
            if (isLoop && (index == 0 || index == last))
            {
                points[1] += way;
                points[last - 1] += way;
                points[0] = points[last] = point;
            }
            else
            {
                if (index > 0) points[index - 1] += way;
                if (index < last) points[index + 1] += way;
            }
        }
        points[index] = point;
        EnforceMode(index);
    }

    public PathControlPointMode GetControlPointMode(int index) => modes[(index + 1) / 3];

    public void SetControlPointMode(int index, PathControlPointMode mode)
    {
        int joint = (index + 1) / 3;
        modes[joint] = mode;
        if (isLoop && (joint == 0 || joint == modes.Length - 1)) modes[0] = modes[^1] = mode;
        EnforceMode(index);
    }

    public void AddSegment()
    {
        var end = points[^1];
        points = [.. points, end + new Vector3(1, 0, 0), end + new Vector3(2, 0, 0), end + new Vector3(3, 0, 0)];
        modes = [.. modes, modes[^1]];
        EnforceMode(points.Length - 4);
        CloseLoop();
    }

    /// <summary>Takes the last one away, unless it is the only one.</summary>
    public void RemoveSegment()
    {
        if (points.Length < 5) return;
        points = points[..^3];
        modes = modes[..^1];
        modes[^1] = modes[^2];
        EnforceMode(points.Length - 4);
        CloseLoop();
    }

    void CloseLoop()
    {
        if (!isLoop) return;
        points[^1] = points[0];
        modes[^1] = modes[0];
        EnforceMode(0);
    }

    // The first point of the segment there.
    int Find(float T, out float t)
    {
        float place = Math.Clamp(T, 0, 1) * SegmentCount;
        int segment = Math.Min((int)place, SegmentCount - 1);
        t = place - segment;
        return 3 * segment;
    }

    // The handle that was touched stays, the one opposite follows.
    void EnforceMode(int index)
    {
        int joint = (index + 1) / 3, middle = 3 * joint;
        var mode = modes[joint];
        if (mode == PathControlPointMode.Free || !isLoop && (joint == 0 || joint == modes.Length - 1)) return;
        int before = middle > 0 ? middle - 1 : points.Length - 2, after = middle + 1 < points.Length ? middle + 1 : 1;
        var (stays, follows) = index <= middle ? (before, after) : (after, before);
        var way = points[middle] - points[stays];
        if (mode == PathControlPointMode.Aligned) way = way.Normalized() * Vector3.Distance(points[middle], points[follows]);
        points[follows] = points[middle] + way;
    }
}
