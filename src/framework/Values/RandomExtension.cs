namespace Mobbi;

/// <summary>Extension methods for random numbers and random selections.</summary>
public static class RandomExtension
{
    /// <summary>Returns a random number from the range, uniformly distributed.</summary>
    public static float PickRandom(this FloatRange range) => GameRandom.Range(range.Min, range.Max);

    /// <summary>
    /// Returns random integers from 0 to <paramref name="maxExclusive"/>, exclusive. Without repetition, no number occurs twice until all
    /// have been used.
    /// </summary>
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
    /// Returns random items of a list. The items are only repeated, in the same order, if more items are requested than the list contains.
    /// </summary>
    /// <param name="allowRepeat">Not used.</param>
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

    /// <summary>Shuffles the items between two indices, both inclusive. The permutations are not uniformly distributed.</summary>
    public static void ShuffleRange<T>(this IList<T> list, int fromIndex, int toIndex)
    {
        for (int index = fromIndex; index <= toIndex; index++)
        {
            int randomIndex = GameRandom.Range(fromIndex, toIndex + 1);
            (list[randomIndex], list[index]) = (list[index], list[randomIndex]);
        }
    }
}
