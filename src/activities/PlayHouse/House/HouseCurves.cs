namespace Mobbi.PlayHouse;

/// <summary>Shapes of small movements, each over a time from 0 to 1.</summary>
static class HouseCurves
{
    /// <summary>Up to 1 and down again, like a throw.</summary>
    public static readonly KeyCurve Hop = new((0, 0), (.25f, .75f), (.5f, 1), (.75f, .75f), (1, 0));

    /// <summary>Three hops that grow smaller.</summary>
    public static readonly KeyCurve Hops = HopCurve((.4f, 1), (.73f, .65f), (1, .35f));

    /// <summary>To both sides, dying away.</summary>
    public static readonly KeyCurve Wobble = new((0, 0), (.12f, 1), (.32f, -.9f), (.52f, .65f), (.7f, -.4f), (.86f, .18f), (1, 0));

    /// <summary>Hops that end at those times and are so high. Every second key is on the ground.</summary>
    public static KeyCurve HopCurve(params ReadOnlySpan<(float End, float High)> hops)
    {
        List<Keyframe> keys = [];
        float start = 0, landing = 0;
        foreach (var (end, height) in hops)
        {
            float slope = 4 * height / (end - start);
            keys.Add(new(start, 0, landing, slope));
            keys.Add(new((start + end) / 2, height, 0, 0));
            start = end;
            landing = -slope;
        }
        return new([.. keys, new Keyframe(start, 0, landing, 0)]);
    }
}
