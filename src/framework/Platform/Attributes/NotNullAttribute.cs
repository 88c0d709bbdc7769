using System.Reflection;

namespace Mobbi;

/// <summary>The field holds something, and that has not been destroyed.</summary>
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
