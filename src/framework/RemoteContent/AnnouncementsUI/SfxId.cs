namespace Quillmark.AnnouncementsUI;

/// <summary>What announcements sound like.</summary>
public enum SfxId
{
    SidePanelShow = 0,
    SidePanelClicked = 1,
}
