namespace Mobbi.ConstructionSite;

/// <summary>Steps for timed routines. They run within the routine that takes them, and so they end with it.</summary>
static class Flights
{
    /// <summary>Straight to a place, or in a bow of some height, and turning on the way if it is told how.</summary>
    public static IEnumerable<Wait> Fly(this Transform thing, Vector3 to, float seconds, float height = 0, Quaternion? turned = null)
    {
        var (from, rotation) = (thing.Position, thing.Rotation);
        foreach (float share in Time.Shares(seconds))
        {
            thing.Position = Timing.Throw(from, to, height, share);
            if (turned is { } goal) thing.Rotation = Blend.Between(rotation, goal, share);
            if (share < 1) yield return Wait.Frame;
        }
    }
}
