namespace Mobbi.PlayHouse;

/// <summary>How a guitar hops on the spot to be noticed.</summary>
static class GuitarWobble
{
    public static IEnumerator<Wait> From(Vector3 start, Transform guitar) =>
        Timed.Over(1.5f, share => guitar.Position = start.Add(x: .1f * HouseCurves.Wobble.At(share), y: .45f * HouseCurves.Hops.At(share)));
}
