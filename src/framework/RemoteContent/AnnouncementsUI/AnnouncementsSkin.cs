namespace Quillmark.AnnouncementsUI;

/// <summary>What an app may change in the looks of announcements.</summary>
public sealed class AnnouncementsSkin : IAnnouncementSkin
{
    public Tint SidePanelAnnouncementTextColor { get; set; } = Tint.Black;
}
