namespace Quillmark.Announcements;

/// <summary>Service that provides the announcements for parents.</summary>
public interface IAnnoucementService
{
    /// <summary>Downloads the announcements, one step per frame. The last value is null if there is no valid feed.</summary>
    IEnumerator<IAnnouncementCollection?> GetAnnouncements();
}
