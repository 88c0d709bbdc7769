/// <summary>Orders and picks by chance, and takes turns. It has no namespace, so that it is at hand everywhere.</summary>
public static class CoreExtensions
{
    static readonly Dictionary<Array, int> Indexes = [];

    static CoreExtensions() => World.Ended += ClearNextIndexes;

    /// <summary>Puts the list itself in any order; all orders are equally likely.</summary>
    public static IList<T> Shuffle<T>(this IList<T> list)
    {
        Chance.Shuffle(list);
        return list;
    }

    /// <summary>Any element; the default value if there is none.</summary>
    public static T? Pick<T>(this T[]? array) => array is null or [] ? default : Chance.Pick(array);

    /// <summary>Another element with each call: the first one, the one after it, and from the last one back to the first.</summary>
    public static T Next<T>(this T[] array)
    {
        int index = Indexes.TryGetValue(array, out int last) ? (last + 1) % array.Length : 0;
        Indexes[array] = index;
        return array[index];
    }

    /// <summary>Every array begins with its first element again.</summary>
    public static void ClearNextIndexes() => Indexes.Clear();

    /// <summary>Only "true" is true, however it is written.</summary>
    public static bool ToBoolean(string? text) => string.Equals(text, "true", StringComparison.OrdinalIgnoreCase);
}
