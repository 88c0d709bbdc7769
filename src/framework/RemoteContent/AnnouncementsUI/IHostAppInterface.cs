using Quillmark.Announcements;

namespace Quillmark.AnnouncementsUI;

/// <summary>What announcements ask of the app that shows them.</summary>
public interface IHostAppInterface
{
    ContentStatus GetContentStatus(string contentId);

    void AnnouncementClicked(IAnnouncement announcement);

    string GetLanguageCode();

    void PlaySfx(SfxId id);
}
