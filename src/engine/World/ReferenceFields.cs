using System.Reflection;

namespace Toybox;

/// <summary>Finds the fields of a type that can hold references and must therefore be updated in a clone.</summary>
static class ReferenceFields
{
    const BindingFlags DeclaredFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<Type, FieldInfo[]> fieldsByType = [];

    /// <summary>Returns the reference fields of a type and its base classes, except the fields of <see cref="Component"/>.</summary>
    public static FieldInfo[] Of(Type type)
    {
        lock (fieldsByType)
        {
            if (fieldsByType.TryGetValue(type, out var known)) return known;
            // Prevents infinite recursion for types that contain themselves.
            fieldsByType[type] = [];
            var found = new List<FieldInfo>();
            for (var level = type; level is not null && level != typeof(object) && level != typeof(Component); level = level.BaseType)
                found.AddRange(level.GetFields(DeclaredFields).Where(CanHoldReference));
            return fieldsByType[type] = [.. found];
        }
    }

    /// <summary>Whether a value type has any fields that can hold references.</summary>
    public static bool AnyIn(Type valueType) => !valueType.IsPrimitive && !valueType.IsEnum && Of(valueType).Length > 0;

    static bool CanHoldReference(FieldInfo field) =>
        field.FieldType != typeof(string) && (!field.FieldType.IsValueType || AnyIn(field.FieldType));
}
