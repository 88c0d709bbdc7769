namespace Quillmark.AnnouncementsUI;

/// <summary>Sound effects of the announcement panels.</summary>
public enum SfxId
{
    SidePanelShow = 0,
    SidePanelClicked = 1,
}
