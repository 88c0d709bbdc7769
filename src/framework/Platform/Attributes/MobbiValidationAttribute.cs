using System.Reflection;

namespace Mobbi;

/// <summary>Base class for attributes that validate the value of a field.</summary>
public abstract class MobbiValidationAttribute : MobbiAttribute
{
    /// <summary>Description of the error that was found when the field was last validated.</summary>
    public abstract string ErrorMessage { get; }

    /// <summary>Returns whether the value of the field is valid.</summary>
    /// <param name="instance">The object with the field.</param>
    public abstract bool Validate(FieldInfo field, object instance);

    protected static string Describe(FieldInfo field, object instance, string reason)
    {
        object owner = instance is Component component ? component.Name : instance;
        return $"Property: {field.Name}\n{owner}\n{reason}";
    }
}
