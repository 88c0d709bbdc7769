namespace Mobbi;

/// <summary>Calls a method when the value of the field has been changed in editor tools.</summary>
/// <param name="method">Name of the method.</param>
public class ExecuteOnChangedAttribute(string method) : MobbiDrawableAttribute
{
    public string Method => method;

    /// <summary>Whether the field has changed and the method still has to be called. Set by editor tools.</summary>
    public bool IsDirty { get; set; }
}
