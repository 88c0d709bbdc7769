/// <summary>
/// Extension methods for shuffling, random choice and cycling through arrays. The class has no namespace, so no using directive is needed.
/// </summary>
public static class CoreExtensions
{
    static readonly Dictionary<Array, int> Indexes = [];

    static CoreExtensions() => World.Ended += ClearNextIndexes;

    /// <summary>Shuffles the list in place and returns it. All orders are equally likely.</summary>
    public static IList<T> Shuffle<T>(this IList<T> list)
    {
        Chance.Shuffle(list);
        return list;
    }

    /// <summary>Returns a random element, or the default value if the array is null or empty.</summary>
    public static T? Pick<T>(this T[]? array) => array is null or [] ? default : Chance.Pick(array);

    /// <summary>
    /// Returns the array's elements in turn: each call returns the next one, and after the last it starts again with the first.
    /// </summary>
    public static T Next<T>(this T[] array)
    {
        int index = Indexes.TryGetValue(array, out int last) ? (last + 1) % array.Length : 0;
        Indexes[array] = index;
        return array[index];
    }

    /// <summary>Makes <see cref="Next{T}"/> start with the first element again, for all arrays.</summary>
    public static void ClearNextIndexes() => Indexes.Clear();

    /// <summary>Whether a text is "true", ignoring case.</summary>
    public static bool ToBoolean(string? text) => string.Equals(text, "true", StringComparison.OrdinalIgnoreCase);
}
