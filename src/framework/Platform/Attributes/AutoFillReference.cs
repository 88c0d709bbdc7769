using System.Reflection;

namespace Mobbi;

/// <summary>Tools may fill the field by themselves.</summary>
public class AutoFillReference : MobbiValidationAttribute
{
    /// <param name="possiblePaths">Where tools may look. They read it from the declaration.</param>
    public AutoFillReference(params string[] possiblePaths) { }

    public override string ErrorMessage => "NotFound";

    public override bool Validate(FieldInfo field, object instance) => true;
}
