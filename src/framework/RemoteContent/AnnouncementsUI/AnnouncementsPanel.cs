using Quillmark.Announcements;

namespace Quillmark.AnnouncementsUI;

/// <summary>Panel with a row of cards for all announcements, new ones first. Displays the headline of the card in the centre.</summary>
public sealed class AnnouncementsPanel : Component
{
    public AnnouncementsViewController viewController = null!;

    public IAnnouncementServiceBuilder serviceBuilder = null!;

    public UiLabel headline = null!;

    public UiRect container = null!;

    public ScrollableList scrollableList = null!;

    public PanelAnimator innerContentAnimator = null!;

    public void Show()
    {
        if (Object.IsActive) return;
        Object.IsActive = true;
        innerContentAnimator.SetTrigger(PanelAnimator.Show);
    }

    public void Hide() => innerContentAnimator.SetTrigger(PanelAnimator.Hide);

    protected override void OnStarted() => RunCoroutine(LoadAnnouncements());

    IEnumerator<Wait> LoadAnnouncements()
    {
        var feed = serviceBuilder.GetService().GetAnnouncements();
        if (feed.Current is null) yield return Wait.While(feed.MoveNext);
        if (feed.Current is not { } announcements) yield break;
        foreach (var announcement in announcements.NewAnnouncements.Concat(announcements.OldAnnouncements))
        {
            var card = viewController.CreateAnnouncementElement(announcement, container.Transform);
            card.OnFocus += hasFocus =>
            {
                if (hasFocus) ShowHeadline(announcement);
            };
        }
        container.UpdateLayout();
        scrollableList.MoveCurrentToFocus(immediate: true);
    }

    void ShowHeadline(IAnnouncement announcement)
    {
        if (viewController.hostAppInterface.GetHeadline(announcement) is not { } newHeadline) return;
        if (HtmlColour.Parse(newHeadline.Color) is { } colour) headline.Colour = colour;
        headline.Text = newHeadline.Text;
    }
}
