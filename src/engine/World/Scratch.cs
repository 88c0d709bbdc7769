using System.Collections;
using System.Collections.Concurrent;

namespace Toybox;

/// <summary>
/// Lists for static fields that are filled anew for each use, so that nothing is allocated. They are emptied when a scene is left: one
/// forgotten object in them would hold on to all of it.
/// </summary>
public static class Scratch
{
    static readonly ConcurrentBag<IList> lists = [];

    public static List<T> List<T>()
    {
        var list = new List<T>();
        lists.Add(list);
        return list;
    }

    public static T[] Array<T>(int length)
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
