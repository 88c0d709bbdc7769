using Quillmark.Announcements.Serialization;

namespace Quillmark.Announcements;

/// <summary>Decides which announcements are shown.</summary>
public interface IAnnouncementFilter
{
    bool IsMatch(SerializedAnnouncement announcement);
}
