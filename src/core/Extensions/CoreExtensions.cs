/// <summary>
/// Extension methods to shuffle, pick from and cycle through collections. Available without a using directive, as the class has no
/// namespace.
/// </summary>
public static class CoreExtensions
{
    static readonly Dictionary<Array, int> Indexes = [];

    static CoreExtensions() => World.Ended += ClearNextIndexes;

    /// <summary>Shuffles this list in place and returns it. All orders are equally likely.</summary>
    public static IList<T> Shuffle<T>(this IList<T> list)
    {
        GameRandom.Shuffle(list);
        return list;
    }

    /// <summary>Returns a random element, or the default value if the array is null or empty.</summary>
    public static T? Pick<T>(this T[]? array) => array is null or [] ? default : GameRandom.Pick(array);

    /// <summary>
    /// Returns the next element of the array at each call, and starts again with the first element after the last. The position is stored
    /// per array, and shared by all callers.
    /// </summary>
    public static T Next<T>(this T[] array)
    {
        int index = Indexes.TryGetValue(array, out int last) ? (last + 1) % array.Length : 0;
        Indexes[array] = index;
        return array[index];
    }

    /// <summary>Resets <see cref="Next{T}"/> for all arrays, so that it starts again with the first element.</summary>
    public static void ClearNextIndexes() => Indexes.Clear();

    /// <summary>Whether a text is "true", ignoring case.</summary>
    public static bool ToBoolean(string? text) => string.Equals(text, "true", StringComparison.OrdinalIgnoreCase);
}
