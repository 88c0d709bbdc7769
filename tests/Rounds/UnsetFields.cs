using System.Reflection;

namespace Toybox.Rounds;

/// <summary>
/// What a piece needs and its scene has not given it: a public field that cannot be null, and is. That keeps <c>= null!</c> honest, the way
/// in which play sets say that the scene must set something.
/// </summary>
static class UnsetFields
{
    static readonly Dictionary<Type, FieldInfo[]> requiredFields = [];

    public static IEnumerable<string> All() =>
        from scene in Scenes.Loaded
        from piece in scene.FindAll<Component>(inactive: true)
        where piece.IsCreated
        from field in RequiredFieldsOf(piece.GetType())
        where field.GetValue(piece) is null
        select $"{field.DeclaringType!.Name}.{field.Name} of \"{piece.Name}\"";

    // Those of the play set itself. Shared pieces say in their own way what they can do without.
    static FieldInfo[] RequiredFieldsOf(Type type)
    {
        if (requiredFields.TryGetValue(type, out var known)) return known;
        var nullability = new NullabilityInfoContext();
        return requiredFields[type] = [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Where(field => !field.FieldType.IsValueType
                && field.DeclaringType!.Assembly.GetName().Name!.StartsWith("Mobbi.", StringComparison.Ordinal)
                && nullability.Create(field).ReadState == NullabilityState.NotNull)];
    }
}
