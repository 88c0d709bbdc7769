namespace Mobbi.NumberTrain;

static class ListExtensions
{
    /// <summary>Only if it is not there yet.</summary>
    public static void AddIfMissing<T>(this List<T> list, T item)
    {
        if (!list.Contains(item)) list.Add(item);
    }
}
