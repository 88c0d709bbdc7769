namespace Quillmark.Announcements;

/// <summary>Provides the announcements for the parents.</summary>
public interface IAnnoucementService
{
    /// <summary>Downloads the announcements step by step. The final value is null if there is no valid feed.</summary>
    IEnumerator<IAnnouncementCollection?> GetAnnouncements();
}
