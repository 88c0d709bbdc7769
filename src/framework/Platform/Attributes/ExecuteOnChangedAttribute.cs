namespace Mobbi;

/// <summary>Makes editor tools call a method after the value of the field has been changed.</summary>
/// <param name="method">Name of the method.</param>
public class ExecuteOnChangedAttribute(string method) : MobbiDrawableAttribute
{
    public string Method => method;

    /// <summary>Whether the field has been changed but the method has not been called yet. Set by editor tools.</summary>
    public bool IsDirty { get; set; }
}
