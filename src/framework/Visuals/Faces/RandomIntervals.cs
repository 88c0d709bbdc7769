namespace Mobbi;

/// <summary>What living things do again and again, but never quite regularly.</summary>
static class RandomIntervals
{
    /// <param name="min">Seconds from one time to the next, at least.</param>
    public static IEnumerator<Wait> Repeat(float min, float max, Action action)
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(min, max));
            action();
        }
    }
}
