namespace Mobbi;

/// <summary>Shows a field as a colour in editor tools.</summary>
/// <param name="executeMethod">Name of the method to call when the colour has been changed.</param>
public class MobbiColorAttribute(string executeMethod) : MobbiDrawableAttribute
{
    public string ExecuteMethod => executeMethod;
}
