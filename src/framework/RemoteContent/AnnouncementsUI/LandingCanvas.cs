namespace Quillmark.AnnouncementsUI;

/// <summary>Landing page canvas without announcements. The derived class <see cref="AnnouncingLandingCanvas"/> shows them.</summary>
public class LandingCanvas : Component
{
    public AnnouncementsSidePanel sidePanel = null!;

    public void Hide() { }

    /// <summary>Resets the side panel for announcements. Called when the landing page is opened. Has no effect by default.</summary>
    public virtual void Reset() { }

    /// <summary>
    /// Allows the side panel to appear. Called when the landing page is ready to show an announcement. Has no effect by default.
    /// </summary>
    public virtual void EnableSidePanelDisplay() { }

    protected override void OnCreated() => sidePanel.Hide();
}
