namespace Quillmark.AnnouncementsUI;

/// <summary>Colours of the announcements.</summary>
public interface IAnnouncementSkin
{
    RgbaColour SidePanelAnnouncementTextColor { get; }
}
