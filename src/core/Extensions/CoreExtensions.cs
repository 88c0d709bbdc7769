/// <summary>
/// Extension methods for shuffling, picking from and cycling through collections. In the global namespace, so they need no using directive.
/// </summary>
public static class CoreExtensions
{
    static readonly Dictionary<Array, int> Indexes = [];

    static CoreExtensions() => World.Ended += ClearNextIndexes;

    /// <summary>Shuffles the list in place and returns it. Every order is equally likely.</summary>
    public static IList<T> Shuffle<T>(this IList<T> list)
    {
        GameRandom.Shuffle(list);
        return list;
    }

    /// <summary>Returns a random element, or the default value if the array is null or empty.</summary>
    public static T? Pick<T>(this T[]? array) => array is null or [] ? default : GameRandom.Pick(array);

    /// <summary>
    /// Cycles through the array: each call returns the next element, wrapping around at the end. The position is stored per array and
    /// shared by all callers.
    /// </summary>
    public static T Next<T>(this T[] array)
    {
        int index = Indexes.TryGetValue(array, out int last) ? (last + 1) % array.Length : 0;
        Indexes[array] = index;
        return array[index];
    }

    /// <summary>Restarts <see cref="Next{T}"/> at the first element for all arrays.</summary>
    public static void ClearNextIndexes() => Indexes.Clear();

    /// <summary>Converts a text to a Boolean: true for "true" in any letter case, false for everything else, including null.</summary>
    public static bool ToBoolean(string? text) => string.Equals(text, "true", StringComparison.OrdinalIgnoreCase);
}
