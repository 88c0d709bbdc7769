namespace Mobbi;

/// <summary>The field is a colour.</summary>
/// <param name="executeMethod">What tools call when it has been changed.</param>
public class MobbiColorAttribute(string executeMethod) : MobbiDrawableAttribute
{
    public string ExecuteMethod => executeMethod;
}
