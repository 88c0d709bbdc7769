using Quillmark.Announcements.Serialization;

namespace Quillmark.Announcements;

public interface IAnnouncementFilter
{
    bool IsMatch(SerializedAnnouncement announcement);
}
