using System.Reflection;

namespace Mobbi;

/// <summary>The field holds something of a type. A neighbour of the wrong component takes its place if that one is right.</summary>
public class IsInterfaceAttribute(Type expectedType) : MobbiValidationAttribute
{
    string error = "";

    public bool AllowNull { get; set; } = true;

    public override string ErrorMessage => error;

    public override bool Validate(FieldInfo field, object instance)
    {
        var value = field.GetValue(instance).OrNull();
        if (value is null)
        {
            if (!AllowNull) error = Describe(field, instance, "cannot be NULL");
            return AllowNull;
        }
        if (expectedType.IsInstanceOfType(value)) return true;
        if (value is Component component && component.Object.Components.FirstOrDefault(expectedType.IsInstanceOfType) is { } right)
        {
            field.SetValue(instance, right);
            return true;
        }
        error = Describe(field, instance, $"Must be of TYPE ({expectedType.Name})");
        return false;
    }
}
