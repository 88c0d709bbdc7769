namespace Quillmark.Announcements;

public interface IAnnouncementServiceBuilder
{
    IAnnoucementService GetService();
}
