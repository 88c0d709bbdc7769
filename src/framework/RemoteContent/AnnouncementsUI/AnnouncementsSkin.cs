namespace Quillmark.AnnouncementsUI;

/// <summary>Customisable colours of the announcement panels.</summary>
public sealed class AnnouncementsSkin : IAnnouncementSkin
{
    public RgbaColour SidePanelAnnouncementTextColor { get; set; } = RgbaColour.Black;
}
