using System.Collections;
using System.Reflection;

namespace Toybox;

/// <summary>
/// Deep-clones plain objects, collections and delegates, and redirects their references from originals to copies. Each object is cloned
/// only once. Other scene objects and <see cref="ISharedOnCopy"/> assets are shared instead.
/// </summary>
sealed class ObjectCloner
{
    static readonly MethodInfo clone = typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!;
    static readonly Func<object, object> memberwiseClone = clone.CreateDelegate<Func<object, object>>();

    // Namespaces whose types are shared, together with those within them.
    static readonly string[] sharedNamespaces = ["System", "SkiaSharp", "Silk"];

    readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);

    /// <summary>Registers the copy of an object. References to the original are then redirected to this copy.</summary>
    public void Add(object original, object copy) => copies[original] = copy;

    /// <summary>
    /// Returns a shallow clone of an object. Its fields still reference the originals until <see cref="ReplaceReferences"/> is called.
    /// </summary>
    public T CloneShallow<T>(T original) where T : class
    {
        var copy = memberwiseClone(original);
        copies[original] = copy;
        return (T)copy;
    }

    /// <summary>Redirects the references in the fields of a clone from originals to their copies.</summary>
    public void ReplaceReferences(object copy)
    {
        foreach (var field in ReferenceFields.Of(copy.GetType()))
        {
            var value = field.GetValue(copy);
            if (value is null) continue;
            var copiedValue = CopyOf(value);
            if (!ReferenceEquals(copiedValue, value)) field.SetValue(copy, copiedValue);
        }
    }

    /// <summary>Returns the copy of an object and creates it if necessary, or returns the object itself if it is shared.</summary>
    public object CopyOf(object value)
    {
        if (copies.TryGetValue(value, out var known)) return known;
        return value switch
        {
            string or Type or IDestroyable or ISharedOnCopy or Task or Exception or MemberInfo => value,
            Delegate call => CopyDelegate(call),
            Array array => CollectionCloner.Copy(array, this),
            IDictionary map => CollectionCloner.Copy(map, this),
            ValueType => CopyStruct(value),
            _ when CollectionCloner.IsHashSet(value) => CollectionCloner.CopySet((IEnumerable)value, this),
            _ when IsCloned(value.GetType()) => CopyObject(value),
            _ => value,
        };
    }

    object CopyObject(object value)
    {
        var copy = CloneShallow(value);
        ReplaceReferences(copy);
        return copy;
    }

    // The copy is not registered, because a boxed struct has no identity.
    object CopyStruct(object value)
    {
        if (!ReferenceFields.AnyIn(value.GetType())) return value;
        var copy = memberwiseClone(value);
        ReplaceReferences(copy);
        return copy;
    }

    // Binds the methods of a delegate to the copies of their targets. Lambdas that capture no copied object are shared.
    Delegate CopyDelegate(Delegate original)
    {
        var calls = original.GetInvocationList();
        for (int i = 0; i < calls.Length; i++)
        {
            if (calls[i].Target is not { } target) continue;
            if (Closures.IsCompilerGenerated(target) && !Closures.RefersToAny(target, copies)) continue;
            var newTarget = CopyOf(target);
            if (!ReferenceEquals(newTarget, target)) calls[i] = Delegate.CreateDelegate(original.GetType(), newTarget, calls[i].Method);
        }
        var copy = Delegate.Combine(calls)!;
        copies[original] = copy;
        return copy;
    }

    /// <summary>
    /// Whether objects of a type are cloned. True for collections and the project's own types, false for all other platform and library
    /// types, which are shared.
    /// </summary>
    static bool IsCloned(Type type)
    {
        if (type.Namespace is not { } typeNamespace || IsWithin("System.Collections")) return true;
        return !Array.Exists(sharedNamespaces, IsWithin);

        bool IsWithin(string prefix) => typeNamespace.StartsWith(prefix, StringComparison.Ordinal);
    }
}
