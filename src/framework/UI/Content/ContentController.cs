using Mobbi.Analytics;
using Quillmark.Announcements;
using Quillmark.AnnouncementsUI;

namespace Mobbi.UI;

/// <summary>Opens the activities (mini-games) that deep links and announcements refer to by id.</summary>
public class ContentController : IHostAppInterface, ISharedOnCopy
{
    const string MainMenuSceneName = MainMenu.SceneName;

    public SoundClip? sidePanelShowSound;
    public SoundClip? sidePanelClickedSound;

    List<IAPProductData>? products;

    List<IAPProductData> Products => products ??=
        [.. Assets.LoadAll<IAPProductData>("ProductData/Single Activities"),
        .. Assets.LoadAll<IAPProductData>("ProductData/Single Puzzles")];

    IEnumerable<IAPProductData> PlayableProducts => Products.Where(static product => !product.IsComingSoon);

    public virtual ContentStatus GetContentStatus(string contentId) =>
        FindProductDataData(contentId) is null ? ContentStatus.Unavailable : ContentStatus.Available;

    public virtual void AnnouncementClicked(IAnnouncement announcement) =>
        Display(announcement.RelatedContentId, AnalyticsEventId.announcements_sidepanel_tap);

    public virtual string GetLanguageCode() => Languages.CurrentCode;

    public virtual void PlaySfx(SfxId id)
    {
        var clip = id switch { SfxId.SidePanelShow => sidePanelShowSound, SfxId.SidePanelClicked => sidePanelClickedSound, _ => null };
        if (clip is null) return;
        var speaker = new SceneObject("One shot").Add<SoundSource>();
        speaker.PlayOneShot(clip);
        speaker.CallEvery(1, () =>
        {
            if (!speaker.IsPlaying) speaker.Object.Destroy();
        });
    }

    /// <summary>Opens an activity by its id, from a link.</summary>
    /// <param name="deepLink">Has no effect.</param>
    public void DisplayContent(string contentId, bool deepLink) => Display(contentId, AnalyticsEventId.content_link_clicked);

    public void DisplayContent(IAPProductData entry) => LoadActivity(entry);

    public void LoadActivity(IAPProductData entry) =>
        NavigationUtils.LoadScene(entry.sceneName, true, entry.isRemoteContent, MainMenuSceneName, entry);

    /// <summary>Returns the activity with the given id, or null if it does not exist or is not available yet.</summary>
    /// <param name="contentId">Name or number of the activity, case-insensitive.</param>
    public IAPProductData? FindProductDataData(string contentId) =>
        Enum.TryParse<MobbiIAPProductID>(contentId, ignoreCase: true, out var id) && !contentId.Contains(',')
            ? PlayableProducts.FirstOrDefault(entry => entry.iapProductId == id) : null;

    public IAPProductData? FindProductDataData(IAnnouncement announcement) => FindProductDataData(announcement.RelatedContentId);

    void Display(string contentId, AnalyticsEventId id)
    {
        var entry = FindProductDataData(contentId);
        if (AnalyticsService.Current is { } analytics)
        {
            string isAvailable = entry is null ? "False" : "True";
            var item = new Quillmark.Analytics.AnalyticsEvent($"{id}");
            item.Add("content_id", contentId);
            item.Add("content_available", isAvailable);
            item.Add("content_owned", isAvailable);
            analytics.Send(item);
        }
        if (entry is not null) DisplayContent(entry);
    }
}
