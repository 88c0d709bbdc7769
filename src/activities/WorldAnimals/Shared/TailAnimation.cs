namespace Mobbi.WorldAnimals;

/// <summary>Coroutine for animals that swish their tails.</summary>
static class TailAnimation
{
    /// <summary>Calls an action at random intervals for as long as the coroutine runs.</summary>
    public static IEnumerator<Wait> SwishPeriodically(Action swish)
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(4, 8f));
            swish();
        }
    }
}
