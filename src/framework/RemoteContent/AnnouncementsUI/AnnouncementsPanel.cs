using Quillmark.Announcements;

namespace Quillmark.AnnouncementsUI;

/// <summary>Panel with a carousel of all announcements, starting with new ones. Shows the headline of the one in the centre.</summary>
public sealed class AnnouncementsPanel : Component
{
    public AnnouncementsViewController viewController = null!;

    public IAnnouncementServiceBuilder serviceBuilder = null!;

    public ScrollableList scrollableList = null!;

    /// <summary>Label for the headline of the announcement in the centre of the carousel.</summary>
    public UiLabel headline = null!;

    public PanelAnimator innerContentAnimator = null!;

    public void Show()
    {
        if (Object.IsActive) return;
        Object.IsActive = true;
        innerContentAnimator.Show();
    }

    public void Hide() => innerContentAnimator.Hide();

    protected override void OnStarted() => RunCoroutine(serviceBuilder.LoadAnnouncements(onLoaded: FillList));

    void FillList(IAnnouncementCollection announcements)
    {
        foreach (var announcement in announcements.NewAnnouncements) AddElement(announcement);
        foreach (var announcement in announcements.OldAnnouncements) AddElement(announcement);
        scrollableList.ArrangeElements();
    }

    void AddElement(IAnnouncement announcement)
    {
        var element = viewController.CreateAnnouncementElement(announcement, scrollableList.content.Transform);
        element.OnFocus += hasFocus =>
        {
            if (hasFocus) ShowHeadline(announcement);
        };
    }

    void ShowHeadline(IAnnouncement announcement)
    {
        if (viewController.hostAppInterface.GetHeadline(announcement) is not { } localized) return;
        headline.Text = localized.Text;
        headline.Colour = HtmlColour.Parse(localized.Color) ?? headline.Colour;
    }
}
