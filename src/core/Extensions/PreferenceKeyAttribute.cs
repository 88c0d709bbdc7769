namespace Quillmark;

/// <summary>Marks a field as a preference key, and tells tools the type of the stored value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PreferenceKeyAttribute(PreferenceKeyType type, bool readOnly = false) : Attribute
{
    public PreferenceKeyType Type => type;

    public bool ReadOnly => readOnly;
}
