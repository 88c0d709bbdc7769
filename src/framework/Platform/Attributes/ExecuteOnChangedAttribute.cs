namespace Mobbi;

/// <param name="method">What tools call when the field has been changed.</param>
public class ExecuteOnChangedAttribute(string method) : MobbiDrawableAttribute
{
    public string Method => method;

    /// <summary>Set by tools: it has been changed, and the method not yet called.</summary>
    public bool IsDirty { get; set; }
}
