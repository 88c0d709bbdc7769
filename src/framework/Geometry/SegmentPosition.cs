namespace Mobbi;

/// <summary>Position on a polyline: index of the last point before it, and progress from there to the next point, from 0 to 1.</summary>
readonly record struct SegmentPosition(int Index, float Progress)
{
    /// <summary>Finds the position at a distance from the start of a polyline. Returns null beyond its ends.</summary>
    /// <param name="distances">Distance of each point from the start, along the polyline.</param>
    /// <param name="includesEnd">Whether the end of a segment still belongs to it. If not, it belongs to the next segment, if any.</param>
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
