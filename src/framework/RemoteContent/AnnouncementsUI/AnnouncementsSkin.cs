namespace Quillmark.AnnouncementsUI;

/// <summary>Colours of the announcements that the app can change.</summary>
public sealed class AnnouncementsSkin : IAnnouncementSkin
{
    public RgbaColour SidePanelAnnouncementTextColor { get; set; } = RgbaColour.Black;
}
