using System.Reflection;

namespace Mobbi;

/// <summary>Base class for field attributes that validate the field's value.</summary>
public abstract class MobbiValidationAttribute : MobbiAttribute
{
    /// <summary>Error message from the last validation of the field.</summary>
    public abstract string ErrorMessage { get; }

    /// <summary>Returns whether the value of a field is valid.</summary>
    /// <param name="instance">Object that has the field.</param>
    public abstract bool Validate(FieldInfo field, object instance);

    protected static string Describe(FieldInfo field, object instance, string reason)
    {
        object owner = instance is Component component ? component.Name : instance;
        return $"Property: {field.Name}\n{owner}\n{reason}";
    }
}
