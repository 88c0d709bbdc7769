namespace Mobbi.NumberTrain;

static class Lists
{
    /// <summary>Only if it is not there yet.</summary>
    public static void AddOnce<T>(this List<T> list, T item)
    {
        if (!list.Contains(item)) list.Add(item);
    }
}
