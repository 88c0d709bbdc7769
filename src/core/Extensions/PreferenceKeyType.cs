namespace Quillmark;

/// <summary>The kind of value that is stored under a key.</summary>
public enum PreferenceKeyType
{
    Int32 = 0,
    String = 1,
    Boolean = 2,
    Single = 3,
}
