using Quillmark.Announcements.Serialization;

namespace Quillmark.Announcements;

/// <summary>Filter that selects which announcements to show, for example by app version.</summary>
public interface IAnnouncementFilter
{
    bool IsMatch(SerializedAnnouncement announcement);
}
