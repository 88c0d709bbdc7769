using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>
/// Copies trees of scene objects. Each component is cloned with all its fields; what points inside the tree then points inside the copy:
/// references, collections, delegates, and plain objects that a component owns. Scene objects outside the tree and whatever is
/// <see cref="IShared"/> stay the same for both.
/// </summary>
sealed class Copier
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<Type, FieldInfo[]> fieldsOf = [];
    static readonly MethodInfo clone = typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!;
    static readonly Func<object, object> cloneOf = clone.CreateDelegate<Func<object, object>>();

    readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);
    readonly List<(SceneObject From, SceneObject To)> objects = [];

    public static SceneObject Copy(SceneObject original, Transform? parent, Vector3? at, Quaternion? turned, bool? isActive)
    {
        var copier = new Copier();
        var copy = copier.Grow(original, parent, isActive: false);
        foreach (var (from, to) in copier.objects)
            foreach (var component in from.Components)
                if (component is not Transform && component.Reached != Component.Age.Destroyed) copier.Take(component, to);
        foreach (var (_, to) in copier.objects)
            foreach (var component in to.Components)
                if (component is not Transform) copier.Mend(component);
        if (at is { } position) copy.Transform.Position = position;
        if (turned is { } rotation) copy.Transform.Rotation = rotation;
        copy.IsActive = isActive ?? original.IsActive;
        return copy;
    }

    SceneObject Grow(SceneObject from, Transform? parent, bool isActive)
    {
        var to = parent is null && from.Scene is { IsIsolated: true, IsAwake: true }
            ? new SceneObject(from.Name, from.Scene, null, isActive) : new SceneObject(from.Name, parent, isActive);
        (to.Layer, to.Tag) = (from.Layer, from.Tag);
        to.Transform.TakeLocal(from.Transform);
        (copies[from], copies[from.Transform]) = (to, to.Transform);
        objects.Add((from, to));
        foreach (var child in from.Transform.Children) Grow(child.Object, to.Transform, child.Object.IsActive);
        return to;
    }

    void Take(Component from, SceneObject to)
    {
        var copy = (Component)cloneOf(from);
        copies[from] = copy;
        to.JoinAsleep(copy);
    }

    // Its fields still hold what the original holds.
    void Mend(object copy)
    {
        foreach (var field in FieldsOf(copy.GetType()))
        {
            var value = field.GetValue(copy);
            if (value is null) continue;
            var own = OwnOf(value);
            if (!ReferenceEquals(own, value)) field.SetValue(copy, own);
        }
    }

    object OwnOf(object value)
    {
        if (copies.TryGetValue(value, out var known)) return known;
        switch (value)
        {
            case string or Type or IDestroyable or IShared or Task or Exception or MemberInfo:
                return value;

            case Delegate call:
                return copies[value] = Rebind(call);

            case Array array:
                if (array.GetType().GetElementType() is { IsValueType: true } item && !HoldsReferences(item))
                    return copies[value] = array.Clone();
                return Fill(array, (Array)array.Clone());

            case IDictionary map:
                return Refill(map, (IDictionary)Activator.CreateInstance(map.GetType())!);
        }
        var type = value.GetType();
        if (type.IsValueType) return HoldsReferences(type) ? MendBoxed(value) : value;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(HashSet<>)) return RefillSet((IEnumerable)value, type);
        if (!IsPlain(type)) return value;
        var copy = cloneOf(value);
        copies[value] = copy;
        Mend(copy);
        return copy;
    }

    Array Fill(Array from, Array to)
    {
        copies[from] = to;
        if (from.Rank != 1) return to;
        for (int i = 0; i < from.Length; i++)
            if (from.GetValue(i) is { } item) to.SetValue(OwnOf(item), i);
        return to;
    }

    // Hashes depend on the identity of keys, so entries are put in anew.
    IDictionary Refill(IDictionary from, IDictionary to)
    {
        copies[from] = to;
        foreach (DictionaryEntry entry in from) to[OwnOf(entry.Key)] = entry.Value is null ? null : OwnOf(entry.Value);
        return to;
    }

    object RefillSet(IEnumerable from, Type type)
    {
        var to = Activator.CreateInstance(type)!;
        copies[from] = to;
        var add = type.GetMethod("Add")!;
        foreach (var item in from) add.Invoke(to, [item is null ? null : OwnOf(item)]);
        return to;
    }

    // Each call goes to the copy of whom it went to; what a lambda has captured is copied with it.
    Delegate Rebind(Delegate call)
    {
        var calls = call.GetInvocationList();
        for (int i = 0; i < calls.Length; i++)
        {
            if (calls[i].Target is not { } target) continue;
            var own = target.GetType().IsDefined(typeof(CompilerGeneratedAttribute), false)
                && !PointsInside(target) ? target : OwnOf(target);
            if (!ReferenceEquals(own, target)) calls[i] = Delegate.CreateDelegate(call.GetType(), own, calls[i].Method);
        }
        return Delegate.Combine(calls)!;
    }

    bool PointsInside(object closure)
    {
        foreach (var field in FieldsOf(closure.GetType()))
            if (field.GetValue(closure) is { } value && (copies.ContainsKey(value) || IsClosure(value) && PointsInside(value))) return true;
        return false;
    }

    static bool IsClosure(object value) => value.GetType().Name.StartsWith("<>c__DisplayClass", StringComparison.Ordinal);

    object MendBoxed(object value)
    {
        var copy = cloneOf(value);
        Mend(copy);
        return copy;
    }

    /// <summary>Collections and the objects of our own code; everything else of the platform is used by both.</summary>
    static bool IsPlain(Type type) =>
        type.Namespace is not { } space || space.StartsWith("System.Collections", StringComparison.Ordinal)
            || !space.StartsWith("System", StringComparison.Ordinal)
        && !space.StartsWith("SkiaSharp", StringComparison.Ordinal) && !space.StartsWith("Silk", StringComparison.Ordinal);

    static bool HoldsReferences(Type type) => !type.IsPrimitive && !type.IsEnum && FieldsOf(type).Length > 0;

    /// <summary>The fields that may hold references; numbers and the like came with the clone.</summary>
    static FieldInfo[] FieldsOf(Type type)
    {
        lock (fieldsOf)
        {
            if (fieldsOf.TryGetValue(type, out var known)) return known;
            fieldsOf[type] = [];
            var found = new List<FieldInfo>();
            for (var at = type; at is not null && at != typeof(object) && at != typeof(Component); at = at.BaseType)
                foreach (var field in at.GetFields(Own))
                    if (field.FieldType != typeof(string) && (!field.FieldType.IsValueType || HoldsReferences(field.FieldType)))
                        found.Add(field);
            return fieldsOf[type] = [.. found];
        }
    }
}
