namespace Mobbi;

/// <summary>Extension methods for observable lists.</summary>
public static class ReactiveListExtensions
{
    /// <summary>Appends all items of another list, and notifies the observers of each one.</summary>
    /// <param name="collection">Source list. Must not be the target itself. Items that observers add to it meanwhile are appended as
    /// well.</param>
    public static void AddRange<T>(this ReactiveList<T> target, ReactiveList<T> collection)
    {
        for (int i = 0; i < collection.Count; i++) target.Add(collection[i]);
    }
}
