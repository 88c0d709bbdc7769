namespace Mobbi;

/// <summary>Makes editor tools show a field as a colour.</summary>
/// <param name="executeMethod">Name of the method that is called when the colour has been changed.</param>
public class MobbiColorAttribute(string executeMethod) : MobbiDrawableAttribute
{
    public string ExecuteMethod => executeMethod;
}
