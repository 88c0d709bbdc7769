namespace Mobbi;

/// <summary>Smooth Bézier curve that provides positions and rotations at a fraction of its length.</summary>
public sealed class BezierLine
{
    // Length of the curve's tangents, as a fraction of the distance to the neighbouring point.
    const float tangentToSegmentRatio = .4f;

    public BezierPoint[] BezierPoints;
    public Vector3[] LineVerts = [];
    public float TotalDistance;

    float[] distances = [];
    Quaternion[] rotations = [];

    /// <summary>Creates a curve that passes through each position in the direction of its rotation.</summary>
    public BezierLine(BezierPointSimplified[] bezierPointsSimplified, int quality) : this(Join(bezierPointsSimplified), quality) { }

    /// <summary>Creates a Bézier curve from control points with tangents. The array is not copied.</summary>
    public BezierLine(BezierPoint[] bezierPoints, int quality)
    {
        BezierPoints = bezierPoints;
        CalculateVertsDistancesAndRotations(quality);
    }

    /// <summary>
    /// Recalculates the vertices, distances and rotations of the curve. Must be called after the points have been changed.
    /// </summary>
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

    /// <summary>Returns the position at a fraction of the curve's length, from 0 to 1.</summary>
    public Vector3 GetPoint(float progress) => TryFindSegment(progress, out int i, out float segmentProgress)
        ? Vector3.Lerp(LineVerts[i], LineVerts[i + 1], segmentProgress)
        : Vector3.Zero;

    /// <summary>Returns the rotation that faces along the curve at a fraction of its length, from 0 to 1.</summary>
    public Quaternion GetRotation(float progress) => TryFindSegment(progress, out int i, out float segmentProgress)
        ? Blend.Lerp(rotations[i], rotations[i + 1], segmentProgress)
        : Quaternion.Identity;

    // Finds the vertex at the start of a curve segment, and the progress within the segment. Returns false if the curve has no segments.
    bool TryFindSegment(float progress, out int index, out float segmentProgress)
    {
        float distance = Math.Clamp(progress, 0, 1) * TotalDistance;
        for (index = 0; index + 1 < distances.Length; index++)
        {
            float start = distances[index];
            float end = distances[index + 1];
            bool isInSegment = distance >= start && distance <= end;
            if (!isInSegment) continue;
            float length = end - start;
            segmentProgress = length > 0 ? (distance - start) / length : 0;
            return true;
        }
        segmentProgress = 0;
        return false;
    }

    static BezierPoint[] Join(BezierPointSimplified[] poses)
    {
        var points = new BezierPoint[poses.Length];
        for (int i = 0; i < poses.Length; i++)
        {
            var position = poses[i].Position;
            var forward = Vector3.Transform(Vector3.UnitZ, poses[i].Rotation);
            // The outer tangents at both ends of the curve have a length of 1.
            float leftLength = i == 0 ? 1 : tangentToSegmentRatio * Vector3.Distance(position, poses[i - 1].Position);
            float rightLength = i == poses.Length - 1 ? 1 : tangentToSegmentRatio * Vector3.Distance(position, poses[i + 1].Position);
            points[i] = new(position, position - forward * leftLength, position + forward * rightLength);
        }
        return points;
    }
}
