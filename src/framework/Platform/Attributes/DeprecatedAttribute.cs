namespace Mobbi;

/// <summary>The field should not be used any more.</summary>
public class DeprecatedAttribute(string message) : MobbiDrawableAttribute
{
    public string Message => message;
}
