namespace Quillmark.Announcements;

/// <summary>Factory for the announcement service.</summary>
public interface IAnnouncementServiceBuilder
{
    IAnnoucementService GetService();
}
