using System.Reflection;

namespace Mobbi;

/// <summary>Marks a field that editor tools can fill in automatically.</summary>
public class AutoFillReference : MobbiValidationAttribute
{
    /// <summary>Marks a field that editor tools can fill in automatically.</summary>
    /// <param name="possiblePaths">Paths where the tools look for the value. Not stored: tools read them from the attribute's
    /// declaration.</param>
    public AutoFillReference(params string[] possiblePaths) { }

    public override string ErrorMessage => "NotFound";

    public override bool Validate(FieldInfo field, object instance) => true;
}
