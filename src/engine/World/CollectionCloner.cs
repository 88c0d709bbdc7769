using System.Collections;

namespace Toybox;

/// <summary>Clones the collections in the fields of a cloned object, including their items.</summary>
static class CollectionCloner
{
    public static Array Copy(Array from, ObjectCloner cloner)
    {
        var to = (Array)from.Clone();
        cloner.Add(from, to);
        bool hasPlainValues = from.GetType().GetElementType() is { IsValueType: true } itemType && !ReferenceFields.AnyIn(itemType);
        if (hasPlainValues || from.Rank != 1) return to;
        for (int i = 0; i < from.Length; i++)
            if (from.GetValue(i) is { } item) to.SetValue(cloner.CopyOf(item), i);
        return to;
    }

    /// <summary>
    /// Copies a dictionary with its keys and values. Adds the entries to a new dictionary, since the copied keys can have other hash codes.
    /// </summary>
    public static IDictionary Copy(IDictionary from, ObjectCloner cloner)
    {
        var to = (IDictionary)CreateEmpty(from);
        cloner.Add(from, to);
        foreach (DictionaryEntry entry in from) to[cloner.CopyOf(entry.Key)] = entry.Value is null ? null : cloner.CopyOf(entry.Value);
        return to;
    }

    public static object CopySet(IEnumerable from, ObjectCloner cloner)
    {
        var to = CreateEmpty(from);
        cloner.Add(from, to);
        var add = to.GetType().GetMethod("Add")!;
        foreach (var item in from) add.Invoke(to, [item is null ? null : cloner.CopyOf(item)]);
        return to;
    }

    public static bool IsHashSet(object value)
    {
        var type = value.GetType();
        return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(HashSet<>);
    }

    // Returns an empty collection of the same type, with the same comparer.
    static object CreateEmpty(object collection)
    {
        var type = collection.GetType();
        var comparer = type.GetProperty("Comparer");
        var constructor = comparer is null ? null : type.GetConstructor([comparer.PropertyType]);
        return constructor is null ? Activator.CreateInstance(type)! : constructor.Invoke([comparer!.GetValue(collection)]);
    }
}
