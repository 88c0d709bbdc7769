namespace Mobbi.RacingCars;

/// <summary>Samples a path by arc length, so that constant progress means constant speed.</summary>
static class PathSampler
{
    /// <summary>Number of straight segments used to approximate a path when measuring its length.</summary>
    const int SegmentCount = 15;

    const float MinSegmentLength = 1e-5f;

    /// <summary>Returns the position and direction of a path at a given progress.</summary>
    /// <param name="progress">Progress along the path by arc length, from 0 to 1.</param>
    public static (Vector3 Position, Vector3 Direction) Sample(WayPath path, float progress)
    {
        float remainingLength = path.GetLength(SegmentCount) * progress;
        var start = path.GetPoint(0);
        for (int i = 1; ; i++)
        {
            var end = path.GetPoint(i / (float)SegmentCount);
            float segmentLength = Vector3.Distance(start, end);
            if (segmentLength >= remainingLength || i == SegmentCount)
            {
                if (segmentLength < MinSegmentLength) return (end, default);
                float segmentProgress = Math.Clamp(remainingLength / segmentLength, 0, 1);
                return (Vector3.Lerp(start, end, segmentProgress), (end - start) / segmentLength);
            }
            remainingLength -= segmentLength;
            start = end;
        }
    }
}
