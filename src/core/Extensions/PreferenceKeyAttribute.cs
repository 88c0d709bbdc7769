namespace Quillmark;

/// <summary>Tells tools what is stored under a key.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PreferenceKeyAttribute(PreferenceKeyType type, bool readOnly = false) : Attribute
{
    public PreferenceKeyType Type => type;

    public bool ReadOnly => readOnly;
}
