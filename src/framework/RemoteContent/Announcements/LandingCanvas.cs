namespace Quillmark.AnnouncementsUI;

/// <summary>Holds the announcements of the landing page.</summary>
public class LandingCanvas : Component
{
    public void Reset() { }

    public void EnableSidePanelDisplay() { }
}
