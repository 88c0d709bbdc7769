namespace Quillmark.Announcements;

/// <summary>
/// Comparison operators between the app version and the version of an announcement. The values are part of the feed format.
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
