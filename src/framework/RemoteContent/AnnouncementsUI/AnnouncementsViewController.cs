using Quillmark.Announcements;

namespace Quillmark.AnnouncementsUI;

/// <summary>Services and settings that are shared by the announcement panels.</summary>
public sealed class AnnouncementsViewController : ISharedOnCopy
{
    public AnnouncementPanelElement announcementPanelElementPrefab = null!;

    public AnnouncementServiceBuilder serviceBuilder = null!;

    public IHostAppInterface hostAppInterface = null!;

    public AnnouncementsSkin? skin;

    /// <summary>Creates the card for an announcement.</summary>
    public IScrollableListElement CreateAnnouncementElement(IAnnouncement announcement, Transform container)
    {
        var card = announcementPanelElementPrefab.Object.Copy(container, isActive: true).Require<AnnouncementPanelElement>();
        card.SetAnnouncement(announcement, hostAppInterface, serviceBuilder.IconDownloadService);
        return card;
    }
}
