namespace Mobbi.RacingCars;

/// <summary>
/// Centre line of a road segment, in world units. It starts and ends in the middle, heading straight ahead, so that segments join up.
/// </summary>
static class RoadPath
{
    /// <summary>Length of a road segment, in units.</summary>
    public const float Length = 40;

    /// <summary>Creates the control points of a path with the given bends.</summary>
    /// <param name="bends">Lateral offset of each bend, in units. Negative to the left.</param>
    public static Vector3[] Create(params ReadOnlySpan<float> bends)
    {
        var points = new List<Vector3> { new(0, 0, -Length / 2) };
        float bendLength = Length / (bends.Length + 1);
        float previousX = 0;
        for (int i = 0; i <= bends.Length; i++)
        {
            float nextX = i < bends.Length ? bends[i] : 0;
            float startZ = -Length / 2 + i * bendLength;
            float middleZ = startZ + bendLength / 2;
            points.AddRange([new(previousX, 0, middleZ), new(nextX, 0, middleZ), new(nextX, 0, startZ + bendLength)]);
            previousX = nextX;
        }
        return [.. points];
    }

    /// <summary>Samples a path. Returns the centre of the road at that point and the direction to the right of the road.</summary>
    /// <param name="progress">Progress along the path, from 0 to 1.</param>
    public static (Vector3 Middle, Vector3 Right) Sample(Vector3[] path, float progress)
    {
        int curveCount = (path.Length - 1) / 3;
        int curve = Math.Min((int)(progress * curveCount), curveCount - 1);
        int first = 3 * curve;
        float t = progress * curveCount - curve;
        var direction = WayPath.Bezier.GetFirstDerivative(path[first], path[first + 1], path[first + 2], path[first + 3], t).Normalized();
        var middle = WayPath.Bezier.GetPoint(path[first], path[first + 1], path[first + 2], path[first + 3], t);
        return (middle, new(direction.Z, 0, -direction.X));
    }
}
