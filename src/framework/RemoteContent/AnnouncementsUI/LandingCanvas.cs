namespace Quillmark.AnnouncementsUI;

/// <summary>Holds the announcements of the title page, and keeps them hidden. <see cref="AnnouncingLandingCanvas"/> shows them.</summary>
public class LandingCanvas : Component
{
    public AnnouncementsSidePanel sidePanel = null!;

    public void Hide() { }

    /// <summary>The title page begins.</summary>
    public virtual void Reset() { }

    /// <summary>The title page is ready.</summary>
    public virtual void EnableSidePanelDisplay() { }

    protected override void OnCreated() => sidePanel.Hide();
}
