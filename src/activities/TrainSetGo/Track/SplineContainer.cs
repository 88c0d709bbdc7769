namespace Mobbi.TrainSetGo;

/// <summary>
/// The way of the rails: a soft line through knots, asked by the share of its length. Beyond its ends it goes straight on, so that the
/// last carriages of a train that has just come in at one end still have somewhere to be.
/// </summary>
public sealed class SplineContainer : Component
{
    // Units from one sample to the next.
    const float Fineness = 1;

    /// <summary>In its own space, and as evenly spaced as can be. To be set with the scene.</summary>
    public IReadOnlyList<Vector3> knots = [];

    Vector3[] line = [], ways = [];

    public float Length { get; private set; }

    /// <summary>The place in the world at a share of the way.</summary>
    public Vector3 EvaluatePosition(float t)
    {
        int last = line.Length - 1;
        if (t <= 0) return Transform.PointToWorld(line[0] + ways[0] * (t * Length));
        if (t >= 1) return Transform.PointToWorld(line[last] + ways[last] * ((t - 1) * Length));
        float at = t * last;
        int i = (int)at;
        return Transform.PointToWorld(Vector3.Lerp(line[i], line[i + 1], at - i));
    }

    /// <summary>Which way the rails go there, as a unit vector of the world.</summary>
    public Vector3 EvaluateTangent(float t)
    {
        float at = Math.Clamp(t, 0, 1) * (line.Length - 1);
        int i = Math.Min((int)at, line.Length - 2);
        return Transform.WayToWorld(Vector3.Normalize(Vector3.Lerp(ways[i], ways[i + 1], at - i)));
    }

    /// <summary>The share of the way at which the rails come nearest to a place in the world.</summary>
    public float GetNearest(Vector3 worldPoint)
    {
        var point = Transform.PointFromWorld(worldPoint);
        var (best, least) = (0f, float.MaxValue);
        for (int i = 0; i + 1 < line.Length; i++)
        {
            var part = line[i + 1] - line[i];
            float along = Math.Clamp(Vector3.Dot(point - line[i], part) / part.LengthSquared(), 0, 1),
                distance = Vector3.DistanceSquared(point, line[i] + part * along);
            if (distance < least) (best, least) = (i + along, distance);
        }
        return best / (line.Length - 1);
    }

    protected override int Order => -100;

    protected override void OnCreated()
    {
        var route = new Route(knots);
        Length = route.Length;
        int parts = Math.Max((int)MathF.Round(Length / Fineness), 1);
        line = [.. Enumerable.Range(0, parts + 1).Select(i => route.At(i / (float)parts))];
        ways = [.. line.Select((_, i) => Vector3.Normalize(line[Math.Min(i + 1, parts)] - line[Math.Max(i - 1, 0)]))];
    }
}
