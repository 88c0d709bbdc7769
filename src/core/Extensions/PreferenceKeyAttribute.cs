namespace Quillmark;

/// <summary>Marks a field that holds the key of a stored preference, and tells tools the type of its value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PreferenceKeyAttribute(PreferenceKeyType type, bool readOnly = false) : Attribute
{
    public PreferenceKeyType Type => type;

    public bool ReadOnly => readOnly;
}
