namespace Quillmark.Announcements;

/// <summary>
/// Operators that compare the app version with the version that an announcement requires. The values are part of the feed format.
/// </summary>
public enum VersionOperations
{
    Equals = 0,
    GreaterThanOrEquals = 1,
    LessThanOrEquals = 2,
    LessThan = 3,
    GreaterThan = 4,
    NotEquals = 5,
}
