namespace Mobbi.WorldAnimals;

/// <summary>A habit of those with long tails.</summary>
static class TailSwishing
{
    /// <summary>For the animal to run: now and then, for as long as it is awake.</summary>
    public static IEnumerator<Wait> SwishAtIntervals(Action swish)
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(4, 8f));
            swish();
        }
    }
}
