namespace Quillmark.AnnouncementsUI;

/// <summary>Colours of the announcement panels.</summary>
public interface IAnnouncementSkin
{
    RgbaColour SidePanelAnnouncementTextColor { get; }
}
