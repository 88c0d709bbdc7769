namespace Mobbi;

/// <summary>Extension methods that pick random numbers and items, and shuffle lists.</summary>
public static class RandomExtension
{
    /// <summary>Returns a uniformly distributed random number from the range.</summary>
    public static float PickRandom(this FloatRange range) => GameRandom.Range(range.Min, range.Max);

    /// <summary>Returns random integers from 0 to <paramref name="maxExclusive"/> (exclusive).</summary>
    /// <param name="allowRepeat">Whether a number can occur more than once. If false, numbers are only repeated after all have been
    /// used.</param>
    public static List<int> GetRandomNumbers(int howMany, int maxExclusive, bool allowRepeat)
    {
        List<int> numbers = [];
        if (maxExclusive <= 0) return numbers;
        while (numbers.Count < howMany)
        {
            bool mayRepeat = allowRepeat || numbers.Count >= maxExclusive;
            int number = GameRandom.Range(0, maxExclusive);
            if (mayRepeat || !numbers.Contains(number)) numbers.Add(number);
        }
        return numbers;
    }

    /// <summary>
    /// Picks random items from a list without repetition. If more items are requested than the list contains, the same sequence is
    /// repeated.
    /// </summary>
    /// <param name="allowRepeat">Ignored.</param>
    public static List<T> PickRandomItems<T>(this IReadOnlyList<T> list, int howMany, bool allowRepeat = false)
    {
        if (list.Count == 0)
        {
            Log.Error("PickRandomItems --> Input list.Count = 0 !!!");
            return [];
        }
        List<T> shuffled = [.. list];
        shuffled.Shuffle();
        return [.. Enumerable.Range(0, Math.Max(howMany, 0)).Select(i => shuffled[i % shuffled.Count])];
    }

    /// <summary>
    /// Shuffles the items between two indices, both inclusive. The shuffle is slightly biased: not all permutations are equally likely.
    /// </summary>
    public static void ShuffleRange<T>(this IList<T> list, int fromIndex, int toIndex)
    {
        for (int index = fromIndex; index <= toIndex; index++)
        {
            int randomIndex = GameRandom.Range(fromIndex, toIndex + 1);
            (list[randomIndex], list[index]) = (list[index], list[randomIndex]);
        }
    }
}
