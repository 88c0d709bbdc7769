using System.Reflection;

namespace Toybox.Playthroughs;

/// <summary>
/// Detects required component fields that a scene has not set: public fields of a non-nullable type whose value is null. Play sets
/// initialise such fields with <c>= null!</c>.
/// </summary>
static class UnsetFieldDetector
{
    static readonly Dictionary<Type, FieldInfo[]> requiredFields = [];

    public static IEnumerable<string> All() =>
        from scene in Scenes.Loaded
        from component in scene.FindAll<Component>(includeInactive: true)
        where component.IsCreated
        from field in RequiredFieldsOf(component.GetType())
        where field.GetValue(component) is null
        select $"{field.DeclaringType!.Name}.{field.Name} of \"{component.Name}\"";

    // Returns the required fields of a component type. Only types of play sets are checked, because shared components handle missing values
    // themselves.
    static FieldInfo[] RequiredFieldsOf(Type type)
    {
        if (requiredFields.TryGetValue(type, out var known)) return known;
        var nullability = new NullabilityInfoContext();
        FieldInfo[] fields = [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Where(field => !field.FieldType.IsValueType
                && field.DeclaringType!.Assembly.GetName().Name!.StartsWith("Mobbi.", StringComparison.Ordinal)
                && nullability.Create(field).ReadState == NullabilityState.NotNull)];
        requiredFields.Add(type, fields);
        return fields;
    }
}
