namespace Quillmark.AnnouncementsUI;

/// <summary>
/// For an app that has a server: fetches an announcement when the title page begins, and shows it once the page is ready.
/// </summary>
public sealed class AnnouncingLandingCanvas : LandingCanvas
{
    public override void Reset() => sidePanel.ResetPanel(shouldGetNew: true);

    public override void EnableSidePanelDisplay() => sidePanel.EnableDisplay();
}
