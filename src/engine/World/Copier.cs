using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>
/// Deep-copies scene objects with all their descendants. Each component is cloned with all its fields. References between copied objects
/// then refer to the copies, including references in collections, delegates and plain objects. Scene objects outside the hierarchy and <see
/// cref="ISharedOnCopy"/> assets are shared instead of copied.
/// </summary>
sealed class Copier
{
    const BindingFlags DeclaredFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<Type, FieldInfo[]> fieldsOf = [];
    static readonly MethodInfo clone = typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!;
    static readonly Func<object, object> memberwiseClone = clone.CreateDelegate<Func<object, object>>();

    readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);
    readonly List<(SceneObject From, SceneObject To)> objects = [];

    public static SceneObject Copy(SceneObject original, Transform? parent, Vector3? position, Quaternion? rotation, bool? isActive)
    {
        var copier = new Copier();
        var copy = copier.CopyHierarchy(original, parent, isActive: false);
        foreach (var (from, to) in copier.objects)
            foreach (var component in from.Components)
                if (component is not Transform && component.LifeStage != Component.LifecycleStage.Destroyed)
                    copier.CopyComponent(component, to);
        foreach (var (_, to) in copier.objects)
            foreach (var component in to.Components)
                if (component is not Transform) copier.ReplaceReferences(component);
        if (position is not null) copy.Transform.Position = position.Value;
        if (rotation is not null) copy.Transform.Rotation = rotation.Value;
        copy.IsActive = isActive ?? original.IsActive;
        return copy;
    }

    SceneObject CopyHierarchy(SceneObject from, Transform? parent, bool isActive)
    {
        var to = CreateCopyOf(from, parent, isActive);
        to.Layer = from.Layer;
        to.Tag = from.Tag;
        to.Transform.CopyLocalFrom(from.Transform);
        copies[from] = to;
        copies[from.Transform] = to.Transform;
        objects.Add((from, to));
        foreach (var child in from.Transform.Children) CopyHierarchy(child.Object, to.Transform, child.Object.IsActive);
        return to;
    }

    static SceneObject CreateCopyOf(SceneObject from, Transform? parent, bool isActive)
    {
        // The copy stays in an isolated scene, even if it is created by other code.
        bool staysInScene = parent is null && from.Scene is { IsIsolated: true, IsAwake: true };
        if (staysInScene) return new(from.Name, from.Scene, parent: null, isActive);
        return new(from.Name, parent, isActive);
    }

    void CopyComponent(Component from, SceneObject to)
    {
        var copy = (Component)memberwiseClone(from);
        copies[from] = copy;
        to.AddCloned(copy);
    }

    // Replaces references in the fields of a clone, which still refer to the original objects.
    void ReplaceReferences(object copy)
    {
        foreach (var field in ReferenceFieldsOf(copy.GetType()))
        {
            var value = field.GetValue(copy);
            if (value is null) continue;
            var copiedValue = CopyOf(value);
            if (!ReferenceEquals(copiedValue, value)) field.SetValue(copy, copiedValue);
        }
    }

    object CopyOf(object value)
    {
        if (copies.TryGetValue(value, out var known)) return known;
        switch (value)
        {
            case string or Type or IDestroyable or ISharedOnCopy or Task or Exception or MemberInfo:
                return value;

            case Delegate call:
                var rebound = Rebind(call);
                copies[value] = rebound;
                return rebound;

            case Array array:
                return CopyArray(array);

            case IDictionary map:
                return CopyEntries(map, (IDictionary)Activator.CreateInstance(map.GetType())!);
        }
        var type = value.GetType();
        if (type.IsValueType) return HoldsReferences(type) ? CopyStruct(value) : value;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(HashSet<>)) return CopySet((IEnumerable)value, type);
        if (!IsCopied(type)) return value;
        var copy = memberwiseClone(value);
        copies[value] = copy;
        ReplaceReferences(copy);
        return copy;
    }

    Array CopyArray(Array from)
    {
        var to = (Array)from.Clone();
        copies[from] = to;
        bool hasPlainValues = from.GetType().GetElementType() is { IsValueType: true } itemType && !HoldsReferences(itemType);
        if (hasPlainValues || from.Rank != 1) return to;
        for (int i = 0; i < from.Length; i++)
            if (from.GetValue(i) is { } item) to.SetValue(CopyOf(item), i);
        return to;
    }

    // The entries are added to a new collection, since their hash codes depend on the identity of the keys.
    IDictionary CopyEntries(IDictionary from, IDictionary to)
    {
        copies[from] = to;
        foreach (DictionaryEntry entry in from) to[CopyOf(entry.Key)] = entry.Value is null ? null : CopyOf(entry.Value);
        return to;
    }

    object CopySet(IEnumerable from, Type type)
    {
        var to = Activator.CreateInstance(type)!;
        copies[from] = to;
        var add = type.GetMethod("Add")!;
        foreach (var item in from) add.Invoke(to, [item is null ? null : CopyOf(item)]);
        return to;
    }

    // Binds each call of a delegate to the copy of its target. The captured variables of a lambda are copied if they refer to copied
    // objects.
    Delegate Rebind(Delegate call)
    {
        var calls = call.GetInvocationList();
        for (int i = 0; i < calls.Length; i++)
        {
            if (calls[i].Target is not { } target) continue;
            if (!MustRebind(target)) continue;
            var newTarget = CopyOf(target);
            if (!ReferenceEquals(newTarget, target)) calls[i] = Delegate.CreateDelegate(call.GetType(), newTarget, calls[i].Method);
        }
        return Delegate.Combine(calls)!;
    }

    // Lambdas whose captured variables refer to no copied object are shared by all copies.
    bool MustRebind(object target) => !IsCompilerGenerated(target) || ReferencesCopies(target);

    bool ReferencesCopies(object closure)
    {
        foreach (var field in ReferenceFieldsOf(closure.GetType()))
            if (field.GetValue(closure) is { } value && (copies.ContainsKey(value) || IsClosure(value) && ReferencesCopies(value)))
                return true;
        return false;
    }

    static bool IsCompilerGenerated(object value) => value.GetType().IsDefined(typeof(CompilerGeneratedAttribute), inherit: false);

    // Whether an object holds the captured variables of a lambda. The compiler gives its type this name.
    static bool IsClosure(object value) => value.GetType().Name.StartsWith("<>c__DisplayClass", StringComparison.Ordinal);

    object CopyStruct(object value)
    {
        var copy = memberwiseClone(value);
        ReplaceReferences(copy);
        return copy;
    }

    /// <summary>
    /// Whether objects of a type are copied. This applies to collections and the project's own types. All other types of the platform and
    /// of libraries are shared.
    /// </summary>
    static bool IsCopied(Type type)
    {
        if (type.Namespace is not { } typeNamespace || IsWithin("System.Collections")) return true;
        return !IsWithin("System") && !IsWithin("SkiaSharp") && !IsWithin("Silk");

        bool IsWithin(string prefix) => typeNamespace.StartsWith(prefix, StringComparison.Ordinal);
    }

    static bool HoldsReferences(Type type) => !type.IsPrimitive && !type.IsEnum && ReferenceFieldsOf(type).Length > 0;

    /// <summary>Returns the fields that can contain references. All other fields of a clone already have the correct values.</summary>
    static FieldInfo[] ReferenceFieldsOf(Type type)
    {
        lock (fieldsOf)
        {
            if (fieldsOf.TryGetValue(type, out var known)) return known;
            fieldsOf[type] = [];
            var found = new List<FieldInfo>();
            for (var level = type; level is not null && level != typeof(object) && level != typeof(Component); level = level.BaseType)
                foreach (var field in level.GetFields(DeclaredFields))
                    if (field.FieldType != typeof(string) && (!field.FieldType.IsValueType || HoldsReferences(field.FieldType)))
                        found.Add(field);
            return fieldsOf[type] = [.. found];
        }
    }
}
