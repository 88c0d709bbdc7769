using Quillmark.Core;
using Quillmark.Deeplinks;

namespace Mobbi.UI;

/// <summary>
/// Opens the activity (mini-game) that a deep link points to. A singleton that persists across scenes; duplicates destroy themselves.
/// </summary>
public class DeepLinkToContentController : Component
{
    const string scopeKey = "scope";
    const string contentIdKey = "content_id";
    const string contentScope = "content";

    static bool firstTime = true;

    /// <summary>Asset path of the <see cref="ContentController"/>. Loaded when the first deep link is opened.</summary>
    public string contentControllerAsset = "";

    ContentController? contentController;
    IDeepLinkService? service;

    static DeepLinkToContentController() => World.Ended += static () => firstTime = true;

    protected override void OnStarted()
    {
        if (!firstTime)
        {
            Object.Destroy();
            return;
        }
        ListenForLinks();
        firstTime = false;
    }

    void ListenForLinks()
    {
        service = ServiceContainer.GetService<IDeepLinkService>();
        if (service is null) return;
        Object.KeepAcrossScenes();
        if (service.Latest is { } latest) DealWithDeeplink(latest, justOpened: true);
        service.OnDeepLink += HandleDeepLink;
    }

    void HandleDeepLink(IDeepLink link) => DealWithDeeplink(link, justOpened: false);

    /// <summary>Opens the activity (mini-game) that a deep link points to. Has no effect while a scene is loading.</summary>
    /// <param name="justOpened">Whether the link has launched the app.</param>
    public void DealWithDeeplink(IDeepLink link, bool justOpened)
    {
        Log.Info("[Deeplink] Received a link");
        bool isLoadingScene = Scenes.Active.Name == SceneLoader.SceneName;
        if (!isLoadingScene) RunCoroutine(OpenContent(link));
    }

    IEnumerator<Wait> OpenContent(IDeepLink link)
    {
        if (contentController is null)
        {
            var load = Assets.LoadAsync<ContentController>(contentControllerAsset);
            if (!load.IsDone) yield return Wait.For(load);
            contentController = load.Asset;
        }
        if (GetContentId(link) is not { } contentId) yield break;
        Log.Info($"[Deeplink]Link parameters {nameof(contentScope)} {contentScope} {nameof(contentId)} {contentId}");
        Log.Info("[Deeplink] Loading content contentId");
        contentController?.DisplayContent(contentId, deepLink: false);
    }

    // Returns the ID of the activity that a deep link refers to, or null if the link refers to something else.
    static string? GetContentId(IDeepLink link)
    {
        bool isContentLink = link.TryGetValue(scopeKey, out string? scope) && scope == contentScope;
        return isContentLink && link.TryGetValue(contentIdKey, out string? contentId) ? contentId : null;
    }

    protected override void OnDestroyed()
    {
        if (service is not null) service.OnDeepLink -= HandleDeepLink;
    }
}
