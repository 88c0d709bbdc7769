namespace Mobbi.WorldAnimals;

/// <summary>Provides the coroutine for animals that swish their tails.</summary>
static class TailAnimation
{
    /// <summary>Swishes a tail at random intervals for as long as the coroutine runs.</summary>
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
