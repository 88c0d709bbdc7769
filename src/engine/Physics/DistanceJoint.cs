namespace Toybox;

/// <summary>Keeps two points no nearer and no further than so much: ropes, leads, beads on a string.</summary>
public sealed class DistanceJoint : SpanJoint
{
    float? least, most;

    /// <summary>None takes the distance at which they are tied.</summary>
    public float? MinDistance
    {
        get => least;
        set
        {
            least = value;
            Renew();
        }
    }

    /// <summary>None takes the distance at which they are tied.</summary>
    public float? MaxDistance
    {
        get => most;
        set
        {
            most = value;
            Renew();
        }
    }

    private protected override (float Least, float Most) Range(float distance) => (least ?? distance, most ?? distance);
}
