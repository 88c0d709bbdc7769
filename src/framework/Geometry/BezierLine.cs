namespace Mobbi;

/// <summary>Bézier spline that can be sampled for its position and rotation at any fraction of its length.</summary>
public sealed class BezierLine
{
    // Length of the curve's tangents, as a fraction of the distance to the neighbouring point.
    const float tangentToSegmentRatio = .4f;

    public BezierPoint[] BezierPoints;
    public Vector3[] LineVerts = [];
    public float TotalDistance;

    float[] distances = [];
    Quaternion[] rotations = [];

    /// <summary>Creates a Bézier spline through the given points, with tangents derived from their rotations.</summary>
    public BezierLine(BezierPointSimplified[] bezierPointsSimplified, int quality)
        : this(CreateBezierPoints(bezierPointsSimplified), quality) { }

    /// <summary>Creates a Bézier spline from points with explicit tangents. The array is not copied.</summary>
    public BezierLine(BezierPoint[] bezierPoints, int quality)
    {
        BezierPoints = bezierPoints;
        CalculateVertsDistancesAndRotations(quality);
    }

    /// <summary>Recalculates the vertices, distances and rotations of the spline. Must be called after changing its points.</summary>
    /// <param name="pointsPerSegment">Number of vertices per segment.</param>
    public void CalculateVertsDistancesAndRotations(int pointsPerSegment)
    {
        Bezier.GenerateLinePoints(BezierPoints, pointsPerSegment, ref LineVerts);
        distances = new float[LineVerts.Length];
        rotations = new Quaternion[LineVerts.Length];
        TotalDistance = 0;
        for (int i = 1; i < LineVerts.Length; i++)
        {
            var offset = LineVerts[i] - LineVerts[i - 1];
            TotalDistance += offset.Length();
            distances[i] = TotalDistance;
            rotations[i - 1] = Angle.LookRotation(offset);
        }
        rotations[^1] = rotations.Length > 1 ? rotations[^2] : Quaternion.Identity;
    }

    /// <summary>Returns the position at a fraction of the spline's length, from 0 to 1. Zero if the spline has no segments.</summary>
    public Vector3 GetPoint(float progress) => FindPosition(progress)?.Interpolate(LineVerts) ?? Vector3.Zero;

    /// <summary>Returns the rotation that faces along the spline at a fraction of its length, from 0 to 1.</summary>
    public Quaternion GetRotation(float progress) => FindPosition(progress)?.Interpolate(rotations) ?? Quaternion.Identity;

    SegmentPosition? FindPosition(float progress) =>
        SegmentPosition.Find(Math.Clamp(progress, 0, 1) * TotalDistance, distances, includesEnd: true);

    static BezierPoint[] CreateBezierPoints(BezierPointSimplified[] poses)
    {
        return [.. poses.Select(CreatePoint)];

        BezierPoint CreatePoint(BezierPointSimplified pose, int index)
        {
            var forward = Vector3.Transform(Vector3.UnitZ, pose.Rotation);
            return new(pose.Position, pose.Position - forward * GetTangentLength(pose, index - 1),
                pose.Position + forward * GetTangentLength(pose, index + 1));
        }

        // The outer tangents at both ends of the curve have a length of 1.
        float GetTangentLength(BezierPointSimplified pose, int neighbour) => neighbour >= 0 && neighbour < poses.Length
            ? tangentToSegmentRatio * Vector3.Distance(pose.Position, poses[neighbour].Position) : 1;
    }
}
