namespace Quillmark.Announcements;

/// <summary>How the app's version must compare with that of an announcement. The feed has the numbers.</summary>
public enum VersionOperations
{
    Equals = 0,
    GreaterThanOrEquals = 1,
    LessThanOrEquals = 2,
    LessThan = 3,
    GreaterThan = 4,
    NotEquals = 5,
}
