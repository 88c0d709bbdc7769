namespace Mobbi.RacingCars;

/// <summary>Where one is on a path after a share of its length, however its curves are spread.</summary>
static class PathSampler
{
    /// <summary>Straight pieces that a path is cut into.</summary>
    const int SegmentCount = 15;

    const float MinSegmentLength = 1e-5f;

    public static (Vector3 Position, Vector3 Direction) Sample(WayPath path, float progress)
    {
        float left = path.GetLength(SegmentCount) * progress;
        var from = path.GetPoint(0);
        for (int i = 1; ; i++)
        {
            var to = path.GetPoint(i / (float)SegmentCount);
            float length = Vector3.Distance(from, to);
            if (length >= left || i == SegmentCount)
                return length < MinSegmentLength
                    ? (to, default) : (Vector3.Lerp(from, to, Math.Clamp(left / length, 0, 1)), (to - from) / length);
            left -= length;
            from = to;
        }
    }
}
