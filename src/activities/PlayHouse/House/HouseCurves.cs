namespace Mobbi.PlayHouse;

/// <summary>Animation curves for hops and wobbles over normalised time (0 to 1).</summary>
static class HouseCurves
{
    /// <summary>Single hop: height (0 to 1) over normalised time.</summary>
    public static readonly KeyframeCurve Hop = new((0, 0), (.25f, .75f), (.5f, 1), (.75f, .75f), (1, 0));

    /// <summary>Three hops, each lower than the last: height (0 to 1) over normalised time.</summary>
    public static readonly KeyframeCurve Hops = HopCurve((.4f, 1), (.73f, .65f), (1, .35f));

    /// <summary>Damped oscillation: deflection (-1 to 1) over normalised time.</summary>
    public static readonly KeyframeCurve Wobble = new((0, 0), (.12f, 1), (.32f, -.9f), (.52f, .65f), (.7f, -.4f), (.86f, .18f), (1, 0));

    /// <summary>
    /// Creates a height curve for consecutive hops. Keys with an even index are on the ground, keys with an odd index at the top of a hop.
    /// </summary>
    /// <param name="hops">End time and height of each hop.</param>
    public static KeyframeCurve HopCurve(params ReadOnlySpan<(float End, float Height)> hops)
    {
        List<Keyframe> keys = [];
        float start = 0;
        float landingSlope = 0;
        foreach (var (end, height) in hops)
        {
            float slope = 4 * height / (end - start);
            keys.Add(new(start, 0, landingSlope, slope));
            keys.Add(new((start + end) / 2, height, SlopeIn: 0, SlopeOut: 0));
            start = end;
            landingSlope = -slope;
        }
        return new([.. keys, new Keyframe(start, 0, landingSlope, SlopeOut: 0)]);
    }
}
