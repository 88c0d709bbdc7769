namespace Quillmark.AnnouncementsUI;

/// <summary>Landing page canvas without announcements. For a canvas that shows them, see <see cref="AnnouncingLandingCanvas"/>.</summary>
public class LandingCanvas : Component
{
    public AnnouncementsSidePanel sidePanel = null!;

    public void Hide() { }

    /// <summary>Resets the side panel for announcements. Called when the landing page opens. Has no effect by default.</summary>
    public virtual void Reset() { }

    /// <summary>
    /// Allows the side panel for announcements to appear. Called when the landing page is ready for it. Has no effect by default.
    /// </summary>
    public virtual void EnableSidePanelDisplay() { }

    protected override void OnCreated() => sidePanel.Hide();
}
