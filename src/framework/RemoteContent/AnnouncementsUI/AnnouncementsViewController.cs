using Quillmark.Announcements;

namespace Quillmark.AnnouncementsUI;

/// <summary>What both panels of announcements need: the services, the app and the looks.</summary>
public sealed class AnnouncementsViewController : IShared
{
    public AnnouncementPanelElement announcementPanelElementPrefab = null!;

    public AnnouncementServiceBuilder serviceBuilder = null!;

    public IHostAppInterface hostAppInterface = null!;

    public AnnouncementsSkin? skin;

    public IScrollableListElement CreateAnnouncementElement(IAnnouncement announcement, Transform container)
    {
        var card = announcementPanelElementPrefab.Object.Copy(container, isActive: true).Require<AnnouncementPanelElement>();
        card.SetAnnouncement(announcement, hostAppInterface, serviceBuilder.IconDownloadService);
        return card;
    }
}
