namespace Mobbi;

/// <summary>Extension methods for observable lists.</summary>
public static class ReactiveListExtensions
{
    /// <summary>Adds all items of another list, and notifies the observers of each.</summary>
    /// <param name="collection">Source list, which must not be the target itself. Items that are added to the source list in the meantime
    /// are added as well.</param>
    public static void AddRange<T>(this ReactiveList<T> target, ReactiveList<T> collection)
    {
        for (int i = 0; i < collection.Count; i++) target.Add(collection[i]);
    }
}
