using Quillmark.Announcements.Serialization;

namespace Quillmark.Announcements;

/// <summary>
/// Selects the announcements for the given app version. In comparisons, a version with fewer components is lower: 1.2 is less than 1.2.0.
/// </summary>
public sealed class VersionFilter(string version) : IAnnouncementFilter
{
    public bool IsMatch(SerializedAnnouncement announcement)
    {
        if (string.IsNullOrEmpty(announcement.VersionFilter)) return true;
        if (!Version.TryParse(announcement.VersionFilter, out var required) || !Version.TryParse(version, out var appVersion)) return false;
        return announcement.VersionOp switch
        {
            VersionOperations.GreaterThanOrEquals => appVersion >= required,
            VersionOperations.LessThanOrEquals => appVersion <= required,
            VersionOperations.LessThan => appVersion < required,
            VersionOperations.GreaterThan => appVersion > required,
            VersionOperations.NotEquals => appVersion != required,
            _ => appVersion == required,
        };
    }
}
