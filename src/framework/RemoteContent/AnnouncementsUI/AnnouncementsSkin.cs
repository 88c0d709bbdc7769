namespace Quillmark.AnnouncementsUI;

/// <summary>Colours of the announcements that the app can change.</summary>
public sealed class AnnouncementsSkin : IAnnouncementSkin
{
    public Tint SidePanelAnnouncementTextColor { get; set; } = Tint.Black;
}
