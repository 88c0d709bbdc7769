using Quillmark.Announcements.Serialization;

namespace Quillmark.Announcements;

/// <summary>Filter for announcements, for example by app version.</summary>
public interface IAnnouncementFilter
{
    bool IsMatch(SerializedAnnouncement announcement);
}
