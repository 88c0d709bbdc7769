using Quillmark.Announcements.Serialization;

// Decides which announcements are shown.
namespace Quillmark.Announcements;

public interface IAnnouncementFilter
{
    bool IsMatch(SerializedAnnouncement announcement);
}
