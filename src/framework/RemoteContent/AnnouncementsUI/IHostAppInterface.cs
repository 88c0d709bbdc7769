using Quillmark.Announcements;

namespace Quillmark.AnnouncementsUI;

/// <summary>Functions of the app that the announcements need.</summary>
public interface IHostAppInterface
{
    ContentStatus GetContentStatus(string contentId);

    void AnnouncementClicked(IAnnouncement announcement);

    string GetLanguageCode();

    void PlaySfx(SfxId id);
}
