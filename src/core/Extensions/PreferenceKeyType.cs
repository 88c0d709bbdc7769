namespace Quillmark;

/// <summary>Value type of a stored preference.</summary>
public enum PreferenceKeyType
{
    Int32 = 0,
    String = 1,
    Boolean = 2,
    Single = 3,
}
