using Quillmark.Announcements;

namespace Quillmark.AnnouncementsUI;

/// <summary>Services and settings shared by all announcement panels.</summary>
public sealed class AnnouncementsViewController : ISharedOnCopy
{
    public AnnouncementPanelElement announcementPanelElementPrefab = null!;

    public AnnouncementServiceBuilder serviceBuilder = null!;

    public IHostAppInterface hostAppInterface = null!;

    public AnnouncementsSkin? skin;

    /// <summary>Creates the carousel element for an announcement.</summary>
    public IScrollableListElement CreateAnnouncementElement(IAnnouncement announcement, Transform container)
    {
        var element = announcementPanelElementPrefab.Object.Copy(container, isActive: true).Require<AnnouncementPanelElement>();
        element.SetAnnouncement(announcement, hostAppInterface, serviceBuilder.IconDownloadService);
        return element;
    }
}
