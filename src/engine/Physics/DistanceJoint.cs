namespace Toybox;

/// <summary>Joint that limits the distance between two anchor points, for example for a rope.</summary>
public sealed class DistanceJoint : SpanJoint
{
    float? minDistance;
    float? maxDistance;

    /// <summary>Minimum distance between the anchor points. Null means their initial distance.</summary>
    public float? MinDistance
    {
        get => minDistance;
        set => Set(ref minDistance, value);
    }

    /// <summary>Maximum distance between the anchor points. Null means their initial distance.</summary>
    public float? MaxDistance
    {
        get => maxDistance;
        set => Set(ref maxDistance, value);
    }

    private protected override (float Min, float Max) Limits(float distance) => (minDistance ?? distance, maxDistance ?? distance);
}
