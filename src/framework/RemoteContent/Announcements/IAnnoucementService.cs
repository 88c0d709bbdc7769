namespace Quillmark.Announcements;

/// <summary>Service that downloads the announcements for parents.</summary>
public interface IAnnoucementService
{
    /// <summary>Downloads the announcements, with one step per frame. The final value is null if there is no valid feed.</summary>
    IEnumerator<IAnnouncementCollection?> GetAnnouncements();
}
