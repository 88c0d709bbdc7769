using Quillmark.Announcements.Serialization;

namespace Quillmark.Announcements;

/// <summary>Filter that determines which announcements are shown.</summary>
public interface IAnnouncementFilter
{
    bool IsMatch(SerializedAnnouncement announcement);
}
