namespace Mobbi;

/// <summary>Marks a field as deprecated in editor tools.</summary>
public class DeprecatedAttribute(string message) : MobbiDrawableAttribute
{
    public string Message => message;
}
