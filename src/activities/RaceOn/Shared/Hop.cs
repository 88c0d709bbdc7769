namespace Mobbi.RacingCars;

/// <summary>How parts of a car and things in the pit hop when they are touched: up, a little askew, and exactly back.</summary>
/// <param name="Height">In units of what it hangs on.</param>
/// <param name="Tilt">Degrees at most.</param>
public readonly record struct Hop(float Height, float Seconds, float Tilt)
{
    /// <summary>One after the other on the same handle: the next one starts from wherever the last one left the thing.</summary>
    /// <param name="rest">Asked in each step, since new wheels may carry a part higher.</param>
    public void Start(Component owner, ref Coroutine? handle, Transform target, Func<Vector3> rest, Vector3 angles)
    {
        var hop = this;
        var tilt = new Vector3(Chance.Range(-1, 1f), 0, Chance.Range(-1, 1f)) * Tilt;
        owner.Over(ref handle, Seconds, progress =>
        {
            target.LocalPosition = rest() + new Vector3(0, hop.Height * MathF.Sin(MathF.PI * progress * (2 - progress)), 0);
            target.LocalAngles = progress == 1 ? angles : angles + tilt * MathF.Sin(MathF.PI * progress);
        }, asLongAs: () => target.IsAlive);
    }
}
