using System.Reflection;

namespace Mobbi;

/// <summary>
/// Validates that the value of a field has a given type, usually an interface. A component of the wrong type is replaced by a matching one
/// on the same object, if there is one.
/// </summary>
public class IsInterfaceAttribute(Type expectedType) : MobbiValidationAttribute
{
    string error = "";

    public bool AllowNull { get; set; } = true;

    public override string ErrorMessage => error;

    public override bool Validate(FieldInfo field, object instance)
    {
        var value = field.GetValue(instance).AliveOrNull();
        if (value is null)
        {
            if (!AllowNull) error = Describe(field, instance, "cannot be NULL");
            return AllowNull;
        }
        if (expectedType.IsInstanceOfType(value)) return true;
        var replacement = (value as Component)?.Object.Components.FirstOrDefault(expectedType.IsInstanceOfType);
        if (replacement is not null)
        {
            field.SetValue(instance, replacement);
            return true;
        }
        error = Describe(field, instance, $"Must be of TYPE ({expectedType.Name})");
        return false;
    }
}
