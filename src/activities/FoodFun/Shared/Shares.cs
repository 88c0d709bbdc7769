namespace Mobbi.FoodFun;

/// <summary>Time for routines that move things by hand, frame by frame, and may break off at any of them.</summary>
static class Shares
{
    /// <summary>How much of some seconds has passed in each frame: 0 at once, and at last exactly 1. Wait a frame for each.</summary>
    public static IEnumerable<float> Of(float seconds)
    {
        for (float time = 0; time < seconds; time += Time.Delta) yield return time / seconds;
        yield return 1;
    }

    /// <summary>The arc of all hops and pops: 0 at both ends, 1 in the middle.</summary>
    public static float Arc(float share) => 4 * share * (1 - share);

    /// <summary>Where a hop is at a share of its time.</summary>
    public static Vector3 Hop(Vector3 from, Vector3 to, float height, float share) =>
        Vector3.Lerp(from, to, share).Add(y: height * Arc(share));
}
