namespace Quillmark.Announcements;

/// <summary>Creates the announcement service.</summary>
public interface IAnnouncementServiceBuilder
{
    IAnnoucementService GetService();
}
