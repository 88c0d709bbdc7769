namespace Quillmark.Announcements;

public interface IAnnoucementService
{
    /// <summary>Ends without a collection if there is no feed that can be read.</summary>
    IEnumerator<IAnnouncementCollection?> GetAnnouncements();
}
