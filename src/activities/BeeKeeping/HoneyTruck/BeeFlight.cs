namespace Mobbi.BeeKeeping;

/// <summary>Flight movement of the bees in the honey truck scene.</summary>
static class BeeFlight
{
    /// <summary>Flight speed of the bees, in units per second.</summary>
    const float Speed = 2;

    /// <summary>Makes a bee fly in a straight line at a constant speed.</summary>
    public static Coroutine FlyStraight(this Component bee, Vector3 start, Vector3 end) =>
        bee.Over(Vector3.Distance(start, end) / Speed, progress => bee.Transform.Position = Vector3.Lerp(start, end, progress));
}
