namespace Mobbi;

/// <summary>A way from point to point, walked by distance.</summary>
public class Line
{
    readonly Vector3[] positions;
    readonly Quaternion[] rotations;
    readonly float[] distancesFromStart;

    /// <summary>All vertices look ahead until <see cref="SetRotations"/> says otherwise.</summary>
    public Line(IReadOnlyList<Vector3> verts)
    {
        positions = new Vector3[verts.Count];
        rotations = new Quaternion[verts.Count];
        distancesFromStart = new float[verts.Count];
        Array.Fill(rotations, Quaternion.Identity);
        SetPositions(verts);
    }

    /// <summary>Takes places and rotations as they are now.</summary>
    public Line(IReadOnlyList<Transform> transforms) : this([.. transforms.Select(static target => target.Position)]) =>
        SetRotations([.. transforms.Select(static target => target.Rotation)]);

    /// <summary>How the rotation at a place is found.</summary>
    public enum RotationCalculationMode
    {
        /// <summary>The way from one point to the next.</summary>
        SegmentDirection = 0,

        /// <summary>From the rotation of one point to that of the next.</summary>
        LinePointRotations = 1,
    }

    public float Length { get; private set; }

    public Vector3[] Positions => positions;

    /// <summary>No more than it was made with; if there are fewer, the last ones stay where they were.</summary>
    public void SetPositions(IReadOnlyList<Vector3> verts)
    {
        for (int i = 0; i < verts.Count; i++) positions[i] = verts[i];
        Length = 0;
        for (int i = 1; i < positions.Length; i++) distancesFromStart[i] = Length += Vector3.Distance(positions[i - 1], positions[i]);
    }

    /// <inheritdoc cref="SetPositions"/>
    public void SetRotations(IReadOnlyList<Quaternion> rots)
    {
        for (int i = 0; i < rots.Count; i++) rotations[i] = rots[i];
    }

    /// <summary>Beyond its ends it stays there.</summary>
    public Vector3 GetPoint(float distanceFromStart)
    {
        if (distanceFromStart <= 0) return positions[0];
        int i = FindSegment(distanceFromStart, out float progress);
        return i < 0 ? positions[^1] : Vector3.Lerp(positions[i], positions[i + 1], progress);
    }

    /// <summary>Before its start and beyond its end it looks as at the end.</summary>
    public Quaternion GetRotation(float distanceFromStart,
        RotationCalculationMode rotationsCalcMode = RotationCalculationMode.SegmentDirection)
    {
        int i = FindSegment(distanceFromStart, out float progress);
        if (rotationsCalcMode == RotationCalculationMode.LinePointRotations)
            return i < 0 ? rotations[^1] : Blend.Lerp(rotations[i], rotations[i + 1], Tween.EaseMiddle(progress, 0, 1, 1));
        return i < 0 ? Angle.LookRotation(positions[^1] - positions[^2]) : Angle.LookRotation(positions[i + 1] - positions[i]);
    }

    /// <summary>Where on the line one is nearest to a place.</summary>
    public float GetDistanceFromStart(Vector3 pos)
    {
        float min = float.PositiveInfinity;
        float nearest = 0;
        for (int i = 0; i < positions.Length; i++) Try(positions[i], distancesFromStart[i]);
        for (int i = 0; i + 1 < positions.Length; i++)
        {
            var offset = positions[i + 1] - positions[i];
            float length = offset.Length();
            float along = Vector3.Dot(pos - positions[i], offset) / length;
            if (along > 0 && along < length) Try(positions[i] + offset * (along / length), distancesFromStart[i] + along);
        }
        return nearest;

        void Try(Vector3 position, float distanceFromStart)
        {
            float away = Vector3.DistanceSquared(pos, position);
            if (away < min)
            {
                min = away;
                nearest = distanceFromStart;
            }
        }
    }

    // The point before that place, and how far it is from there to the next one; less than 0 if it does not lie on the line.
    int FindSegment(float distance, out float progress)
    {
        for (int i = 0; i + 1 < positions.Length; i++)
        {
            if (distance < distancesFromStart[i] || !(distance < distancesFromStart[i + 1])) continue;
            progress = GeometryClasses.GetNormalizedProgressValue(distance, distancesFromStart[i], distancesFromStart[i + 1], clamp: true);
            return i;
        }
        progress = 0;
        return -1;
    }
}
