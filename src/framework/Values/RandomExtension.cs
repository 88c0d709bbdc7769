namespace Mobbi;

public static class RandomExtension
{
    /// <summary>
    /// Numbers from 0 up to a bound. Without repeats they are all different for as long as there are new ones; what is asked for beyond
    /// that may repeat.
    /// </summary>
    public static List<int> GetRandomNumbers(int howMany, int maxExclusive, bool allowRepeat)
    {
        var numbers = new List<int>();
        if (maxExclusive <= 0) return numbers;
        for (int i = 0; i < howMany; i++)
        {
            int number = Chance.Range(0, maxExclusive);
            while (!allowRepeat && i < maxExclusive && numbers.Contains(number)) number = Chance.Range(0, maxExclusive);
            numbers.Add(number);
        }
        return numbers;
    }

    /// <summary>Items of a list in any order; once all have had their turn, they come again in the same order.</summary>
    /// <param name="allowRepeat">Changes nothing: a list that is long enough never repeats.</param>
    public static List<T> PickRandomItems<T>(this IReadOnlyList<T> list, int howMany, bool allowRepeat = false)
    {
        List<T> shuffled = [.. list];
        List<T> picked = [];
        if (shuffled.Count == 0)
        {
            Log.Error("PickRandomItems --> Input list.Count = 0 !!!");
            return shuffled;
        }
        shuffled.Shuffle();
        for (int i = 0; i < howMany; i++) picked.Add(shuffled[i % shuffled.Count]);
        return picked;
    }

    /// <summary>Mixes the items from one place to another, with both; the rest stay. Some orders come more often than others.</summary>
    public static void ShuffleRange<T>(this IList<T> list, int fromIndex, int toIndex)
    {
        for (int index = fromIndex; index <= toIndex; index++)
        {
            int other = Chance.Range(fromIndex, toIndex + 1);
            (list[other], list[index]) = (list[index], list[other]);
        }
    }
}
