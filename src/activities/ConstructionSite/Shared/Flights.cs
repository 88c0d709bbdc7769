namespace Mobbi.ConstructionSite;

/// <summary>Steps for timed routines. They run within the routine that takes them, and so they end with it.</summary>
static class Flights
{
    /// <summary>The share of the time that has passed, once for each frame; the last one is 1.</summary>
    public static IEnumerable<float> Over(float seconds)
    {
        for (float time = 0; time < seconds; time += Time.Delta) yield return time / seconds;
        yield return 1;
    }

    /// <summary>Straight to a place, or in a bow of some height, and turning on the way if it is told how.</summary>
    public static IEnumerable<Wait> Fly(this Transform thing, Vector3 to, float seconds, float height = 0, Quaternion? turned = null)
    {
        var (from, rotation) = (thing.Position, thing.Rotation);
        foreach (float share in Over(seconds))
        {
            thing.Position = Vector3.Lerp(from, to, share).Add(y: height * Timing.Arc(share, 0, 1));
            if (turned is { } goal) thing.Rotation = Blend.Between(rotation, goal, share);
            if (share < 1) yield return Wait.Frame;
        }
    }
}
