namespace Mobbi.WorldAnimals;

/// <summary>Coroutine for animals that swish their tails.</summary>
static class TailSwishing
{
    /// <summary>Calls an action at random intervals for as long as the coroutine runs.</summary>
    public static IEnumerator<Wait> SwishAtIntervals(Action swish)
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(4, 8f));
            swish();
        }
    }
}
