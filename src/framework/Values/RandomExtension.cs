namespace Mobbi;

/// <summary>Extension methods for random numbers and random selections.</summary>
public static class RandomExtension
{
    /// <summary>
    /// Returns random integers from 0 to <paramref name="maxExclusive"/>, exclusive. Without repetition, no number occurs twice until all
    /// have been used.
    /// </summary>
    public static List<int> GetRandomNumbers(int howMany, int maxExclusive, bool allowRepeat)
    {
        var numbers = new List<int>();
        if (maxExclusive <= 0) return numbers;
        for (int i = 0; i < howMany; i++)
        {
            bool mustDiffer = !allowRepeat && i < maxExclusive;
            int number;
            do number = GameRandom.Range(0, maxExclusive);
            while (mustDiffer && numbers.Contains(number));
            numbers.Add(number);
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
        List<T> picked = [];
        for (int i = 0; i < howMany; i++) picked.Add(shuffled[i % shuffled.Count]);
        return picked;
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
