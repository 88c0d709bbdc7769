namespace Quillmark.AnnouncementsUI;

/// <summary>Landing page canvas that hides the announcements. The derived class <see cref="AnnouncingLandingCanvas"/> shows them.</summary>
public class LandingCanvas : Component
{
    public AnnouncementsSidePanel sidePanel = null!;

    public void Hide() { }

    /// <summary>Called when the landing page is opened.</summary>
    public virtual void Reset() { }

    /// <summary>Called when the landing page is ready to show an announcement.</summary>
    public virtual void EnableSidePanelDisplay() { }

    protected override void OnCreated() => sidePanel.Hide();
}
