namespace Mobbi.TrainSetGo;

/// <summary>
/// The way of the rails: a soft line through knots, asked by the share of its length. Beyond its ends it goes straight on, so that the
/// last carriages of a train that has just come in at one end still have somewhere to be.
/// </summary>
public sealed class SplineContainer : Component
{
    // Units from one sample to the next.
    const float Fineness = 1;

    /// <summary>In the world, and as evenly spaced as can be. To be set with the scene.</summary>
    public IReadOnlyList<Vector3> knots = [];

    Vector3[] line = [];

    public float Length { get; private set; }

    protected override int Order => -100;

    int Parts => line.Length - 1;

    /// <summary>The place at a share of the way.</summary>
    public Vector3 EvaluatePosition(float t)
    {
        int i = Math.Clamp((int)(t * Parts), 0, Parts - 1);
        return Vector3.Lerp(line[i], line[i + 1], t * Parts - i);
    }

    /// <summary>Which way the rails go there.</summary>
    public Vector3 EvaluateTangent(float t) => Vector3.Normalize(EvaluatePosition(t + .5f / Parts) - EvaluatePosition(t - .5f / Parts));

    /// <summary>The share of the way at which the rails come nearest to a place.</summary>
    public float GetNearest(Vector3 worldPoint)
    {
        float best = 0, least = float.MaxValue;
        for (int i = 0; i < Parts; i++)
        {
            var part = line[i + 1] - line[i];
            float along = Math.Clamp(Vector3.Dot(worldPoint - line[i], part) / part.LengthSquared(), 0, 1),
                distance = Vector3.DistanceSquared(worldPoint, line[i] + part * along);
            if (distance >= least) continue;
            best = i + along;
            least = distance;
        }
        return best / Parts;
    }

    protected override void OnCreated()
    {
        var route = new Route(knots);
        Length = route.Length;
        int parts = Math.Max((int)MathF.Round(Length / Fineness), 1);
        line = [.. Enumerable.Range(0, parts + 1).Select(i => route.At(i / (float)parts))];
    }
}
