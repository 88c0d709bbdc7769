namespace Mobbi.WorldAnimals;

/// <summary>Tail-swishing coroutine for animals.</summary>
static class TailAnimation
{
    /// <summary>Coroutine that swishes a tail at random intervals.</summary>
    /// <param name="swish">Called to swish the tail once.</param>
    public static IEnumerator<Wait> SwishPeriodically(Action swish)
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(4, 8f));
            swish();
        }
    }
}
