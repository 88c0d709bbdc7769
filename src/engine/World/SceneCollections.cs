using System.Collections;
using System.Collections.Concurrent;

namespace Toybox;

/// <summary>
/// Creates lists and arrays that static fields can reuse to avoid allocations. They are cleared when scenes are replaced, because a single
/// remaining object would keep its whole scene in memory.
/// </summary>
public static class SceneCollections
{
    static readonly ConcurrentBag<IList> lists = [];

    public static List<T> CreateList<T>()
    {
        var list = new List<T>();
        lists.Add(list);
        return list;
    }

    public static T[] CreateArray<T>(int length)
    {
        var array = new T[length];
        lists.Add(array);
        return array;
    }

    internal static void Clear()
    {
        foreach (var list in lists) list.Clear();
    }
}
