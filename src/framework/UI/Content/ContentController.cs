using Mobbi.Analytics;
using Quillmark.Announcements;
using Quillmark.AnnouncementsUI;

namespace Mobbi.UI;

/// <summary>Opens activities (mini-games) from deep links and announcements by their content ID.</summary>
public class ContentController : IHostAppInterface, ISharedOnCopy
{
    const string MainMenuSceneName = MainMenu.SceneName;

    // Interval at which a sound source is checked for the end of its sound, in seconds.
    const float CleanUpInterval = 1;

    public SoundClip? sidePanelShowSound;
    public SoundClip? sidePanelClickedSound;

    readonly ProductCatalogue products = new();

    /// <summary>Opens the activity (mini-game) with the given content ID. Does nothing if it is not available.</summary>
    /// <param name="deepLink">Ignored.</param>
    public void DisplayContent(string contentId, bool deepLink) => DisplayIfAvailable(contentId, AnalyticsEventId.content_link_clicked);

    public virtual void AnnouncementClicked(IAnnouncement announcement) =>
        DisplayIfAvailable(announcement.RelatedContentId, AnalyticsEventId.announcements_sidepanel_tap);

    void DisplayIfAvailable(string contentId, AnalyticsEventId eventId)
    {
        var product = FindProductDataData(contentId);
        ReportContentRequest(contentId, eventId, isAvailable: product is not null);
        if (product is not null) DisplayContent(product);
    }

    /// <inheritdoc cref="ProductCatalogue.FindAvailable"/>
    public IAPProductData? FindProductDataData(string contentId) => products.FindAvailable(contentId);

    public IAPProductData? FindProductDataData(IAnnouncement announcement) => FindProductDataData(announcement.RelatedContentId);

    static void ReportContentRequest(string contentId, AnalyticsEventId eventId, bool isAvailable)
    {
        if (AnalyticsService.Current is not { } analytics) return;
        string availability = isAvailable ? "True" : "False";
        var analyticsEvent = new Quillmark.Analytics.AnalyticsEvent($"{eventId}");
        analyticsEvent.Add("content_id", contentId);
        analyticsEvent.Add("content_available", availability);
        analyticsEvent.Add("content_owned", availability);
        analytics.Send(analyticsEvent);
    }

    public void DisplayContent(IAPProductData product) => LoadActivity(product);

    public void LoadActivity(IAPProductData product) => NavigationUtils.LoadActivity(product, MainMenuSceneName);

    public virtual ContentStatus GetContentStatus(string contentId) =>
        FindProductDataData(contentId) is null ? ContentStatus.Unavailable : ContentStatus.Available;

    public virtual string GetLanguageCode() => Languages.CurrentCode;

    public virtual void PlaySfx(SfxId id)
    {
        if (GetSfxClip(id) is { } clip) PlayOnce(clip);
    }

    // Plays a sound with a source of its own, which is destroyed afterwards.
    static void PlayOnce(SoundClip clip)
    {
        var source = new SceneObject(name: "One shot").Add<SoundSource>();
        source.PlayOneShot(clip);
        source.CallEvery(CleanUpInterval, () =>
        {
            if (!source.IsPlaying) source.Object.Destroy();
        });
    }

    SoundClip? GetSfxClip(SfxId id) => id switch
    {
        SfxId.SidePanelShow => sidePanelShowSound,
        SfxId.SidePanelClicked => sidePanelClickedSound,
        _ => null,
    };
}
