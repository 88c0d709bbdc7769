using System.Collections;
using System.Reflection;

namespace Mobbi;

/// <summary>Validates that a collection field has at least the given number of items.</summary>
public class ContainsAtLeastAttribute(int count) : MobbiValidationAttribute
{
    string error = "";

    public override string ErrorMessage => error;

    public override bool Validate(FieldInfo field, object instance)
    {
        var items = field.GetValue(instance) as IEnumerable;
        bool isSequence = items is not null || typeof(IEnumerable).IsAssignableFrom(field.FieldType);
        string reason = isSequence
            ? $"Must contain AT LEAST ({count}) item(s)"
            : "Must be Array, List, or String to use attribute properly";
        error = Describe(field, instance, reason);
        return items is not null && items.Cast<object?>().Count() >= count;
    }
}
