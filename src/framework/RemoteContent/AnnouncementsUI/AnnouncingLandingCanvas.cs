namespace Quillmark.AnnouncementsUI;

/// <summary>Landing page canvas with announcements. Used if a content server is configured.</summary>
public sealed class AnnouncingLandingCanvas : LandingCanvas
{
    public override void Reset() => sidePanel.ResetPanel(shouldGetNew: true);

    public override void EnableSidePanelDisplay() => sidePanel.EnableDisplay();
}
