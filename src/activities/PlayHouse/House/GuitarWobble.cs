namespace Mobbi.PlayHouse;

/// <summary>Prompt animation of a guitar that hops on the spot to attract the player's attention.</summary>
static class GuitarWobble
{
    public static IEnumerator<Wait> PlayFrom(Vector3 start, Transform guitar)
    {
        yield return Wait.Over(1.5f,
            t => guitar.Position = start.Add(x: .1f * HouseCurves.Wobble.Evaluate(t), y: .45f * HouseCurves.Hops.Evaluate(t)));
    }
}
