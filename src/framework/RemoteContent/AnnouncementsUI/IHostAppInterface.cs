using Quillmark.Announcements;

namespace Quillmark.AnnouncementsUI;

/// <summary>Functions that the app provides for the announcements.</summary>
public interface IHostAppInterface
{
    ContentStatus GetContentStatus(string contentId);

    void AnnouncementClicked(IAnnouncement announcement);

    string GetLanguageCode();

    void PlaySfx(SfxId id);
}
