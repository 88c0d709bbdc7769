namespace Mobbi;

/// <summary>Polyline that can be sampled for the position and rotation at any distance from its start.</summary>
public class Line
{
    readonly Vector3[] positions;
    readonly Quaternion[] rotations;
    readonly float[] distancesFromStart;

    /// <summary>Creates a polyline whose points have the identity rotation.</summary>
    public Line(IReadOnlyList<Vector3> verts)
    {
        positions = new Vector3[verts.Count];
        rotations = new Quaternion[verts.Count];
        distancesFromStart = new float[verts.Count];
        Array.Fill(rotations, Quaternion.Identity);
        SetPositions(verts);
    }

    /// <summary>Creates a polyline from the current positions and rotations of transforms.</summary>
    public Line(IReadOnlyList<Transform> transforms) : this([.. transforms.Select(static target => target.Position)]) =>
        SetRotations([.. transforms.Select(static target => target.Rotation)]);

    /// <summary>Methods for calculating the rotation at a position on the polyline.</summary>
    public enum RotationCalculationMode
    {
        /// <summary>The rotation is the direction of the polyline's current segment.</summary>
        SegmentDirection = 0,

        /// <summary>The rotation is interpolated between the rotations of the polyline's neighbouring points.</summary>
        LinePointRotations = 1,
    }

    public float Length { get; private set; }

    public Vector3[] Positions => positions;

    /// <summary>
    /// Replaces the positions of the polyline's points, starting with the first one. The number of points cannot be increased.
    /// </summary>
    public void SetPositions(IReadOnlyList<Vector3> newPositions)
    {
        for (int i = 0; i < newPositions.Count; i++) positions[i] = newPositions[i];
        Length = 0;
        for (int i = 1; i < positions.Length; i++)
        {
            Length += Vector3.Distance(positions[i - 1], positions[i]);
            distancesFromStart[i] = Length;
        }
    }

    /// <summary>
    /// Replaces the rotations of the polyline's points, starting with the first one. The number of points cannot be increased.
    /// </summary>
    public void SetRotations(IReadOnlyList<Quaternion> newRotations)
    {
        for (int i = 0; i < newRotations.Count; i++) rotations[i] = newRotations[i];
    }

    /// <summary>Returns the position at a distance from the start of the polyline, clamped to its ends.</summary>
    public Vector3 GetPoint(float distanceFromStart) =>
        distanceFromStart <= 0 ? positions[0] : FindPosition(distanceFromStart)?.Interpolate(positions) ?? positions[^1];

    /// <summary>
    /// Returns the rotation at a distance from the start of the polyline. Beyond the ends, returns the rotation at the end.
    /// </summary>
    public Quaternion GetRotation(float distanceFromStart,
        RotationCalculationMode calculationMode = RotationCalculationMode.SegmentDirection)
    {
        var position = FindPosition(distanceFromStart);
        return calculationMode == RotationCalculationMode.LinePointRotations ? InterpolateRotation(position) : GetDirection(position);
    }

    /// <summary>Returns the distance along the polyline, from its start, of the point nearest to a position.</summary>
    public float GetDistanceFromStart(Vector3 position)
    {
        float minSquaredDistance = float.PositiveInfinity;
        float nearestDistanceFromStart = 0;
        for (int i = 0; i < positions.Length; i++) Consider(positions[i], distancesFromStart[i]);
        for (int i = 0; i + 1 < positions.Length; i++)
            if (ProjectOntoSegment(position, i) is { } projection) Consider(projection.Point, projection.DistanceFromStart);
        return nearestDistanceFromStart;

        void Consider(Vector3 point, float distanceFromStart)
        {
            float squaredDistance = Vector3.DistanceSquared(position, point);
            bool isNearest = squaredDistance < minSquaredDistance;
            if (!isNearest) return;
            minSquaredDistance = squaredDistance;
            nearestDistanceFromStart = distanceFromStart;
        }
    }

    // Returns the perpendicular projection of a position onto a segment, or null if the projection lies outside the segment.
    (Vector3 Point, float DistanceFromStart)? ProjectOntoSegment(Vector3 position, int index)
    {
        var start = positions[index];
        var offset = positions[index + 1] - start;
        float length = offset.Length();
        float distanceOnSegment = Vector3.Dot(position - start, offset) / length;
        bool isOnSegment = distanceOnSegment > 0 && distanceOnSegment < length;
        if (!isOnSegment) return null;
        return (start + offset * (distanceOnSegment / length), distancesFromStart[index] + distanceOnSegment);
    }

    // Rotates mostly in the middle of a segment. Returns the last rotation for a position beyond the ends.
    Quaternion InterpolateRotation(SegmentPosition? position)
    {
        if (position is not { } linearPosition) return rotations[^1];
        float easedProgress = Tween.EaseMiddle(linearPosition.Progress, startValue: 0, changeInValue: 1, duration: 1);
        return (linearPosition with { Progress = easedProgress }).Interpolate(rotations);
    }

    // Returns the direction of the last segment for a position beyond the ends.
    Quaternion GetDirection(SegmentPosition? position)
    {
        int start = position?.Index ?? positions.Length - 2;
        return Angle.LookRotation(positions[start + 1] - positions[start]);
    }

    SegmentPosition? FindPosition(float distance) => SegmentPosition.Find(distance, distancesFromStart, includesEnd: false);
}
