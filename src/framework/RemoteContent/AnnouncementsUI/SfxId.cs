namespace Quillmark.AnnouncementsUI;

/// <summary>Sound effects of the announcements.</summary>
public enum SfxId
{
    SidePanelShow = 0,
    SidePanelClicked = 1,
}
