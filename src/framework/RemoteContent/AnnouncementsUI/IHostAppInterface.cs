using Quillmark.Announcements;

namespace Quillmark.AnnouncementsUI;

/// <summary>Functions that the app provides to the announcement panels, such as sound effects.</summary>
public interface IHostAppInterface
{
    ContentStatus GetContentStatus(string contentId);

    void AnnouncementClicked(IAnnouncement announcement);

    string GetLanguageCode();

    void PlaySfx(SfxId id);
}
