using Quillmark.Announcements.Serialization;

namespace Quillmark.Announcements;

/// <summary>Lets pass what is meant for a version of the app. A missing part is less than 0: 1.2 comes before 1.2.0.</summary>
public sealed class VersionFilter(string version) : IAnnouncementFilter
{
    public bool IsMatch(SerializedAnnouncement announcement)
    {
        if (string.IsNullOrEmpty(announcement.VersionFilter)) return true;
        if (!Version.TryParse(announcement.VersionFilter, out var named) || !Version.TryParse(version, out var own)) return false;
        return announcement.VersionOp switch
        {
            VersionOperations.GreaterThanOrEquals => own >= named,
            VersionOperations.LessThanOrEquals => own <= named,
            VersionOperations.LessThan => own < named,
            VersionOperations.GreaterThan => own > named,
            VersionOperations.NotEquals => own != named,
            _ => own == named,
        };
    }
}
