namespace Mobbi.WorldAnimals;

/// <summary>A habit of those with long tails.</summary>
static class TailSwishing
{
    /// <summary>For the animal to run: now and then, for as long as it is awake.</summary>
    public static IEnumerator<Wait> NowAndThen(Action swish)
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Between(4, 8f));
            swish();
        }
    }
}
