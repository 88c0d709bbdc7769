namespace Mobbi.Paths;

/// <summary>
/// Joint of a Bézier path (<see cref="WayPath"/>): a point where two segments meet, or an end of the path. Provides the indices of the
/// joint's control points.
/// </summary>
/// <param name="Index">Index of the joint, from 0 at the start of the path.</param>
/// <param name="LastIndex">Index of the last joint, which equals the number of segments.</param>
readonly record struct PathJoint(int Index, int LastIndex)
{
    /// <summary>Number of control points that each segment adds to the path: two handles and a joint.</summary>
    public const int PointsPerSegment = 3;

    /// <summary>Whether the joint is the start or the end of the path.</summary>
    public bool IsEnd => Index == 0 || Index == LastIndex;

    /// <summary>Control point index of the joint itself.</summary>
    public int Point => PointsPerSegment * Index;

    /// <summary>
    /// Control point index of the handle before the joint. For the first joint, this is the last handle of the path, which only matters in
    /// a loop.
    /// </summary>
    public int PreviousHandle => PointsPerSegment * (Index > 0 ? Index : LastIndex) - 1;

    /// <summary>
    /// Control point index of the handle after the joint. For the last joint, this is the first handle of the path, which only matters in a
    /// loop.
    /// </summary>
    public int NextHandle => PointsPerSegment * (Index < LastIndex ? Index : 0) + 1;

    /// <summary>Returns the joint that a control point belongs to: itself, or the joint next to the handle.</summary>
    public static PathJoint Of(int controlPoint, int segmentCount) => new((controlPoint + 1) / PointsPerSegment, segmentCount);
}
