using System.Reflection;

namespace Mobbi;

/// <summary>Knows which values are right for the field.</summary>
public abstract class MobbiValidationAttribute : MobbiAttribute
{
    /// <summary>What the last check has found.</summary>
    public abstract string ErrorMessage { get; }

    /// <param name="instance">Whose field it is.</param>
    public abstract bool Validate(FieldInfo field, object instance);

    protected static string Describe(FieldInfo field, object instance, string reason) =>
        $"Property: {field.Name}\n{(instance is Component component ? component.Name : instance)}\n{reason}";
}
