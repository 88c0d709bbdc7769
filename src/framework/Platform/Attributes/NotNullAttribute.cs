using System.Reflection;

namespace Mobbi;

/// <summary>Validates that a field is not null, and does not refer to a destroyed object.</summary>
public class NotNullAttribute : MobbiValidationAttribute
{
    string error = "";

    public override string ErrorMessage => error;

    public override bool Validate(FieldInfo field, object instance)
    {
        error = Describe(field, instance, "cannot be NULL");
        return field.GetValue(instance).IsAlive();
    }
}
