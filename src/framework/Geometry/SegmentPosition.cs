namespace Mobbi;

/// <summary>Position on a polyline: the index of a segment and the progress along it from 0 to 1.</summary>
readonly record struct SegmentPosition(int Index, float Progress)
{
    /// <summary>Returns the position at a distance along a polyline, or null if the distance is outside the polyline.</summary>
    /// <param name="distances">Distance of each point from the start, measured along the polyline.</param>
    /// <param name="includesEnd">Whether a point shared by two segments belongs to the first one instead of the second.</param>
    public static SegmentPosition? Find(float distance, float[] distances, bool includesEnd)
    {
        for (int i = 0; i + 1 < distances.Length; i++)
        {
            float start = distances[i];
            float end = distances[i + 1];
            bool isInSegment = distance >= start && (distance < end || includesEnd && distance == end);
            if (!isInSegment) continue;
            float length = end - start;
            return new(i, length > 0 ? (distance - start) / length : 0);
        }
        return null;
    }

    public Vector3 Interpolate(Vector3[] points) => Vector3.Lerp(points[Index], points[Index + 1], Progress);

    public Quaternion Interpolate(Quaternion[] rotations) => Blend.Lerp(rotations[Index], rotations[Index + 1], Progress);
}
