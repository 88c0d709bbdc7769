using Quillmark.Announcements;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.AnnouncementsUI;

/// <summary>Announcement in a <see cref="ScrollableList"/>. Its image is larger while it is in the centre of the list.</summary>
public sealed class AnnouncementPanelElement : Component, IScrollableListElement
{
    const float FocusThreshold = .9f;

    public UiImage image = null!;

    /// <summary>
    /// Area of the announcement's image. It grows from the anchors set in the scene until it fills the element, which then is in the centre
    /// of the list.
    /// </summary>
    public UiRect imageArea = null!;

    public SceneObject loadingAnimation = null!;
    public SceneObject error = null!;

    public UiButton playButton = null!;

    Vector2 minAnchor;
    Vector2 maxAnchor;
    float lastFocus = -1;
    IAnnouncement? currentAnnouncement;
    IHostAppInterface? hostAppInterface;
    ITextureDownloadRequest? imageRequest;
    Coroutine? imageLoading;

    public new event Action<bool>? OnFocus;

    protected override void OnCreated()
    {
        minAnchor = imageArea.AnchorMin;
        maxAnchor = imageArea.AnchorMax;
    }

    protected override void OnStarted() => playButton.Clicked += HandleClick;

    /// <summary>Sets the announcement to display, and starts downloading its image.</summary>
    public void SetAnnouncement(IAnnouncement announcement, IHostAppInterface host,
        IIconTextureDownloadService<IRemoteIconSet> iconDownloadService)
    {
        currentAnnouncement = announcement;
        hostAppInterface = host;
        string contentId = announcement.RelatedContentId;
        playButton.Object.IsActive = contentId != "" && host.GetContentStatus(contentId) == ContentStatus.Available;
        // The request is stored, because the list may be closed and opened again before the download is complete.
        imageRequest = iconDownloadService.GetIconTexture(announcement.PrimaryImageSet, preferSmallerVersion: false);
        StartLoadingImage();
    }

    void StartLoadingImage()
    {
        if (imageRequest is not null) Restart(ref imageLoading, LoadImage(imageRequest));
    }

    IEnumerator<Wait> LoadImage(ITextureDownloadRequest request)
    {
        if (request.Texture is null) yield return Wait.While(request.MoveNext);
        loadingAnimation.IsActive = false;
        image.Texture = request.Texture;
        image.IsEnabled = image.Texture is not null;
        error.IsActive = image.Texture is null;
    }

    protected override void OnEnabled() => StartLoadingImage();

    public void FocusUpdate(float focus)
    {
        if (focus == lastFocus) return;
        bool hasFocus = focus >= FocusThreshold;
        bool hadFocus = lastFocus >= FocusThreshold;
        if (hasFocus != hadFocus) OnFocus?.Invoke(hasFocus);
        lastFocus = focus;
        ResizeImage(focus);
    }

    void ResizeImage(float focus)
    {
        float progress = Math.Clamp(focus, 0, 1);
        imageArea.AnchorMin = Vector2.Lerp(minAnchor, Vector2.Zero, progress);
        imageArea.AnchorMax = Vector2.Lerp(maxAnchor, Vector2.One, progress);
    }

    void HandleClick()
    {
        if (currentAnnouncement is not null) hostAppInterface?.AnnouncementClicked(currentAnnouncement);
    }

    protected override void OnDestroyed()
    {
        OnFocus = null;
        imageRequest?.Dispose();
    }
}
