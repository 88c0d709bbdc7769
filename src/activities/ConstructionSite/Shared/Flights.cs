namespace Mobbi.ConstructionSite;

/// <summary>Movements for routines to wait for.</summary>
static class Flights
{
    /// <summary>Straight to a place, or in a bow of some height, and turning on the way if it is told how.</summary>
    public static Wait Fly(this Transform thing, Vector3 to, float seconds, float height = 0, Quaternion? turned = null)
    {
        var (from, rotation) = (thing.Position, thing.Rotation);
        return Wait.Over(seconds, share =>
        {
            thing.Position = Curves.Throw(from, to, height, share);
            if (turned is { } goal) thing.Rotation = Blend.Lerp(rotation, goal, share);
        });
    }
}
