namespace Mobbi;

/// <summary>Polyline that can be sampled for its position and rotation at any distance from the start.</summary>
public class Line
{
    readonly Vector3[] positions;
    readonly Quaternion[] rotations;
    readonly float[] distancesFromStart;

    /// <summary>Creates a polyline from positions. The rotation of each point is the identity.</summary>
    public Line(IReadOnlyList<Vector3> verts)
    {
        positions = new Vector3[verts.Count];
        rotations = new Quaternion[verts.Count];
        distancesFromStart = new float[verts.Count];
        Array.Fill(rotations, Quaternion.Identity);
        SetPositions(verts);
    }

    /// <summary>Creates a polyline from the current positions and rotations of transforms. Does not follow their later movements.</summary>
    public Line(IReadOnlyList<Transform> transforms) : this([.. transforms.Select(static target => target.Position)]) =>
        SetRotations([.. transforms.Select(static target => target.Rotation)]);

    /// <summary>Ways to calculate the rotation at a position on a polyline.</summary>
    public enum RotationCalculationMode
    {
        /// <summary>Uses the direction of the current segment.</summary>
        SegmentDirection = 0,

        /// <summary>Interpolates between the rotations of the two neighbouring points.</summary>
        LinePointRotations = 1,
    }

    public float Length { get; private set; }

    public Vector3[] Positions => positions;

    /// <summary>Replaces the positions of the polyline's points, beginning at the start. Cannot add points.</summary>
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

    /// <summary>Replaces the rotations of the polyline's points, beginning at the start. Cannot add points.</summary>
    public void SetRotations(IReadOnlyList<Quaternion> newRotations)
    {
        for (int i = 0; i < newRotations.Count; i++) rotations[i] = newRotations[i];
    }

    /// <summary>Returns the position at a distance along the polyline, clamped to its ends.</summary>
    public Vector3 GetPoint(float distanceFromStart) =>
        distanceFromStart <= 0 ? positions[0] : FindPosition(distanceFromStart)?.Interpolate(positions) ?? positions[^1];

    /// <summary>
    /// Returns the rotation at a distance along the polyline. Any distance outside the polyline gives the rotation at its end.
    /// </summary>
    public Quaternion GetRotation(float distanceFromStart,
        RotationCalculationMode calculationMode = RotationCalculationMode.SegmentDirection)
    {
        var position = FindPosition(distanceFromStart);
        return calculationMode == RotationCalculationMode.LinePointRotations ? InterpolateRotation(position) : GetDirection(position);
    }

    /// <summary>Finds the point on the polyline nearest to a position, and returns its distance along the polyline.</summary>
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
