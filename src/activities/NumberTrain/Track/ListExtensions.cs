namespace Mobbi.NumberTrain;

static class ListExtensions
{
    /// <summary>Adds an item to a list unless the list already contains it.</summary>
    public static void AddIfMissing<T>(this List<T> list, T item)
    {
        if (!list.Contains(item)) list.Add(item);
    }
}
