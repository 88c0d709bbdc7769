namespace Quillmark.AnnouncementsUI;

public interface IAnnouncementSkin
{
    Tint SidePanelAnnouncementTextColor { get; }
}
