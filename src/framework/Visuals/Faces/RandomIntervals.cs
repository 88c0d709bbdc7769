namespace Mobbi;

/// <summary>Coroutine that repeats an action at random intervals.</summary>
static class RandomIntervals
{
    /// <summary>Coroutine that calls an action at random intervals, endlessly.</summary>
    /// <param name="min">Minimum interval in seconds.</param>
    /// <param name="max">Maximum interval in seconds.</param>
    public static IEnumerator<Wait> Repeat(float min, float max, Action action)
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(min, max));
            action();
        }
    }
}
