namespace Mobbi;

public static class ReactiveListExtensions
{
    /// <summary>Adds one after the other, each with its notice.</summary>
    /// <param name="collection">Another list than the target: what is added to it meanwhile is added too.</param>
    public static void AddRange<T>(this ReactiveList<T> target, ReactiveList<T> collection)
    {
        for (int i = 0; i < collection.Count; i++) target.Add(collection[i]);
    }
}
